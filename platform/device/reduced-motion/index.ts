import { useSyncExternalStore } from 'react'
import { AccessibilityInfo } from 'react-native'

let isReduced = false
const listeners = new Set<() => void>()

function change(value: boolean): void {
  if (value === isReduced) return
  isReduced = value
  for (const listener of [...listeners]) listener()
}

let isWatching = false

function subscribe(listener: () => void): () => void {
  if (!isWatching) {
    isWatching = true
    AccessibilityInfo.isReduceMotionEnabled().then(change, () => {})
    AccessibilityInfo.addEventListener('reduceMotionChanged', change)
  }
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** Whether the customer has asked his device for fewer movements: then nothing moves by itself, and nothing slides. */
export const useReducedMotion = (): boolean => useSyncExternalStore(subscribe, () => isReduced)
