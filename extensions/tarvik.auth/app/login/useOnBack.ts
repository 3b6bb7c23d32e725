import { backButton } from '@app/device/back-button'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useEffect } from 'react'

/** Runs `onBack` instead of going back. Without `onBack`, customers leave the screen as usual. */
export function useOnBack(navigation: ScreenProps['navigation'], onBack?: () => void) {
  useEffect(() => {
    if (!onBack) return undefined
    return navigation.addListener('beforeRemove', event => {
      if (!['GO_BACK', 'POP'].includes(event.data.action.type)) return
      event.preventDefault()
      onBack()
    })
  }, [navigation, onBack])
  // A login inside the tabs isn't removed: going back would only select the previous tab.
  useEffect(() => {
    if (!onBack) return undefined
    return backButton.on(() => {
      if (!navigation.isFocused()) return false
      onBack()
      return true
    })
  }, [navigation, onBack])
}
