import type { ScreenComponent } from '@app/framework'
import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getAppInitQueueComplete, getHiddenShortcuts } from 'brivola.application/app/state/selectors'
import { ToastQueue } from 'brivola.application/app/toasts/ToastQueue'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { Decorators } from '../decorators/Decorators'
import type { NavigationBarSettings } from '../header/headerStyles'
import { DRAWER } from '../names'
import { getCurrentRoute, navigationRef } from '../routing/container'
import { ModalScreens } from '../stacks/ModalScreens'
import { setNavigationInitialized } from '../state/state'
import { modalScreensOfShortcuts } from './modalScreensOfShortcuts'
import { NavigationStylesProvider } from './NavigationStylesProvider'
import { NavigationTree } from './NavigationTree'
import { normalizeShortcuts } from './normalizeShortcuts'
import { trackScreenVisit } from './screenVisits'

interface RouteConfigProviderProps {
  screens: Record<string, ScreenComponent>
  shortcuts: Shortcut[]
  firstShortcut?: Shortcut
  navBarSettings: NavigationBarSettings
}

/** Made once for the run: another configuration reaches the navigation only through a restart. */
function prepare({ screens, shortcuts, firstShortcut }: RouteConfigProviderProps) {
  Decorators.createGlobalDecorator()
  const decorated = Decorators.decorateScreens(screens)
  ModalScreens.registerModalScreens(modalScreensOfShortcuts(shortcuts, firstShortcut?.id, decorated))
  return { screens: decorated, shortcuts: normalizeShortcuts(shortcuts) }
}

// Screens bring their own ground.
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } }

/** Parameters are not for the address bar. Left open, the library would still write them into a link for every tab and header. */
const noLinks = { enabled: false, prefixes: [] }

export function RouteConfigProvider(props: RouteConfigProviderProps) {
  const dispatch = useDispatch()
  const [prepared] = useState(() => prepare(props))
  const isInitialized = useRef(false)
  const hiddenShortcuts = useSelector(getHiddenShortcuts)
  const isReady = useSelector(getAppInitQueueComplete)
  if (!isReady) return null

  const handleChange = () => {
    // The code of a drawer is still on its way: its screens would never hear that they came to the front.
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
