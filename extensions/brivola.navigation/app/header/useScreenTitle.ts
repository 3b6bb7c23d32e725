import { NavigationContext } from '@react-navigation/native'
import { useContext, useLayoutEffect } from 'react'

/** Names a screen that another one opened, in its bar and for screen readers. Without a name the shortcut's stays. */
export function useScreenTitle(title: string | undefined) {
  const navigation = useContext(NavigationContext)
  useLayoutEffect(() => {
    if (title) navigation?.setOptions({ title })
  }, [navigation, title])
}
