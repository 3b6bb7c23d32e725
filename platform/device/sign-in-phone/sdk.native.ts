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

const auth = getAuth()

type Failure = { code?: string | null; message?: string | null }
const toError = ({ code, message }: Failure) => ({ code: (code ?? 'unknown').replace(/^auth\//, ''), message: message ?? '' })

const withoutPrefix = (error: Failure): never => {
  const { code, message } = toError(error)
  throw failure(code, message)
}

export const phoneSignIn: PhoneSignIn = {
  isAvailable: true,
  verify: (number, seconds, onStep) =>
    new Promise(resolve => {
      verifyPhoneNumber(auth, number, seconds).on('state_changed', ({ state, verificationId, code, error }) => {
        const step: PhoneStep = { state, verificationId, code: code ?? undefined, error: error ? toError(error) : undefined }
        onStep?.(step)
        resolve(step)
      })
    }),
  async signIn(verificationId, code) {
    // Asked for no credential, the package takes the one that it kept when it verified a number without a message.
    const credential = code ? PhoneAuthProvider.credential(verificationId, code) : PhoneAuthProvider.credential(null!, null!)
    await signInWithCredential(auth, credential).catch(withoutPrefix)
  },
  user: () => auth.currentUser && { phoneNumber: auth.currentUser.phoneNumber ?? '' },
  async idToken() {
    if (!auth.currentUser) throw failure('no-current-user')
    return getIdToken(auth.currentUser, true).catch(withoutPrefix)
  },
  onUser: listener => onAuthStateChanged(auth, user => listener(!!user)),
  signOut: async () => {
    if (auth.currentUser) await signOut(auth).catch(withoutPrefix)
  },
  disableAppVerification() {
    auth.settings.appVerificationDisabledForTesting = true
  },
}
