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

/** Whether the customer has asked his device for fewer movements: then nothing moves by itself, and nothing slides. */
export const useReducedMotion = (): boolean => useSyncExternalStore(subscribe, () => isReduced)

/** The same outside a component. */
export function isMotionReduced(): boolean {
  watch()
  return isReduced
}

/** What the next change moves on the screen glides to its new place. */
export function easeLayout(): void {
  if (!isMotionReduced()) LayoutAnimation.easeInEaseOut()
}
