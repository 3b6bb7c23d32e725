import { type App, priorities, type ScreenComponent, setPriority } from '@app/framework'
import { prefetchImage, View } from '@app/kit'
import { kindOf } from '@app/resources'
import { getExtensionSettings } from '@app/settings/selectors'
import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { DRAWER } from 'brivola.application/app/names'
import { getAllShortcuts, getAppInitQueueComplete, getHiddenShortcuts } from 'brivola.application/app/state/selectors'
import { ToastQueue } from 'brivola.application/app/ToastQueue'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { getAppStyle } from 'brivola.theme/app/state/selectors'
import type { ReactNode } from 'react'
import { useEffect, useRef, useState } from 'react'
import { Decorators } from '../decorators/Decorators'
import type { NavigationBarSettings } from '../header/headerStyles'
import { createNavigatonStyles } from '../header/headerStyles'
import { getCurrentRoute, navigationRef } from '../routing/container'
import { ModalScreens } from '../routing/stacks'
import { getFirstShortcut, setNavigationInitialized } from '../state'
import { nameWindow } from '../views/windowTitle'
import { NavigationTree } from './NavigationTree'
import { trackScreenVisit } from './screenVisits'
import { modalScreensOfShortcuts, normalizeShortcuts } from './shortcutRoutes'

/** Waits until a theme is applied. Then creates the header styles and renders its children. */
export function NavigationStylesProvider({
  navBarSettings,
  children,
}: {
  navBarSettings: NavigationBarSettings
  children: ReactNode
}) {
  const appStyle = useSelector(getAppStyle)
  if (!Object.keys(appStyle ?? {}).length) return null
  createNavigatonStyles(appStyle, navBarSettings)
  return <View styleName="flexible">{children}</View>
}

interface RouteConfigProviderProps {
  screens: Record<string, ScreenComponent>
  shortcuts: Shortcut[]
  firstShortcut?: Shortcut
  navBarSettings: NavigationBarSettings
}

/** Called only once, because a new configuration takes effect only after a restart. */
function prepare({ screens, shortcuts, firstShortcut }: RouteConfigProviderProps) {
  Decorators.createGlobalDecorator()
  const decorated = Decorators.decorateScreens(screens)
  ModalScreens.registerModalScreens(modalScreensOfShortcuts(shortcuts, firstShortcut?.id, decorated))
  return { screens: decorated, shortcuts: normalizeShortcuts(shortcuts) }
}

// Screens draw their own background.
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } }

/** Turns off the navigation library's links, because route parameters must not appear in the URL. */
const noLinks = { enabled: false, prefixes: [] }

export function RouteConfigProvider(props: RouteConfigProviderProps) {
  const dispatch = useDispatch()
  const [prepared] = useState(() => prepare(props))
  const isInitialized = useRef(false)
  const hiddenShortcuts = useSelector(getHiddenShortcuts)
  const isReady = useSelector(getAppInitQueueComplete)
  if (!isReady) return null

  const handleChange = () => {
    nameWindow()
    // Waits while the drawer's code is still loading. Otherwise the screens inside it would miss their first focus event.
    if (!isInitialized.current && getCurrentRoute()?.name === DRAWER) return
    if (!isInitialized.current) dispatch(setNavigationInitialized())
    isInitialized.current = true
    trackScreenVisit()
  }
  return (
    <NavigationStylesProvider navBarSettings={props.navBarSettings}>
      <NavigationContainer
        ref={navigationRef}
        theme={theme}
        linking={noLinks}
        documentTitle={{ enabled: false }}
        onReady={handleChange}
        onStateChange={handleChange}
      >
        <NavigationTree {...prepared} firstShortcut={props.firstShortcut} hiddenShortcuts={hiddenShortcuts} />
      </NavigationContainer>
      <ToastQueue.Provider />
    </NavigationStylesProvider>
  )
}

function NavigationProvider({ screens }: { screens: Record<string, ScreenComponent> }) {
  const settings = useSelector(state => getExtensionSettings(state, 'brivola.navigation'))
  const shortcuts = useSelector(getAllShortcuts)
  const firstShortcut = useSelector(getFirstShortcut)
  const { backgroundImage } = settings
  useEffect(() => {
    if (backgroundImage)
      prefetchImage(backgroundImage).catch(error => console.warn('Error pre-fetching nav bar image: ', kindOf(error)))
  }, [backgroundImage])
  return (
    <RouteConfigProvider
      key="route_provider"
      screens={screens}
      shortcuts={shortcuts}
      firstShortcut={firstShortcut}
      navBarSettings={settings}
    />
  )
}

export const render = (app: App) => <NavigationProvider screens={app.getScreens()} />
setPriority(render, priorities.NAVIGATION)
