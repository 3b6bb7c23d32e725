import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { useContext, useLayoutEffect, useRef } from 'react'
import type { RouteParams } from '../routing/routeParams'

/**
 * Names a screen after what it shows, in its bar and for screen readers. Without a name the shortcut's stays. An opener that
 * knows the name hands it on as `title`: the bar then has it from the beginning, and need not be drawn again. A name that is one of
 * the app's texts belongs where the screen is registered: it follows the language.
 */
export function useScreenTitle(title: string | undefined) {
  const navigation = useContext(NavigationContext)
  const shown = useRef((useContext(NavigationRouteContext)?.params as RouteParams | undefined)?.title)
  useLayoutEffect(() => {
    if (!title || title === shown.current) return
    shown.current = title
    navigation?.setOptions({ title })
  }, [navigation, title])
}
