import { lazyPart } from '@app/framework'
import { logoutMiddleware, prepareSdkMiddleware } from './app/sdk'

export { ShareDialog } from '@app/device/sign-in-facebook'
export { brivola } from './app/texts'
export const middleware = [logoutMiddleware, prepareSdkMiddleware]

/** Some builds lack this extension. Other extensions must use `getExtension` instead of importing this. */
export const FacebookButton = lazyPart(async () => (await import('./app/FacebookButton')).FacebookButton)
