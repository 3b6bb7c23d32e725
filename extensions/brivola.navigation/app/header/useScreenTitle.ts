import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { useContext, useLayoutEffect, useRef, useState } from 'react'
import type { RouteParams, ScreenProps } from '../routing/routeParams'
import { menuEntryOf } from './menuEntry'

/**
 * Sets a screen's title once it is known. If the title is known before the screen opens, pass it as the route's `title`. If it is
 * one of the app's texts, set it where the screen is registered.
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

/** Shows the content's title on screens that have no title yet, such as those opened by a link. */
export function useContentTitle(title: string | undefined) {
  const route = useContext(NavigationRouteContext) as ScreenProps['route'] | undefined
  const [isNamed] = useState(() => Boolean(route && (route.params?.title || menuEntryOf(route))))
  useScreenTitle(isNamed ? undefined : title)
}
