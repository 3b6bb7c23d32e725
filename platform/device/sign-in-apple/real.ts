import { type AppleSignIn, SignInFailure } from './types'

export const appleSignIn: AppleSignIn = {
  async request() {
    throw new SignInFailure('1003')
  },
}
