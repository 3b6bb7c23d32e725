import { backButton } from '@app/device/back-button'
import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffectEvent, useLayoutEffect } from 'react'

/** The back button first closes what lies open on a screen, unless that was covered meanwhile, by a push message say. */
export function useBackToClose(isOpen: boolean, close: () => void): void {
  const screen = useContext(NavigationContext)
  const goBack = useEffectEvent(close)
  // Before it is seen: a press right after that must not leave the screen.
  useLayoutEffect(() => {
    if (!isOpen) return undefined
    return backButton.onTop(() => {
      const isInFront = screen?.isFocused() ?? true
      if (isInFront) goBack()
      return isInFront
    })
  }, [isOpen, screen])
}
