import { useEffect } from 'react'
import { NO_SCREENS } from '../names'
import { routeNameOf } from '../navigators/pressShortcut'
import { getRouteParams, type ScreenProps } from '../routing/routeParams'

/** Shows nothing itself, but immediately opens one of the folder's children in its place. */
export default function None(props: ScreenProps<{ startingScreen?: string }>) {
  const { shortcut, screenSettings, startingScreen = screenSettings?.startingScreen } = getRouteParams(props)
  const { navigation } = props
  useEffect(() => {
    const child = shortcut?.children?.find(({ id }) => id === startingScreen) ?? shortcut?.children?.[0]
    navigation.replace(child ? routeNameOf(child) : NO_SCREENS)
  }, [navigation, shortcut, startingScreen])
  return null
}
