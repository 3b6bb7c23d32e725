// Components are imported from their own files, so that they load with the screens that draw them.

export { API_ENDPOINT, DASHBOARD_BASE_URL } from '@app/client'
export { randomId as basicUuid } from '@app/device/crypto'
export { getApp } from '@app/framework'
export { withDisabledBackButton } from 'tarvik.vrelmont/app/navigation/withDisabledBackButton'
export { NAV_APP_SCREENS_STACK } from './app/constants'
export {
  getCountryCodeFromLocale,
  getTranslatedCountryName,
  resolveCountryInfo,
  resolveCountryInfoSync,
} from './app/country/countryInfo'
export { COUNTRIES_SETTING, TRANSLATION_MAPPING } from './app/country/countryTables'
export { getCurrentCountry, setCurrentCountry } from './app/country/currentCountry'
export { syncCurrentCountry } from './app/country/syncCurrentCountry'
export { errorMessages, errorTitles } from './app/errorTexts'
export { validateUserFieldsWithRegex } from './app/fields/checks'
export { getCustomUserFieldByKey } from './app/fields/customUserFields'
export { getLoginScreenForApp, setLoginScreenForApp } from './app/login/loginScreens'
export { loginWithConfig, loginWithFacebook, loginWithGoogle, loginWithOauth } from './app/login/signIn'
export { getStartAnimation, setStartAnimation } from './app/onboarding/startAnimation'
export { getAnonymousUser } from './app/profile/anonymousUser'
export { useIsDeviceUser } from './app/profile/deviceUser'
export { hasVerificationField, isUserMergeable, isUserVerified } from './app/profile/verification'
export { loginRequired } from './app/protectedScreens/loginRequired'
export { withLoginRequired } from './app/protectedScreens/withLoginRequired'
export { apiOutcome, apiRequest } from './app/session/apiRequest'
export { beforeLogout } from './app/session/beforeLogout'
export { postLoginValidation } from './app/session/postLogin'
export { saveSession } from './app/session/session'
export { appScreens, getAppScreens } from './app/start/lifecycle'
export * from './app/state/actions'
export { setCustomUserStorage } from './app/state/customUserStorage'
export * from './app/state/requests'
export { createAccountApiEndpoint, createAccountApiV2Endpoint, createClientApiEndpoint } from './app/state/resources'
export * from './app/state/selectors'
