import { useEffect } from 'react'
import { NO_SCREENS } from '../names'
import { routeNameOf } from '../navigators/pressShortcut'
import { getRouteParams } from '../routing/routeParams'

/** Shows no folder of its own: gives way to one child at once. */
export default function None(props: { route: { params?: object }; navigation: any }) {
  const { shortcut, screenSettings, startingScreen = screenSettings?.startingScreen } = getRouteParams(props)
  const { navigation } = props
  useEffect(() => {
    const child = shortcut?.children?.find(({ id }) => id === startingScreen) ?? shortcut?.children?.[0]
    navigation.replace(child ? routeNameOf(child) : NO_SCREENS)
  }, [navigation, shortcut, startingScreen])
  return null
}
