import { lazyPart } from '@app/framework'
import type { VrelIntroSliderProps } from './VrelIntroSlider'

/** Loads the slides on demand, because they need a large library. Import `VrelIntroSlider` only here. */
export const loadIntroSlider = () => import('./VrelIntroSlider')

export const IntroSlider = lazyPart<VrelIntroSliderProps>(async () => (await loadIntroSlider()).VrelIntroSlider)
