import { appState } from '@app/device/app-state'
import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent } from 'react'

/**
 * Calls `onSeen` when the customer comes back to this screen, either from another screen or from another app. Doesn't call it
 * when the screen is first opened.
 */
export function useOnReturn(onSeen: () => unknown) {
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

/** Like `useOnReturn`, but also calls `onSeen` when the screen is first opened. */
export function useOnVisit(onSeen: () => unknown) {
  const look = useEffectEvent(onSeen)
  useEffect(() => void look(), [])
  useOnReturn(onSeen)
}
