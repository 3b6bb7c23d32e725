import { lazyScreen } from '@app/framework'
import { OfflineModeScreen } from './offline/OfflineModeScreen'

export const screens = {
  VrelIntroSlider: lazyScreen(async () => ({ default: (await import('./slides/VrelIntroSlider')).VrelIntroSlider })),
  OfflineModeScreen,
}
