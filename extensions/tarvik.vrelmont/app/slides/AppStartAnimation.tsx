import { getExtension } from '@app/framework'
import { type AnyComponent, bindStyle, View } from '@app/kit'
import { useEffect, useState } from 'react'
import { getStartAnimation } from './startAnimation'

interface AppStartAnimationProps {
  onAnimationDone?: () => void
}

const page = { flex: 1, backgroundColor: '#FFFFFF', alignItems: 'center', justifyContent: 'center' }
const fullHeight = { height: '100%' }

/** Plays the start animation once. Calls `onAnimationDone` immediately if there is no animation or no player. */
export const AppStartAnimation = bindStyle('tarvik.auth.AppStartAnimation')<AppStartAnimationProps>(({ onAnimationDone }) => {
  const [Player] = useState<AnyComponent | undefined>(
    () => getExtension<{ LottieViewWrapper?: AnyComponent }>('tarvik.animations')?.LottieViewWrapper,
  )
  const source = getStartAnimation()
  const canPlay = Boolean(Player && source)
  useEffect(() => {
    if (!canPlay) onAnimationDone?.()
  }, [canPlay, onAnimationDone])
  return (
    <View style={page}>
      {Player && canPlay && (
        <Player autoPlay duration={1000} loop={false} source={source} style={fullHeight} onAnimationFinish={onAnimationDone} />
      )}
    </View>
  )
})
