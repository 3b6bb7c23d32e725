import type { Registry } from '@app/framework'
import { StyleProvider } from '@app/kit'
import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { render } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import type { ReactElement, ReactNode } from 'react'
import { Provider } from 'react-redux'
import { getTheme } from 'tarvik.vethora/app/getTheme'
import { startStore } from './startStore'

const style = getTheme()

const Providers = ({ children }: { children: ReactNode }) => (
  <Provider store={getStore()}>
    <QueryClientProvider client={queryClient}>
      <StyleProvider style={style}>{children}</StyleProvider>
    </QueryClientProvider>
  </Provider>
)

/** Returns the props of a screen that was opened with these parameters. */
export const openedWith = <Params extends object>(params: Params) => ({
  route: { key: 'test', name: 'test', params },
  navigation: {
    setOptions() {},
    addListener: () => () => {},
    getState: () => ({ type: 'stack', index: 0 }),
    getParent: () => undefined,
  } as unknown as ScreenProps['navigation'],
})

/**
 * Renders a screen with the real store and styles, and the slices and English texts of these extensions. Use `serve` from
 * `fakeServer.ts` to answer the screen's requests.
 */
export function showScreen(screen: ReactElement, extensions: Registry) {
  const store = startStore(extensions)
  I18n.translations = getTranslationsFromExtensions(extensions)
  I18n.locale = 'en'
  render(screen, { wrapper: Providers })
  return store
}
