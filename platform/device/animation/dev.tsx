import { addControl } from '@app/device/dev'
import { type ReactElement, useEffect, useRef } from 'react'
import { type Animated, type StyleProp, View, type ViewStyle } from 'react-native'

export type AnimationPlayerProps = {
  /** The animation as parsed Lottie JSON. */
  source: object
  autoPlay?: boolean
  loop?: boolean
  /** Shows a single frame instead of playing the animation: 0 is the first frame, 1 the last one. */
  progress?: number | Animated.Value
  /** Milliseconds. By default, the duration defined in the animation. */
  duration?: number
  onAnimationFinish?(): void
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** For tests. `finish` ends all visible animations. */
type AnimationControl = { finish(): void }

declare module '@app/device/dev' {
  interface Dev {
    animation: AnimationControl
  }
}

const shown = new Set<{ current: AnimationPlayerProps }>()

addControl('animation', () => ({
  finish() {
    for (const { current } of [...shown]) current.onAnimationFinish?.()
  },
}))

export function AnimationPlayer(props: AnimationPlayerProps): ReactElement {
  const latest = useRef(props)
  latest.current = props
  useEffect(() => {
    shown.add(latest)
    return () => void shown.delete(latest)
  }, [])
  return <View testID={props.testID} style={props.style} />
}
