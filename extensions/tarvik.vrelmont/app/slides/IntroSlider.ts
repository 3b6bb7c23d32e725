import { lazyPart } from '@app/framework'
import type { VrelIntroSliderProps } from './VrelIntroSlider'

/** The slides bring a heavy library: it is loaded when there are some to show, and only from here. */
export const loadIntroSlider = () => import('./VrelIntroSlider')

export const IntroSlider = lazyPart<VrelIntroSliderProps>(async () => (await loadIntroSlider()).VrelIntroSlider)
