import { lazyPart } from '@app/framework'
import { prepareSdkMiddleware } from './app/sdk'

export { ShareDialog } from '@app/device/sign-in-facebook'
export { brivola } from './app/texts'
export const middleware = [prepareSdkMiddleware]

/** Other extensions find this with `getExtension`, because a build may lack this extension. */
export const FacebookButton = lazyPart(async () => (await import('./app/FacebookButton')).FacebookButton)
