import { Text } from '@app/kit'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render, screen } from '@testing-library/react-native'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { setNavigationInitialized } from 'brivola.navigation/app/state'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { setNetInfoStatus } from 'tarvik.vrelmont/app/state/actions'
import { startStore } from '../../test/startStore'
import { loginRequired } from './loginRequired'
import { withLoginRequired } from './withLoginRequired'

const Content = () => <Text>Content</Text>
const Stack = createStackNavigator()
const openStack = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()

const isProtectedShortcut = { shortcut: { settings: { brivolaAuth: { protected: true } } } }

test.each([
  { name: 'an ordinary screen is shown', Screen: Content, shows: true },
  { name: 'a protected menu entry opens the login', Screen: Content, params: isProtectedShortcut, opensLogin: true },
  {
    name: 'any screen opens the login if the client protects all screens',
    Screen: Content,
    allScreensProtected: true,
    opensLogin: true,
  },
  {
    name: 'a screen that needs no login is shown even if the client protects all others',
    Screen: loginRequired(Content, false),
    allScreensProtected: true,
    shows: true,
  },
  { name: 'a protected screen opens the login', Screen: loginRequired(Content), opensLogin: true },
  {
    name: 'the terms can always be opened from the login',
    Screen: Content,
    params: { ignoreLoginProtection: true },
    allScreensProtected: true,
    shows: true,
  },
])('for signed-out customers, $name', async ({ Screen, params, allScreensProtected, shows = false, opensLogin = false }) => {
  const store = startStore()
  store.setSettings({})
  store.setConfiguration({ allScreensProtected })
  const isOnline = { isConnected: true, isInternetReachable: true, isInternetAvailable: true, appStartTimedOut: false }
  store.dispatch(setNetInfoStatus(isOnline))
  openStack.mockClear()
  const Decorated = withLoginRequired(Screen)
  render(
    <Provider store={getStore()}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Home" component={Decorated} initialParams={params} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  )
  expect(openStack).not.toHaveBeenCalled()
  await act(async () => store.dispatch(setNavigationInitialized()))
  expect(Boolean(screen.queryByText('Content'))).toBe(shows)
  expect(openStack.mock.calls.map(([name, , login]) => [name, login])).toEqual(
    opensLogin ? [['tarvik.auth', 'tarvik.auth.GenericAuthScreen']] : [],
  )
  await act(async () => store.signIn({ accepted_tos_version: 0 }))
  expect(screen.getByText('Content')).toBeTruthy()
})

test('only screens with `followsFocus` get the prop `isFocused`', () => {
  startStore().signIn({ email: 'mila@dorva.example' })
  const received: Record<string, Record<string, unknown>> = {}
  const Steady = (props: object) => {
    received.steady = { ...props }
    return null
  }
  const Following = (props: object) => {
    received.following = { ...props }
    return null
  }
  const screens = [withLoginRequired(Steady), withLoginRequired(Object.assign(Following, { followsFocus: true }))]
  for (const Screen of screens) {
    render(
      <Provider store={getStore()}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Home" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>,
    )
  }
  expect(received.steady).toMatchObject({ isAuthenticated: true, user: { email: 'mila@dorva.example' } })
  expect(received.steady).not.toHaveProperty('isFocused')
  expect(received.following).toMatchObject({ isAuthenticated: true, isFocused: true })
})
