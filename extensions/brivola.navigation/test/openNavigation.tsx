import type { ScreenComponent } from '@app/framework'
import { StyleProvider, setVariables } from '@app/kit'
import { render } from '@testing-library/react-native'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { TAB_BAR } from 'brivola.application/app/names'
import { hideShortcuts, showAllShortcuts } from 'brivola.application/app/state/actions'
import { getStore } from 'brivola.redux/app/store'
import { setAppStyle } from 'brivola.theme/app/state/actions'
import { reducer as theme } from 'brivola.theme/app/state/reducer'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { getTheme } from 'tarvik.vethora/app/getTheme'
import { RouteConfigProvider } from '../app/tree/NavigationRoot'

/** Creates a shortcut that opens the given screen. The shortcut's title is the last part of the screen's name. */
export const shortcut = (screen: string, more: Partial<Shortcut> = {}): Shortcut => ({
  id: screen,
  canonicalName: screen,
  title: screen.split('.').at(-1)!,
  screen,
  screens: [{ canonicalType: screen, canonicalName: screen }],
  ...more,
})

interface Situation {
  /** The root shortcut's first screen, which decides on the kind of main navigation. The default is a tab bar. */
  layout?: string
  settings?: object
  hidden?: string[]
}

/** Renders the real navigation with the given shortcuts and screens, in the app's default theme. */
export function openNavigation(
  children: Shortcut[],
  screens: Record<string, ScreenComponent>,
  { layout = TAB_BAR, settings = {}, hidden = [] }: Situation = {},
) {
  const store = startStore({ 'brivola.theme': { reducer: theme } })
  const hide = (ids: string[]) => {
    store.dispatch(showAllShortcuts())
    store.dispatch(hideShortcuts(ids))
  }
  setVariables({})
  const style = getTheme()
  store.dispatch(setAppStyle(style))
  hide(hidden)
  const entry = { canonicalType: layout, canonicalName: layout, settings: { showText: true, ...settings } }
  const root = shortcut('client.main.Root', { screens: [entry], children })
  render(
    <Provider store={getStore()}>
      <StyleProvider style={style}>
        <RouteConfigProvider screens={screens} shortcuts={[root, ...children]} firstShortcut={root} navBarSettings={{}} />
      </StyleProvider>
    </Provider>,
  )
  return { ...store, hide }
}
