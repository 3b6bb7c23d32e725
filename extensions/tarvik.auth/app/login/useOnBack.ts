import { backButton } from '@app/device/back-button'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useEffect } from 'react'

/** Runs `onBack` instead of going back. Without `onBack`, customers leave the screen as usual. */
export function useOnBack(navigation: ScreenProps['navigation'], onBack?: () => void) {
  // The back buttons of Android and browsers. Inside the tabs, they would select the previous tab without closing this screen, so
  // the event below wouldn't occur.
  useEffect(() => {
    if (!onBack) return undefined
    return backButton.on(() => {
      if (!navigation.isFocused()) return false
      onBack()
      return true
    })
  }, [navigation, onBack])
  // The iPhone's swipe, and back buttons that don't know `onBack`.
  useEffect(() => {
    if (!onBack) return undefined
    return navigation.addListener('beforeRemove', event => {
      if (!['GO_BACK', 'POP'].includes(event.data.action.type)) return
      event.preventDefault()
      onBack()
    })
  }, [navigation, onBack])
}
