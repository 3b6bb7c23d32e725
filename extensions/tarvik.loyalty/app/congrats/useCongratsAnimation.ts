import { getExtension } from '@app/framework'
import { useSelector } from 'brivola.redux/app/state'
import { type ComponentType, useEffect, useState } from 'react'

interface Animations {
  LottieViewWrapper?: ComponentType<any>
  loadAnimation?(path: string): Promise<object>
}

/** The client's own animation, when the build can play one. */
export function useCongratsAnimation() {
  const [{ LottieViewWrapper: Player, loadAnimation } = {} as Animations] = useState(() =>
    getExtension<Animations>('tarvik.animations'),
  )
  const path = useSelector((state: any) => state['tarvik.animations']?.animations.congratsAnimation)
  const canPlay = Boolean(Player && loadAnimation && typeof path === 'string')
  const [isLoading, setLoading] = useState(canPlay)
  const [source, setSource] = useState<object>()

  useEffect(() => {
    if (!canPlay) return
    loadAnimation!(path)
      .then(setSource)
      .catch(error => console.log('Error while loading congrats animation file:', error?.name, 'Animation file:', path))
      .finally(() => setLoading(false))
  }, [canPlay, loadAnimation, path])
  return { Player, canPlay, isLoading, source }
}
