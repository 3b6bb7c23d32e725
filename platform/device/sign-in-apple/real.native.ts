import { openSystemSheet } from '@app/device/modal/systemSheet'
import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication'
import Constants from 'expo-constants'
import { type AppleSignIn, SignInFailure } from './types'

const codes: Record<string, SignInFailure['code']> = {
  ERR_REQUEST_CANCELED: '1001',
  ERR_INVALID_RESPONSE: '1002',
  ERR_REQUEST_NOT_HANDLED: '1003',
  ERR_REQUEST_FAILED: '1004',
}

export const appleSignIn: AppleSignIn = {
  isAvailable: Constants.expoConfig?.ios?.usesAppleSignIn === true,
  async request() {
    const requestedScopes = [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL]
    const { identityToken, authorizationCode, fullName } = await openSystemSheet(() => signInAsync({ requestedScopes })).catch(
      ({ code }) => {
        throw new SignInFailure(codes[code] ?? '1000')
      },
    )
    if (!identityToken) throw new SignInFailure('1002')
    return { identityToken, authorizationCode, fullName }
  },
}
