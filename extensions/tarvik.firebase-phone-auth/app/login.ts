import { phoneSignIn } from '@app/device/sign-in-phone'
import { kindOf, type Resource, type Thunk } from '@app/resources'
import { beforeLogout } from 'tarvik.auth/app/session/beforeLogout'
import type { LoginResult } from 'tarvik.auth/app/session/signInWith'
import { LOGOUT, RESET_LOGIN_DATA } from 'tarvik.auth/app/state/actions'
import { createAccountApiV2Endpoint, jsonApi } from 'tarvik.auth/app/state/resources'
import type { Consent } from 'tarvik.auth/app/terms/consent'
import { ext } from './names'

export const FIREBASE_PHONE_AUTH_USER_LOGIN_SCHEMA = ext('user-login-schema')

/**
 * Logins with a phone number are sent to the same address as those with a Google account. The server tells them apart by the
 * body.
 */
export const createFirebasePhoneAuthUserLoginSchema = (): Resource =>
  jsonApi(FIREBASE_PHONE_AUTH_USER_LOGIN_SCHEMA, createAccountApiV2Endpoint('google-signin/'))

/** Signs in with the token of a verified phone number. With `login_only`, no account is created for unknown numbers. */
export const loginWithFirebasePhoneAuth =
  (firebase_token: string, login_only = false, consent: Consent = {}): Thunk<Promise<LoginResult>> =>
  async dispatch => {
    // Imported here, because this file is loaded at every start, but the module is only needed for signing in.
    const { withProvider } = await import('tarvik.auth/app/login/loginRequests')
    return dispatch(withProvider(FIREBASE_PHONE_AUTH_USER_LOGIN_SCHEMA, { firebase_token, login_only }, consent))
  }

/** Signs the customer out of the SMS service, without waiting for the result. */
export function resetLogin(): void {
  phoneSignIn.signOut().catch(error => console.warn('The sign-out from the SMS service failed:', kindOf(error)))
}

/** The SMS service keeps customers signed in, even after a restart, so the app also has to sign them out there. */
export const signOutMiddleware = beforeLogout('The customer was not signed out of the SMS service', () => phoneSignIn.signOut(), {
  types: [LOGOUT, RESET_LOGIN_DATA],
  isDue: () => phoneSignIn.user() !== null,
})
