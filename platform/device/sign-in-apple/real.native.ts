import { openSystemSheet } from '@app/device/modal/systemSheet'
import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication'
import Constants from 'expo-constants'
import { type AppleSignIn, type FullName, SignInFailure } from './types'

const codes: Record<string, SignInFailure['code']> = {
  ERR_REQUEST_CANCELED: '1001',
  ERR_INVALID_RESPONSE: '1002',
  ERR_REQUEST_NOT_HANDLED: '1003',
  ERR_REQUEST_FAILED: '1004',
}

/**
 * The customers' names, by their ids at Apple. Apple sends a name only once, so it is kept for a second attempt, in case the client's
 * server doesn't get the first one.
 */
const names = new Map<string, FullName>()

export const appleSignIn: AppleSignIn = {
  isAvailable: Constants.expoConfig?.ios?.usesAppleSignIn === true,
  async request() {
    const requestedScopes = [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL]
    const answer = await openSystemSheet(() => signInAsync({ requestedScopes })).catch(({ code }) => {
      throw new SignInFailure(codes[code] ?? '1000')
    })
    const { user, identityToken, authorizationCode, fullName } = answer
    if (fullName?.givenName || fullName?.familyName) names.set(user, fullName)
    if (!identityToken) throw new SignInFailure('1002')
    return { identityToken, authorizationCode, fullName: names.get(user) }
  },
}
