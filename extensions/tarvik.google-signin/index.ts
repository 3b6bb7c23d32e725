import { lazyPart } from '@app/framework'
import { logoutMiddleware } from './app/google'

export { brivola } from './app/texts'
export const middleware = [logoutMiddleware]

/** Some builds lack this extension. Other extensions must use `getExtension` instead of importing this. */
export const VrelGoogleSigninButton = lazyPart(async () => (await import('./app/VrelGoogleSigninButton')).VrelGoogleSigninButton)
