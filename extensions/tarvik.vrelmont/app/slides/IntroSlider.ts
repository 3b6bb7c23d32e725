import { lazyPart } from '@app/framework'
import type { VrelIntroSliderProps } from './VrelIntroSlider'

/** `VrelIntroSlider`, loaded when there are slides to show. */
export const IntroSlider = lazyPart<VrelIntroSliderProps>(
  async () => (await import('tarvik.auth/app/onboarding/introduction')).VrelIntroSlider,
)
