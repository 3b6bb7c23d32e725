import { lazyPart } from '@app/framework'

// Other extensions find these exports with `getExtension`, because a build may lack this extension.
export { getAnimations, middleware, reducer } from './app/clientAnimations'
export { colorizeLottie } from './app/colorizeLottie'
export { downloadLottieAnimation, loadAnimation } from './app/downloads'
export const LottieViewWrapper = lazyPart(async () => (await import('./app/LottieViewWrapper')).LottieViewWrapper)
