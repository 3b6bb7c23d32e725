import { getExtension } from '@app/framework'
import type { AnyComponent } from '@app/kit'
import { kindOf, type State } from '@app/resources'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect, useState } from 'react'

interface Animations {
  LottieViewWrapper?: AnyComponent
  loadAnimation?(path: string): Promise<object>
  getAnimations?(state: State): Partial<Record<AnimationName, string>> | undefined
}

type AnimationName = 'congratsAnimation' | 'ratingsAnimation'

/** Loads one of the animations in the client's settings, if this build can play animations. */
export function useClientAnimation(name: AnimationName) {
  const [{ LottieViewWrapper: Player, loadAnimation, getAnimations } = {} as Animations] = useState(() =>
    getExtension<Animations>('tarvik.animations'),
  )
  const path = useSelector(state => getAnimations?.(state)?.[name])
  const canPlay = Boolean(Player && loadAnimation && typeof path === 'string')
  const [isLoading, setLoading] = useState(canPlay)
  const [source, setSource] = useState<object>()
  useEffect(() => {
    if (!canPlay) return setLoading(false)
    loadAnimation!(path!)
      .then(setSource)
      .catch(error => console.log(`The ${name} could not be loaded:`, kindOf(error)))
      .finally(() => setLoading(false))
  }, [canPlay, loadAnimation, path, name])
  return { Player, canPlay, isLoading, source }
}
