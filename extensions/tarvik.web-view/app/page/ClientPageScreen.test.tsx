import { dev } from '@app/device/dev'
import { NavigationContext } from '@react-navigation/native'
import { act, render, screen } from '@testing-library/react-native'
import { setLocale } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { openedWith } from 'tarvik.auth/test/showScreen'
import { startStore } from 'tarvik.auth/test/startStore'
import ClientPageScreen from './ClientPageScreen'

// The phone's PDF viewer can't be loaded in tests.
jest.mock('brivola.web-view/app/PdfPage', () => ({ PdfPage: 'PdfPage' }))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)

const phone = { frame: { x: 0, y: 0, width: 412, height: 915 }, insets: { top: 24, left: 0, right: 0, bottom: 48 } }

function open(settings: object) {
  const navigation: any = { isFocused: () => true, addListener: () => () => {}, setOptions() {} }
  const shortcut = { id: 'page', canonicalName: 'page', title: 'Page', settings }
  render(
    <SafeAreaProvider initialMetrics={phone}>
      <Provider store={getStore()}>
        <NavigationContext value={navigation}>
          <ClientPageScreen navigation={navigation} route={openedWith({ shortcut }).route} />
        </NavigationContext>
      </Provider>
    </SafeAreaProvider>,
  )
}

test("an open page follows the app's language and the customer's profile", async () => {
  const store = startStore()
  const signIn = (nickname: string) => store.signIn({ custom_fields: [{ key: 'nickname', value: nickname }] })
  store.dispatch(setLocale('de'))
  signIn('Mila')
  open({ url: 'https://dorva.example/{{languageCode}}/?name={{customUserField.nickname}}' })
  await act(async () => store.dispatch(setLocale('en')))
  expect(dev.webView.props?.source).toEqual({ uri: 'https://dorva.example/en/?name=Mila' })
  await act(async () => signIn('Emma'))
  expect(dev.webView.props?.source).toEqual({ uri: 'https://dorva.example/en/?name=Emma' })
})

test("a page's address can contain the id of the customer's favourite place, even if their profile has an empty entry", async () => {
  startStore().signIn({ custom_fields: [null as any, { key: 'favouriteStore', value: { id: 12, name: 'Mitte' } }] })
  open({ url: 'https://dorva.example/?store={{customUserField.favouriteStore}}' })
  await act(async () => {})
  expect(dev.webView.props?.source).toEqual({ uri: 'https://dorva.example/?store=12' })
})

test("a PDF file's address can contain the app's language", async () => {
  startStore().dispatch(setLocale('en'))
  open({ url: 'https://dorva.example/menu-{{languageCode}}.pdf' })
  await act(async () => {})
  expect(screen.UNSAFE_getByType('PdfPage' as any).props.url).toBe('https://dorva.example/menu-en.pdf')
})

test("the client's default settings for web pages can't open the same page in every shortcut without an address", async () => {
  startStore().setSettings({ application: { default_webview_settings: [{ settings: { url: 'https://dorva.example/' } }] } })
  open({})
  await act(async () => {})
  expect(screen.getByTestId('webView.noUrl')).toBeTruthy()
})

test("on Android 12, the app asks for the customer's position before it opens a page that needs it", async () => {
  globalThis.devDevice = { platform: { os: 'android', version: 31 } }
  startStore()
  open({ url: 'https://dorva.example/', requireGeolocationPermission: true })
  expect(screen.queryByTestId('webView.screen')).toBeNull()
  await act(async () => {})
  expect(dev.permissions.requested).toContain('android.permission.ACCESS_FINE_LOCATION')
  expect(screen.getByTestId('webView.screen')).toBeTruthy()
})

test.each([
  ["without the app's header, a page begins below the clock and ends above the system's buttons", true, 24, 48],
  ["below the app's header, a page fills the rest of the screen", false, undefined, undefined],
])('%s', async (_, hideAppNavbar, paddingTop, paddingBottom) => {
  globalThis.devDevice = { platform: { os: 'android' } }
  startStore()
  open({ url: 'https://dorva.example/', hideAppNavbar })
  await act(async () => {})
  expect(screen.getByTestId('webView.screen').props.children.props.style).toEqual({ flex: 1, paddingTop, paddingBottom })
})
