import { lazyPart } from '@app/framework'
import { logoutMiddleware, prepareSdkMiddleware } from './app/sdk'

export { ShareDialog } from '@app/device/sign-in-facebook'
export { brivola } from './app/texts'
export const middleware = [logoutMiddleware, prepareSdkMiddleware]

// Other extensions find this export with `getExtension`.
export const FacebookButton = lazyPart(async () => (await import('./app/FacebookButton')).FacebookButton)
