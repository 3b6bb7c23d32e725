import { lazyPart } from '@app/framework'
import { prepareSdkMiddleware } from './app/sdk'

export { ShareDialog } from '@app/device/sign-in-facebook'
export { brivola } from './app/texts'
export const middleware = [prepareSdkMiddleware]

/** Found with `getExtension`: a build may come without Facebook. */
export const FacebookButton = lazyPart(async () => (await import('./app/FacebookButton')).FacebookButton)
