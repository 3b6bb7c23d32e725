import { type AppleSignIn, SignInFailure } from './types'

export const appleSignIn: AppleSignIn = {
  isAvailable: false,
  async request() {
    throw new SignInFailure('1003')
  },
}
