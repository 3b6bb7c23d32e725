import { lazyPart } from '@app/framework'
import { logoutMiddleware } from './app/google'

export { brivola } from './app/texts'
export const middleware = [logoutMiddleware]

/** Other extensions find this with `getExtension`, because a build may lack this extension. */
export const VrelGoogleSigninButton = lazyPart(async () => (await import('./app/VrelGoogleSigninButton')).VrelGoogleSigninButton)
