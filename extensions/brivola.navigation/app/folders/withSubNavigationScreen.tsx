import { copyStatics, memoWithTexts, type ScreenComponent } from '@app/framework'
import { type AnyComponent, type AnyProps, Screen } from '@app/kit'
import { getExtensionSettings, selectClientName } from '@app/settings/selectors'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getHiddenShortcuts } from 'brivola.application/app/state/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useLayoutEffect, useMemo } from 'react'
import { pictureBar } from '../header/headerStyles'
import { getRouteParams } from '../routing/routeParams'
import { getFirstShortcut } from '../state'
import { NoContent, NoScreens } from './EmptyScreens'

/** Removes hidden entries from a folder. If the folder has no entries at all, shows a message instead. */
export function withChildrenRequired(Folder: AnyComponent): ScreenComponent {
  return copyStatics(Folder, function ShortcutChildrenRequired(props: { route: { params?: object }; shortcut?: Shortcut }) {
    const shortcut = getRouteParams(props).shortcut ?? props.shortcut
    const rootId = useSelector(getFirstShortcut)?.id
    const hiddenShortcuts = useSelector(getHiddenShortcuts)
    const visible = useMemo(
      () => ({ ...shortcut, children: shortcut?.children?.filter(({ id }) => !hiddenShortcuts.includes(id)) ?? [] }),
      [shortcut, hiddenShortcuts],
    )
    if (!shortcut?.children?.length && !shortcut?.settings?.parentCategory) {
      return shortcut && shortcut.id === rootId ? <NoScreens /> : <NoContent title={shortcut?.title} />
    }
    return <Folder {...props} shortcut={visible} />
  })
}

/** Turns a folder layout into a screen. The root folder's header can show the client's picture. */
export function withSubNavigationScreen(Layout: AnyComponent) {
  const SteadyLayout = memoWithTexts((props: AnyProps) => <Layout {...props} />)
  return withChildrenRequired(function FolderBaseScreen(props: AnyProps) {
    const { navigation, styleName } = props
    const settings = useSelector(state => getExtensionSettings(state, 'brivola.navigation'))
    const clientName = useSelector(selectClientName)
    const { isRootScreen, screenSettings } = getRouteParams(props)
    useLayoutEffect(() => {
      const bar = isRootScreen && settings.backgroundImageEnabledFirstScreen && pictureBar(settings)
      if (bar) navigation.setOptions({ ...bar, title: clientName })
    }, [navigation, settings, isRootScreen, clientName])
    // A stable route for the layout. The real one changes with every visit, which would render all entries again.
    const route = useMemo(() => ({ params: { screenSettings } }), [screenSettings])
    return (
      <Screen testID="screen.subNavigation" styleName={styleName}>
        <SteadyLayout {...props} route={route} />
      </Screen>
    )
  })
}
