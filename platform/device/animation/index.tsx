import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light'
import { type ReactElement, useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { followProgress, showMoment } from './play'
import type { AnimationPlayerProps } from './types'

export type { AnimationPlayerProps } from './types'

export function AnimationPlayer(props: AnimationPlayerProps): ReactElement {
  const { source, autoPlay = false, loop = true, progress, duration, testID, style } = props
  const element = useRef<HTMLDivElement>(null)
  const onFinish = useRef(props.onAnimationFinish)
  onFinish.current = props.onAnimationFinish
  const isPlayed = autoPlay && progress === undefined
  const [player, setPlayer] = useState<AnimationItem>()

  useEffect(() => {
    const container = element.current!
    // The player writes into the document it is given.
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
    if (player && duration) player.setSpeed((player.getDuration() * 1000) / duration)
  }, [player, duration])

  useEffect(() => {
    if (!player || progress === undefined) return undefined
    return followProgress(progress, moment => showMoment(player, moment))
  }, [player, progress])

  return (
    <View style={style}>
      <div ref={element} data-testid={testID} style={{ flex: 1, minHeight: 0 }} />
    </View>
  )
}
