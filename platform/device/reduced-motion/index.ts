import { useSyncExternalStore } from 'react'
import { AccessibilityInfo, LayoutAnimation } from 'react-native'

let isReduced = false
const listeners = new Set<() => void>()

function change(value: boolean): void {
  if (value === isReduced) return
  isReduced = value
  for (const listener of [...listeners]) listener()
}

let isWatching = false

function watch(): void {
  if (isWatching) return
  isWatching = true
  AccessibilityInfo.isReduceMotionEnabled().then(change, () => {})
  AccessibilityInfo.addEventListener('reduceMotionChanged', change)
}

function subscribe(listener: () => void): () => void {
  watch()
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** True if the customer has turned on "reduced motion" on their device. Then nothing should slide in or move by itself. */
export const useReducedMotion = (): boolean => useSyncExternalStore(subscribe, () => isReduced)

/** Like `useReducedMotion`, for code outside components. */
export function isMotionReduced(): boolean {
  watch()
  return isReduced
}

/** Call this before changing a layout, to animate the change. Does nothing if the customer prefers reduced motion. */
export function easeLayout(): void {
  if (!isMotionReduced()) LayoutAnimation.easeInEaseOut()
}
