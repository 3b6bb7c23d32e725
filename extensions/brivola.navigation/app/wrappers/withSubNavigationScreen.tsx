import { Screen } from '@app/kit'
import { getExtensionSettings } from 'brivola.application/app/state/selectors'
import { type ComponentType, useLayoutEffect } from 'react'
import { useSelector } from 'react-redux'
import { HeaderBackground } from '../header/HeaderBackground'
import { ext } from '../names'
import { getRouteParams } from '../routing/routeParams'
import { withChildrenRequired } from './withChildrenRequired'

/** Makes a screen of a folder layout; the root folder's header shows the client's picture. */
export const withSubNavigationScreen = (Layout: ComponentType<any>) =>
  withChildrenRequired(function FolderBaseScreen(props: any) {
    const { navigation, shortcut, styleName } = props
    const settings = useSelector(state => getExtensionSettings(state, ext()))
    const { backgroundImage, backgroundImageEnabledFirstScreen, showTitle } = settings
    const showsPicture = Boolean(backgroundImageEnabledFirstScreen && backgroundImage && getRouteParams(props).isRootScreen)
    const title = showTitle ? (shortcut.title ?? '') : ''
    useLayoutEffect(() => {
      if (!showsPicture) return
      navigation.setOptions({
        headerBackground: () => <HeaderBackground settings={{ ...settings, alwaysShow: true }} />,
        title,
      })
    }, [navigation, settings, showsPicture, title])
    return (
      <Screen testID="screen.subNavigation" styleName={styleName}>
        <Layout {...props} />
      </Screen>
    )
  })
