import { lazyPart } from '@app/framework'
import { registerResource } from '@app/resources'
import { createFirebasePhoneAuthUserLoginSchema, signOutMiddleware } from './app/login'

export { authenticateWithPhone } from './app/authenticateWithPhone'
export { loginWithFirebasePhoneAuth, resetLogin } from './app/login'
export { screens } from './app/screens'
export { brivola } from './app/texts'
export const middleware = [signOutMiddleware]
export const appDidMount = () => registerResource(createFirebasePhoneAuthUserLoginSchema())

// Other extensions find these exports with `getExtension`.
export const FirebasePhoneAuthButton = lazyPart(
  async () => (await import('./app/FirebasePhoneAuthButton')).FirebasePhoneAuthButton,
)
export const CountryPickerButton = lazyPart(async () => (await import('./app/CountryPickerButton')).CountryPickerButton)
