import { failure, type PhoneSignIn } from './types'

const error = { code: 'not-available', message: 'Sign-in by phone is not available' }

const refuse = async () => {
  throw failure(error.code, error.message)
}

/** Used in browsers, and on phones if the build isn't configured for sign-in by phone number. */
export const noPhoneSignIn: PhoneSignIn = {
  isAvailable: false,
  async verify(_number, onStep) {
    const step = { state: 'error', verificationId: '', error } as const
    onStep?.(step)
    return step
  },
  signIn: refuse,
  user: () => null,
  idToken: refuse,
  onUser(listener) {
    listener(false)
    return () => {}
  },
  signOut: async () => {},
  disableAppVerification() {},
}
