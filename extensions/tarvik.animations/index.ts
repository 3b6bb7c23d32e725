export { getAnimations } from './app/clientAnimations'
export { colorizeLottie } from './app/colorizeLottie'
export { downloadLottieAnimation, loadAnimation } from './app/downloads'
export { LottieViewWrapper } from './extension'
