import { lazyPart } from '@app/framework'

// The framework collects these exports. Other extensions find them with `getExtension`.
export { getAnimations, middleware, reducer } from './app/clientAnimations'
export { colorizeLottie } from './app/colorizeLottie'
export { downloadLottieAnimation, loadAnimation } from './app/downloads'
export const LottieViewWrapper = lazyPart(async () => (await import('./app/LottieViewWrapper')).LottieViewWrapper)
