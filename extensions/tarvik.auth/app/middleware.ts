import { hasType } from '@app/resources'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { USER_INITIALIZED } from 'brivola.application/app/customer/events'
import { SET_LOCALE } from 'brivola.i18n/app/names'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import type { Middleware } from 'redux'
import { COUNTRIES_SETTING } from 'tarvik.vrelmont/app/texts/countryFormats'
import { setDateFormat } from 'tarvik.vrelmont/app/texts/formats'
import { authLogoutMiddleware } from './session/logout'
import { apiRequestHeadersMiddleware } from './session/requestHeaders'
import { sessionMiddleware } from './session/sessionCheck'
import { USER_PROFILE_UPDATED } from './state/actions'

/** A client can let customers choose between several login screens. The choice only lasts until the next login. */
const resetPersistedCustomLoginScreen: Middleware = () => next => action => {
  if (hasType(action, USER_INITIALIZED)) AsyncStorageUtils.removeItem('persisted_custom_login_screen_key')
  return next(action)
}

const mayChangeCountry = [USER_INITIALIZED, USER_PROFILE_UPDATED, SET_LOCALE]

const updateDateTimeFormatting: Middleware = () => next => action => {
  if (hasType(action, ...mayChangeCountry)) setDateFormat(COUNTRIES_SETTING.getCountry(getCurrentCountry()).dateTimeFormats)
  return next(action)
}

export const middleware = [
  apiRequestHeadersMiddleware,
  authLogoutMiddleware,
  sessionMiddleware,
  resetPersistedCustomLoginScreen,
  updateDateTimeFormatting,
] as Middleware[]
