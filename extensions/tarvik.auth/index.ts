import './app/register'
import { logoutAction } from './app/state/actions'

// For the framework

export { middleware } from './app/middleware'
export { renderProvider } from './app/renderProvider'
export { screens } from './app/screens'
export {
  appDidFinishLaunching,
  appDidMount,
  appScreens,
  appWillMount,
  appWillUnmount,
  getAppScreens,
} from './app/start/lifecycle'
export { reducer } from './app/state/reducer'
export { brivola } from './app/translations'
export const actions = { logoutAction }

// For other extensions; components are imported from their own files, so that they load with the screens that draw them.

export { API_ENDPOINT, DASHBOARD_BASE_URL } from '@app/client'
export { randomId as basicUuid } from '@app/device/crypto'
export { getApp } from '@app/framework'
export { withDisabledBackButton } from 'tarvik.vrelmont/app/offline/withDisabledBackButton'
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
export { getLoginScreenForApp, setLoginScreenForApp } from './app/flow/loginScreens'
export { getAnonymousUser } from './app/middleware/anonymousUser'
export { getStartAnimation, setStartAnimation } from './app/onboarding/startAnimation'
export { useIsDeviceUser } from './app/profile/useIsDeviceUser'
export { hasVerificationField, isUserMergeable, isUserVerified } from './app/profile/verification'
export { createAccountApiEndpoint, createAccountApiV2Endpoint, createClientApiEndpoint } from './app/requests/endpoints'
export { loginWithConfig, loginWithFacebook, loginWithGoogle, loginWithOauth } from './app/requests/login'
export { apiOutcome, apiRequest } from './app/session/apiRequest'
export { beforeLogout } from './app/session/beforeLogout'
export { postLoginValidation } from './app/session/postLogin'
export { saveSession } from './app/session/session'
export * from './app/state/actions'
export { setCustomUserStorage } from './app/state/customUserStorage'
export * from './app/state/requests'
export * from './app/state/selectors'
export { loginRequired } from './app/wrappers/loginRequired'
export { withLoginRequired } from './app/wrappers/withLoginRequired'
