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
  // Firebase checks that this is a real phone. On some iPhones, it opens a web page for that.
  verify: (number, onStep) =>
    openSystemSheet(
      () =>
        new Promise(resolve => {
          // With `true`, Android sends another text message if the customer asks for one again.
          verifyPhoneNumber(getAuth(), number, true).on('state_changed', ({ state, verificationId, code, error }) => {
            const step: PhoneStep = { state, verificationId, code: code ?? undefined, error: error ? toError(error) : undefined }
            onStep?.(step)
            resolve(step)
          })
        }),
    ),
  async signIn(verificationId, code) {
    // If the phone was verified without a code, null makes the package use the credential that it has stored.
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
