import LottieView, { type AnimationObject } from 'lottie-react-native'
import type { ReactElement } from 'react'
import { Animated } from 'react-native'
import type { AnimationPlayerProps } from './dev'

export type { AnimationPlayerProps } from './dev'

const AnimatedLottieView = Animated.createAnimatedComponent(LottieView)

export function AnimationPlayer({ source, onAnimationFinish, loop = true, ...props }: AnimationPlayerProps): ReactElement {
  return (
    <AnimatedLottieView
      {...props}
      loop={loop}
      source={source as AnimationObject}
      onAnimationFinish={isCancelled => !isCancelled && onAnimationFinish?.()}
    />
  )
}
