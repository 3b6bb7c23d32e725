import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { useContext, useLayoutEffect, useRef } from 'react'
import type { RouteParams } from '../routing/routeParams'

/**
 * Names a screen that another one opened, in its bar and for screen readers. Without a name the shortcut's stays. An opener that
 * knows the name hands it on as `title`: the bar then has it from the beginning, and need not be drawn again.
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
