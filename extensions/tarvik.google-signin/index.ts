import { lazyPart } from '@app/framework'
import { logoutMiddleware } from './app/google'

export { brivola } from './app/texts'
export const middleware = [logoutMiddleware]

// Other extensions find this export with `getExtension`.
export const VrelGoogleSigninButton = lazyPart(async () => (await import('./app/VrelGoogleSigninButton')).VrelGoogleSigninButton)
