import { lazyPart } from '@app/framework'
import { OfflineModeScreen } from './offline/OfflineModeScreen'

export const screens = {
  VrelIntroSlider: lazyPart(async () => (await import('./slides/VrelIntroSlider')).VrelIntroSlider),
  OfflineModeScreen,
}
