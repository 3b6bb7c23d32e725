import { useReducedMotion } from '@app/device/reduced-motion'
import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light'
import { type ReactElement, useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import type { AnimationPlayerProps } from './dev'

export type { AnimationPlayerProps } from './dev'

export function AnimationPlayer(props: AnimationPlayerProps): ReactElement {
  const { source, autoPlay = false, loop = true, progress, duration, testID, style } = props
  const element = useRef<HTMLDivElement>(null)
  const onFinish = useRef(props.onAnimationFinish)
  onFinish.current = props.onAnimationFinish
  const isStill = useReducedMotion() && autoPlay && progress === undefined
  const isPlayed = autoPlay && progress === undefined && !isStill
  const [player, setPlayer] = useState<AnimationItem>()

  useEffect(() => {
    const container = element.current!
    // The player modifies the object that it receives, so it gets a copy.
    const animationData = structuredClone(source)
    const opened = lottie.loadAnimation({ container, renderer: 'svg', loop, autoplay: isPlayed, animationData })
    opened.addEventListener('enterFrame', () => {
      container.dataset.progress = (opened.currentFrame / opened.totalFrames).toFixed(2)
    })
    opened.addEventListener('complete', () => onFinish.current?.())
    setPlayer(opened)
    return () => opened.destroy()
  }, [source, loop, isPlayed])

  useEffect(() => {
    if (!player || !isStill) return
    showMoment(player, 1)
    onFinish.current?.()
  }, [player, isStill])

  useEffect(() => {
    if (player && duration) player.setSpeed((player.getDuration() * 1000) / duration)
  }, [player, duration])

  useEffect(() => {
    if (!player || progress === undefined) return undefined
    return followProgress(progress, moment => showMoment(player, moment))
  }, [player, progress])

  return (
    <View aria-hidden style={style}>
      <div ref={element} data-testid={testID} style={{ flex: 1, minHeight: 0 }} />
    </View>
  )
}

/** Shows a single frame. As on phones, stops just before the last frame, which is empty. */
function showMoment(player: AnimationItem, progress: number) {
  const part = Math.min(Math.max(progress, 0), 1)
  player.goToAndStop(Math.min(part * player.totalFrames, player.totalFrames - 0.01), true)
}

/** Calls `show` with the current progress, and again whenever it changes. Returns a function that removes the listener. */
function followProgress(progress: NonNullable<AnimationPlayerProps['progress']>, show: (progress: number) => void) {
  if (typeof progress === 'number') {
    show(progress)
    return () => {}
  }
  // Listeners are only called for changes, so the current value is shown first.
  show((progress as unknown as { __getValue(): number }).__getValue())
  const id = progress.addListener(({ value }) => show(value))
  return () => progress.removeListener(id)
}
