import type { Answers } from '../modules'
import type { Surroundings } from './network'

const later = setTimeout

const app = '[DEFAULT]'
const CODE = '123456'
/** Google's error code if the customer cancels. */
const CANCELLED = '12501'
/** Android waits at least this long for an SMS, whatever the app asks for. */
const MIN_SECONDS = 30

/**
 * Facebook, Google and the service that sends codes by SMS. The tokens are those that the development server accepts. Like the real
 * services, these keep the customer's account until the app signs out, even if the app restarts.
 */
export function accounts({ device, emit, guard }: Surroundings): Answers {
  const isAndroid = device.platform === 'android'
  let facebook: string | undefined
  let google: string | undefined
  let phone: string | undefined
  /** The number that Android is waiting for a message to, and the end of this wait. */
  let awaited = { number: '', until: 0 }

  const facebookToken = () => `dev-facebook:${facebook}`
  const answer = (done: (value: unknown) => void, value: unknown) => void later(() => guard(() => done(value), 'callback'), 1)
  const phoneUser = () => ({ uid: phone, phoneNumber: phone, providerData: [], metadata: {}, providerId: 'firebase' })
  const tell = (requestKey: string, type: string, verificationId: string, seconds: number) =>
    void later(
      () => emit('rnfb_phone_auth_state_changed', { appName: app, type, requestKey, state: { verificationId } }),
      seconds * 1000,
    )

  return {
    FBLoginManager: {
      async logInWithPermissions() {
        if (!device.account) return { isCancelled: true }
        if (isAndroid && facebook && facebook !== device.account) throw new Error('User logged in as different Facebook user.')
        facebook = device.account
        return { isCancelled: false, grantedPermissions: ['email'], declinedPermissions: [] }
      },
      logOut() {
        facebook = undefined
      },
    },
    FBAccessToken: {
      getCurrentAccessToken: (done: (token: unknown) => void) => answer(done, facebook ? { accessToken: facebookToken() } : null),
      refreshCurrentAccessTokenAsync: async () => ({ accessToken: facebookToken() }),
    },
    FBAuthenticationToken: {
      getAuthenticationToken: (done: (token: unknown) => void) =>
        answer(done, facebook ? { authenticationToken: facebookToken() } : null),
    },
    RNGoogleSignin: {
      getConstants: () => ({ SIGN_IN_CANCELLED: CANCELLED }),
      playServicesAvailable: async () => true,
      /** Android only asks for an account if the app has signed out of the last one. */
      async signIn() {
        google = (isAndroid && google) || device.account
        if (!google) throw Object.assign(new Error('The customer has cancelled'), { code: CANCELLED })
        return { user: { email: google }, idToken: `dev-google:${google}`, scopes: [] }
      },
      hasPreviousSignIn: () => google !== undefined,
      async signOut() {
        google = undefined
        return null
      },
    },
    NativeRNFBTurboAuth: {
      getConstants: () => ({ APP_LANGUAGE: {}, APP_USER: phone ? { [app]: phoneUser() } : {} }),
      verifyPhoneNumber(_app: string, number: string, request: string, seconds: number, isForced: boolean) {
        const isAwaited = awaited.number === number && Date.now() < awaited.until
        // Android sends no second message while it is waiting for the first one, but reports that it has sent one.
        if (!isAndroid || !isAwaited || isForced) device.textMessages++
        tell(request, 'onCodeSent', number, 0.05)
        if (!isAndroid) return
        const wait = Math.max(seconds, MIN_SECONDS)
        awaited = { number, until: Date.now() + wait * 1000 }
        tell(request, 'onCodeAutoRetrievalTimeout', number, wait)
      },
      async signInWithCredential(_app: string, _provider: string, number: string, code: string) {
        if (code !== CODE) throw Object.assign(new Error('The code is wrong'), { code: 'auth/invalid-verification-code' })
        phone = number
        return { user: phoneUser(), additionalUserInfo: null }
      },
      getIdToken: async () => `dev-phone:${phone}`,
      async signOut() {
        phone = undefined
      },
    },
  }
}
