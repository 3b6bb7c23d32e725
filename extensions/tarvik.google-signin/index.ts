import { lazyPart } from '@app/framework'
import { logoutMiddleware } from './app/google'

export { brivola } from './app/texts'
export const middleware = [logoutMiddleware]

/** Found with `getExtension`: a build may come without Google. */
export const VrelGoogleSigninButton = lazyPart(async () => (await import('./app/VrelGoogleSigninButton')).VrelGoogleSigninButton)
