import { dev } from '@app/device/dev'
import { NavigationContext } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { setLocale } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { openedWith } from 'tarvik.auth/test/showScreen'
import { startStore } from 'tarvik.auth/test/startStore'
import ClientPageScreen from './ClientPageScreen'

// The phone's PDF viewer can't be loaded in tests.
jest.mock('brivola.web-view/app/PdfPage', () => ({}))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)

test("an open page follows the app's language and the customer's profile", async () => {
  const store = startStore()
  const signIn = (nickname: string) => store.signIn({ custom_fields: [{ key: 'nickname', value: nickname }] })
  store.dispatch(setLocale('de'))
  signIn('Mila')
  const navigation: any = { isFocused: () => true, addListener: () => () => {}, setOptions() {} }
  const url = 'https://dorva.example/{{languageCode}}/?name={{customUserField.nickname}}'
  const shortcut = { id: 'page', canonicalName: 'page', title: 'Page', settings: { url } }
  render(
    <Provider store={getStore()}>
      <NavigationContext value={navigation}>
        <ClientPageScreen navigation={navigation} route={openedWith({ shortcut }).route} />
      </NavigationContext>
    </Provider>,
  )
  await act(async () => store.dispatch(setLocale('en')))
  expect(dev.webView.props?.source).toEqual({ uri: 'https://dorva.example/en/?name=Mila' })
  await act(async () => signIn('Emma'))
  expect(dev.webView.props?.source).toEqual({ uri: 'https://dorva.example/en/?name=Emma' })
})
