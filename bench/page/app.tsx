import { createApp } from '@app/framework/extensions/app'
import { StyleProvider } from '@app/kit'
import { theme } from '@client/theme'
import { NavigationContext } from '@react-navigation/native'
import { appWillMount as makeStore } from 'brivola.redux/app/store'
import { resolveThemeStyle } from 'brivola.theme/app/resolveThemeStyle'
import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { Provider } from 'react-redux'
import { setAccessToken } from 'tarvik.auth/app/state/actions'
import { getTheme } from 'tarvik.vethora/app/getTheme'
import { renderProvider } from 'tarvik.vrelmont/app/render'
import { setNetInfoStatus } from 'tarvik.vrelmont/app/state/actions'
import { extensionRegistry } from '../../extensions'

const navigation: any = { isFocused: () => true, addListener: () => () => {}, setOptions: () => {} }

/** Props that the navigation would pass to a screen. */
export const screenProps = (params: object): any => ({ navigation, route: { name: '', key: '', params } })

/** Renders a part of the app for a signed-in customer. */
export async function openApp(content: ReactNode, loads: object[]) {
  const app = createApp(extensionRegistry, {})
  await makeStore(app)
  const store = app.getStore() as any
  store.dispatch(setAccessToken('token'))
  store.dispatch(
    setNetInfoStatus({ isConnected: true, isInternetReachable: true, isInternetAvailable: true, appStartTimedOut: false }),
  )
  for (const load of loads) store.dispatch(load)
  const { canonicalName } = theme.attributes
  const style = resolveThemeStyle(theme.attributes as any, { [canonicalName]: getTheme })
  const box = document.body.appendChild(document.createElement('div'))
  box.style.cssText = 'display: flex; flex-direction: column; height: 800px'
  createRoot(box).render(
    <Provider store={store}>
      <StyleProvider style={style}>
        <NavigationContext.Provider value={navigation}>{renderProvider(content)}</NavigationContext.Provider>
      </StyleProvider>
    </Provider>,
  )
}
