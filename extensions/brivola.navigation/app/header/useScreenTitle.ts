import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { useContext, useLayoutEffect, useRef, useState } from 'react'
import type { RouteParams, ScreenProps } from '../routing/routeParams'
import { menuEntryOf } from './menuEntry'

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

/** Names a screen after its content where neither its opener nor the client's menu has a name for it, as behind a link. */
export function useContentTitle(title: string | undefined) {
  const route = useContext(NavigationRouteContext) as ScreenProps['route'] | undefined
  const [isNamed] = useState(() => Boolean(route && (route.params?.title || menuEntryOf(route))))
  useScreenTitle(isNamed ? undefined : title)
}
