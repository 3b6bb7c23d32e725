import { getHiddenShortcuts } from 'brivola.application/app/state/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect } from 'react'
import { NO_SCREENS } from '../names'
import { routeNameOf } from '../navigators/pressShortcut'
import { getRouteParams, type ScreenProps } from '../routing/routeParams'

/** Shows nothing itself, but immediately opens one of the folder's children in its place. */
export default function None(props: ScreenProps<{ startingScreen?: string }>) {
  const { shortcut, screenSettings, startingScreen = screenSettings?.startingScreen } = getRouteParams(props)
  const { navigation } = props
  const hiddenShortcuts = useSelector(getHiddenShortcuts)
  useEffect(() => {
    const visible = shortcut?.children?.filter(({ id }) => !hiddenShortcuts.includes(id))
    const child = visible?.find(({ id }) => id === startingScreen) ?? visible?.[0]
    navigation.replace(child ? routeNameOf(child) : NO_SCREENS)
  }, [navigation, shortcut, hiddenShortcuts, startingScreen])
  return null
}
