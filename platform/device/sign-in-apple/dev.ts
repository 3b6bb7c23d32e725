import { askForAccount } from '@app/device/sign-in/askForAccount'
import { type AppleSignIn, SignInFailure } from './types'

export type { AppleSignIn, FullName } from './types'

export const appleSignIn: AppleSignIn = {
  isAvailable: true,
  async request() {
    const answer = askForAccount('Apple')
    if (answer.outcome !== 'token') throw new SignInFailure(answer.outcome === 'cancel' ? '1001' : '1004')
    return { identityToken: answer.token, fullName: null }
  },
}
