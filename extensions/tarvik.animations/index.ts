import { lazyPart } from '@app/framework'

// Found with `getExtension`: a build may come without this extension.
export { getAnimations, middleware, reducer } from './app/clientAnimations'
export { colorizeLottie } from './app/colorizeLottie'
export { downloadLottieAnimation, loadAnimation } from './app/downloads'
export const LottieViewWrapper = lazyPart(async () => (await import('./app/LottieViewWrapper')).LottieViewWrapper)
