import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { useContext, useLayoutEffect, useRef, useState } from 'react'
import type { RouteParams, ScreenProps } from '../routing/routeParams'
import { menuEntryOf } from './menuEntry'

/**
 * Sets a screen's title, for its bar and for screen readers. Without a title the shortcut's stays. If the caller that opens the screen
 * knows the title, pass it as the route's `title`: then the bar has it from the start. Titles that are texts of the app belong where
 * the screen is registered, so that they follow the language.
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

/** Names a screen after its content if neither its route nor the client's menu has a title for it, for example after a link. */
export function useContentTitle(title: string | undefined) {
  const route = useContext(NavigationRouteContext) as ScreenProps['route'] | undefined
  const [isNamed] = useState(() => Boolean(route && (route.params?.title || menuEntryOf(route))))
  useScreenTitle(isNamed ? undefined : title)
}
