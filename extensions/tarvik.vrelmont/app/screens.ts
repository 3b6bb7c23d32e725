import { OfflineModeScreen } from './offline/OfflineModeScreen'
import { IntroSlider } from './slides/IntroSlider'

export const screens = {
  VrelIntroSlider: IntroSlider,
  OfflineModeScreen,
}
