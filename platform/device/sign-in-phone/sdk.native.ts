import { openSystemSheet } from '@app/device/modal/systemSheet'
import {
  getAuth,
  getIdToken,
  onAuthStateChanged,
  PhoneAuthProvider,
  signInWithCredential,
  signOut,
  verifyPhoneNumber,
} from '@react-native-firebase/auth'
import { failure, type PhoneSignIn, type PhoneStep } from './types'

type Failure = { code?: string | null; message?: string | null }
const toError = ({ code, message }: Failure) => ({ code: (code ?? 'unknown').replace(/^auth\//, ''), message: message ?? '' })

const withoutPrefix = (error: Failure): never => {
  const { code, message } = toError(error)
  throw failure(code, message)
}

/**
 * Sign-in by phone number. This file is loaded on every app start. The large package that it uses is only loaded when someone
 * signs in or out.
 */
export const phoneSignIn: PhoneSignIn = {
  isAvailable: true,
  // Firebase sends a silent push message to check that this is a real phone. If an iPhone allows none, a web page with a robot
  // test opens first.
  verify: (number, seconds, onStep) =>
    openSystemSheet(
      () =>
        new Promise(resolve => {
          verifyPhoneNumber(getAuth(), number, seconds).on('state_changed', ({ state, verificationId, code, error }) => {
            const step: PhoneStep = { state, verificationId, code: code ?? undefined, error: error ? toError(error) : undefined }
            onStep?.(step)
            resolve(step)
          })
        }),
    ),
  async signIn(verificationId, code) {
    // Some phones verify the number without a code. The package has then stored the credential, and uses it if it gets null.
    const credential = code ? PhoneAuthProvider.credential(verificationId, code) : PhoneAuthProvider.credential(null!, null!)
    await signInWithCredential(getAuth(), credential).catch(withoutPrefix)
  },
  user() {
    const { currentUser } = getAuth()
    return currentUser && { phoneNumber: currentUser.phoneNumber ?? '' }
  },
  async idToken() {
    const { currentUser } = getAuth()
    if (!currentUser) throw failure('no-current-user')
    return getIdToken(currentUser, true).catch(withoutPrefix)
  },
  onUser: listener => onAuthStateChanged(getAuth(), user => listener(!!user)),
  signOut: async () => {
    if (getAuth().currentUser) await signOut(getAuth()).catch(withoutPrefix)
  },
  disableAppVerification() {
    getAuth().settings.appVerificationDisabledForTesting = true
  },
}
