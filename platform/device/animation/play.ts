import type { AnimationItem } from 'lottie-web'
import type { AnimationPlayerProps } from './types'

/** The last frame itself is empty: phones stop just before it, too. */
export function showMoment(player: AnimationItem, progress: number) {
  const part = Math.min(Math.max(progress, 0), 1)
  player.goToAndStop(Math.min(part * player.totalFrames, player.totalFrames - 0.01), true)
}

/** Shows the present moment and each later one; the result ends it. */
export function followProgress(progress: NonNullable<AnimationPlayerProps['progress']>, show: (progress: number) => void) {
  if (typeof progress === 'number') {
    show(progress)
    return () => {}
  }
  // The present value is no part of the published type, yet a listener only hears of later ones.
  show((progress as unknown as { __getValue(): number }).__getValue())
  const id = progress.addListener(({ value }) => show(value))
  return () => progress.removeListener(id)
}
