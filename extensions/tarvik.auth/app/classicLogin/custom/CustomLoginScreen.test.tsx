import { View } from '@app/kit'
import SystemPicker from '@react-native-community/datetimepicker'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { answerWith, serve } from '../../../test/fakeServer'
import { openedWith, showScreen } from '../../../test/showScreen'
import { reducer } from '../../state/reducer'
import { registerResources } from '../../state/resources'
import { brivola } from '../../texts'
import CustomLoginScreen from './CustomLoginScreen'

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))

const window = { frame: { x: 0, y: 0, width: 375, height: 812 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } }

test('customers in Hungary see their birthday in the format of their country, but the server gets it in the usual one', async () => {
  registerResources()
  const fetch = serve({ '/users/customer-login/': answerWith(400, { code: 'CARD_BLOCKED' }) })
  const store = showScreen(<View />, { 'tarvik.auth': { reducer, brivola } })
  store.setConfiguration({ defaultCountryCode: 'HU' })
  const components = [
    { type: 'date-picker', 'state-key': 'login', value: 'birthday', testID: 'birthday' },
    { type: 'button', text: 'Sign in', action: 'login', require_tos: false, testID: 'submit' },
  ]
  store.setSettings({ auth: { custom_authentication_screen: { render_intro: false, components } } })
  screen.rerender(
    <SafeAreaProvider initialMetrics={window}>
      <CustomLoginScreen {...openedWith({ canGoBack: false })} />
    </SafeAreaProvider>,
  )

  fireEvent.press(screen.getByTestId('birthday'))
  fireEvent(screen.UNSAFE_getByType(SystemPicker), 'valueChange', {}, new Date(1990, 4, 17, 12))
  fireEvent.press(screen.getByTestId('datePicker.confirm'))
  expect(screen.getByTestId('birthday')).toHaveAccessibilityValue({ text: '1990.05.17.' })

  await act(async () => fireEvent.press(screen.getByTestId('submit')))
  const [, request] = fetch.mock.calls.find(([url]) => url.includes('/users/customer-login/'))!
  expect(JSON.parse((request as { body?: string }).body!)).toMatchObject({ birthday: '17.05.1990' })
})
