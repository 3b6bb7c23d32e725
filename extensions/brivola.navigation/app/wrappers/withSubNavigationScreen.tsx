import { Screen } from '@app/kit'
import { getExtensionSettings } from 'brivola.application/app/state/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { type ComponentType, useLayoutEffect, useMemo } from 'react'
import { HeaderBackground } from '../header/headerStyles'
import { getRouteParams } from '../routing/routeParams'
import { drawnWhenChanged } from './drawnWhenChanged'
import { withChildrenRequired } from './withChildrenRequired'

/** Makes a screen of a folder layout; the root folder's header shows the client's picture. */
export function withSubNavigationScreen(Layout: ComponentType<any>) {
  const SteadyLayout = drawnWhenChanged(Layout)
  return withChildrenRequired(function FolderBaseScreen(props: any) {
    const { navigation, shortcut, styleName } = props
    const settings = useSelector(state => getExtensionSettings(state, 'brivola.navigation'))
    const { backgroundImage, backgroundImageEnabledFirstScreen, showTitle } = settings
    const { isRootScreen, screenSettings } = getRouteParams(props)
    const showsPicture = Boolean(backgroundImageEnabledFirstScreen && backgroundImage && isRootScreen)
    const title = showTitle ? (shortcut.title ?? '') : ''
    useLayoutEffect(() => {
      if (!showsPicture) return
      navigation.setOptions({
        headerBackground: () => <HeaderBackground settings={{ ...settings, alwaysShow: true }} />,
        title,
      })
    }, [navigation, settings, showsPicture, title])
    // The route changes with every visit, for it tells where the customer came from: the entries need not be drawn again.
    const route = useMemo(() => ({ params: { screenSettings } }), [screenSettings])
    return (
      <Screen testID="screen.subNavigation" styleName={styleName}>
        <SteadyLayout {...props} route={route} />
      </Screen>
    )
  })
}
