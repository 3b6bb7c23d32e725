import { addControl } from '@app/device/dev'
import { type ReactElement, useEffect, useRef } from 'react'
import { View } from 'react-native'
import type { AnimationPlayerProps } from './types'

export type { AnimationPlayerProps } from './types'

/** `finish`: every animation that is shown has come to its end. */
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
