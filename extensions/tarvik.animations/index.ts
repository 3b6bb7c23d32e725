import { lazyPart } from '@app/framework'

// Some builds lack this extension. Other extensions must use `getExtension` instead of importing these.
export { getAnimations, middleware, reducer } from './app/clientAnimations'
export { colorizeLottie } from './app/colorizeLottie'
export { downloadLottieAnimation, loadAnimation } from './app/downloads'
export const LottieViewWrapper = lazyPart(async () => (await import('./app/LottieViewWrapper')).LottieViewWrapper)
