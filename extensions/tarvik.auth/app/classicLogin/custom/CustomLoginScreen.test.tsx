import { View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import SystemPicker from '@react-native-community/datetimepicker'
import { act, fireEvent, screen } from '@testing-library/react-native'
import * as navigate from 'brivola.navigation/app/routing/navigate'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { answerWith, serve } from '../../../test/fakeServer'
import { openedWith, showScreen } from '../../../test/showScreen'
import { reducer } from '../../state/reducer'
import { registerResources } from '../../state/resources'
import type { Consent } from '../../terms/consent'
import { brivola } from '../../texts'
import CustomLoginScreen from './CustomLoginScreen'

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))

const window = { frame: { x: 0, y: 0, width: 375, height: 812 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } }

/** Shows a login with these components. Requests to sign in are answered with `code`. */
function showLogin(country: string, code: string, components: object[]) {
  registerResources()
  const fetch = serve({ '/users/customer-login/': answerWith(400, { code }) })
  const store = showScreen(<View />, { 'tarvik.auth': { reducer, brivola } })
  store.setConfiguration({ defaultCountryCode: country })
  store.setSettings({ auth: { custom_authentication_screen: { render_intro: false, components } } })
  screen.rerender(
    <SafeAreaProvider initialMetrics={window}>
      <CustomLoginScreen {...openedWith({ canGoBack: false })} />
    </SafeAreaProvider>,
  )
  return { fetch, store }
}

test('customers in Hungary see their birthday in the format of their country, but the server gets it in the usual one', async () => {
  const { fetch } = showLogin('HU', 'CARD_BLOCKED', [
    { type: 'date-picker', 'state-key': 'login', value: 'birthday', testID: 'birthday' },
    { type: 'button', text: 'Sign in', action: 'login', require_tos: false, testID: 'submit' },
  ])
  fireEvent.press(screen.getByTestId('birthday'))
  fireEvent(screen.UNSAFE_getByType(SystemPicker), 'valueChange', {}, new Date(1990, 4, 17, 12))
  fireEvent.press(screen.getByTestId('datePicker.confirm'))
  expect(screen.getByTestId('birthday')).toHaveAccessibilityValue({ text: '1990.05.17.' })

  await act(async () => fireEvent.press(screen.getByTestId('submit')))
  const [, request] = fetch.mock.calls.find(([url]) => url.includes('/users/customer-login/'))!
  expect(JSON.parse((request as { body?: string }).body!)).toMatchObject({ birthday: '17.05.1990' })
})

test('customers who have accepted the terms to sign in can register without accepting them again, unless they change their country', async () => {
  const open = jest.spyOn(navigate, 'navigateTo').mockImplementation()
  const { store } = showLogin('AT', 'USER_DOES_NOT_EXIST', [
    { type: 'button', text: 'Sign in', action: 'login', testID: 'submit' },
    { type: 'button', text: 'Register', action: 'login-finish', testID: 'register' },
  ])
  const hasAgreed = () => {
    fireEvent.press(screen.getByTestId('register'))
    return (open.mock.lastCall![1] as Consent).hasAgreed
  }
  expect(hasAgreed()).toBeFalsy()
  fireEvent.press(screen.getByTestId('submit'))
  fireEvent.press(screen.getByTestId('tosModal.checkbox'))
  await act(async () => fireEvent.press(screen.getByTestId('tosModal.acceptButton')))
  expect(hasAgreed()).toBe(true)
  const auth = getVrelSettings(store.getState(), 'auth')
  act(() => store.setSettings({ auth: { ...auth, terms_file: '/terms-de.html' } }))
  expect(hasAgreed()).toBe(false)
})
