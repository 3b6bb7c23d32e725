import { backButton } from '@app/device/back-button'
import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffectEvent, useLayoutEffect } from 'react'

/** Makes the phone's back button close an open part of a screen, such as a sheet, before it leaves the screen. */
export function useBackToClose(isOpen: boolean, close: () => void): void {
  const screen = useContext(NavigationContext)
  const handleBack = useEffectEvent(close)
  // A layout effect, so that the back button already works when the sheet appears. An early press would leave the screen instead.
  useLayoutEffect(() => {
    if (!isOpen) return undefined
    return backButton.onTop(() => {
      const isInFront = screen?.isFocused() ?? true
      if (isInFront) handleBack()
      return isInFront
    })
  }, [isOpen, screen])
}
