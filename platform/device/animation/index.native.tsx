import { useReducedMotion } from '@app/device/reduced-motion'
import LottieView, { type AnimationObject } from 'lottie-react-native'
import { type ReactElement, useEffect, useRef } from 'react'
import { Animated } from 'react-native'
import type { AnimationPlayerProps } from './dev'

export type { AnimationPlayerProps } from './dev'

const AnimatedLottieView = Animated.createAnimatedComponent(LottieView)

/** Almost the end of the animation, because the last frame is empty. */
const lastPicture = { autoPlay: false, progress: 0.99 }

export function AnimationPlayer({ source, onAnimationFinish, loop = true, ...props }: AnimationPlayerProps): ReactElement {
  const isStill = useReducedMotion() && Boolean(props.autoPlay) && props.progress === undefined
  const onFinish = useRef(onAnimationFinish)
  onFinish.current = onAnimationFinish
  useEffect(() => {
    if (isStill) onFinish.current?.()
  }, [isStill])
  return (
    <AnimatedLottieView
      {...props}
      {...(isStill && lastPicture)}
      loop={loop}
      source={source as AnimationObject}
      onAnimationFinish={isCancelled => {
        if (!isCancelled) onAnimationFinish?.()
      }}
    />
  )
}
