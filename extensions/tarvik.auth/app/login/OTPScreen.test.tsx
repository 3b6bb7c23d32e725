import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { answerWith, serve } from '../../test/fakeServer'
import { showScreen } from '../../test/showScreen'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { brivola } from '../texts'
import OTPScreen from './OTPScreen'
import { paramsForSentCode } from './useOneTimeCode'

const Stack = createStackNavigator()

/** Shows the screen for a code that was sent by email. */
function showCodeScreen(params: object) {
  registerResources()
  const initialParams = { ...paramsForSentCode('mila@dorva.example'), ...params }
  return showScreen(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Code" component={OTPScreen as any} initialParams={initialParams} />
      </Stack.Navigator>
    </NavigationContainer>,
    { 'tarvik.auth': { reducer, brivola } },
  )
}

test.each([
  ['customers who sign in with a code agree to the terms that they have accepted before', false],
  ["but not to another country's terms, if they change their country before they type the code", true],
])('%s', async (_, changesCountry) => {
  const login = answerWith(200, { data: { attributes: { access_token: 'token' } } })
  const fetch = serve({ '/verify-otp/': answerWith(200, { vrelmont_auth_token: 'code' }), '/users/login/': login })
  const store = showCodeScreen({ hasAgreed: true })
  if (changesCountry) act(() => store.setSettings({ auth: { terms_file: '/terms-de.html' } }))
  await act(async () => fireEvent.changeText(screen.getByTestId('auth.input.code'), '123456'))
  expect(fetch.mock.calls.some(([url]) => url.includes('/accept-tos/'))).toBe(!changesCountry)
})
