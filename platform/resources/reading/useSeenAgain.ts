import { appState } from '@app/device/app-state'
import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent } from 'react'

/**
 * Tells that the customer looks at a screen again: it comes back to the front, or he comes back to the app while it is there.
 * The first look is none: what a screen needs then it loads as it is drawn.
 */
export function useSeenAgain(onSeen: () => unknown) {
  const screen = useContext(NavigationContext)
  const tell = useEffectEvent(onSeen)
  useEffect(() => {
    let wasLeft = false
    let last = appState.current()
    const stops = [
      appState.on(next => {
        if (last !== 'active' && next === 'active' && (screen?.isFocused() ?? true)) tell()
        last = next
      }),
      screen?.addListener('blur', () => {
        wasLeft = true
      }),
      screen?.addListener('focus', () => {
        if (wasLeft) tell()
        wasLeft = false
      }),
    ]
    return () => {
      for (const stop of stops) stop?.()
    }
  }, [screen])
}

/** The same, the first look included. */
export function useSeen(onSeen: () => unknown) {
  const look = useEffectEvent(onSeen)
  useEffect(() => void look(), [])
  useSeenAgain(onSeen)
}
