import { phoneSignIn } from '@app/device/sign-in-phone'
import { kindOf, type Resource, type Thunk } from '@app/resources'
import { beforeLogout } from 'tarvik.auth/app/session/beforeLogout'
import type { LoginResult } from 'tarvik.auth/app/session/signInWith'
import { LOGOUT, RESET_LOGIN_DATA } from 'tarvik.auth/app/state/actions'
import { createAccountApiV2Endpoint, jsonApi } from 'tarvik.auth/app/state/resources'
import type { Consent } from 'tarvik.auth/app/terms/consent'
import { ext } from './names'

export const FIREBASE_PHONE_AUTH_USER_LOGIN_SCHEMA = ext('user-login-schema')

/** The address is that of the Google sign-in: the body tells the server which of them it is. */
export const createFirebasePhoneAuthUserLoginSchema = (): Resource =>
  jsonApi(FIREBASE_PHONE_AUTH_USER_LOGIN_SCHEMA, createAccountApiV2Endpoint('google-signin/'))

/** Signs in with the token that the SMS service gives for a number. With `login_only` nobody gets a new account. */
export const loginWithFirebasePhoneAuth =
  (firebase_token: string, login_only = false, consent: Consent = {}): Thunk<Promise<LoginResult>> =>
  async dispatch => {
    // Every start loads this file: what only a sign-in needs comes with one.
    const { withProvider } = await import('tarvik.auth/app/login/waysIn')
    return dispatch(withProvider(FIREBASE_PHONE_AUTH_USER_LOGIN_SCHEMA, { firebase_token, login_only }, consent))
  }

/** The SMS service forgets whose number it was. Nobody waits for it. */
export function resetLogin(): void {
  phoneSignIn.signOut().catch(error => console.warn('could not sign out', kindOf(error)))
}

/** The SMS service remembers a number until it is told not to, also over restarts. */
export const signOutMiddleware = beforeLogout('The phone number was not signed out', () => phoneSignIn.signOut(), {
  types: [LOGOUT, RESET_LOGIN_DATA],
  isDue: () => phoneSignIn.user() !== null,
})
