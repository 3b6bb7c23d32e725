import { AnimationPlayer, type AnimationPlayerProps } from '@app/device/animation'
import { bindStyle } from '@app/kit'
import { ext } from './names'

/** Plays an animation. `progress` may be an animated value. */
export const LottieViewWrapper = bindStyle(ext('LottieViewWrapper'))<AnimationPlayerProps>(props => (
  <AnimationPlayer {...props} />
))
