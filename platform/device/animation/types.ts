import type { Animated, StyleProp, ViewStyle } from 'react-native'

export type AnimationPlayerProps = {
  /** The animation's document. */
  source: object
  autoPlay?: boolean
  loop?: boolean
  /** From 0 to 1: shows this moment instead of playing. */
  progress?: number | Animated.Value
  /** In milliseconds; not set, the document's own. */
  duration?: number
  onAnimationFinish?(): void
  style?: StyleProp<ViewStyle>
  testID?: string
}
