import { lazyPart } from '@app/kit'

// For the framework

export { middleware, reducer } from './app/clientAnimations'

// For other extensions

export { getAnimations } from './app/clientAnimations'
export { colorizeLottie } from './app/colorizeLottie'
export { downloadLottieAnimation, loadAnimation } from './app/downloads'
export const LottieViewWrapper = lazyPart<any>(async () => (await import('./app/LottieViewWrapper')).LottieViewWrapper)
