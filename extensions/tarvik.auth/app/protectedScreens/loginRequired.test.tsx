import { lazyScreen } from '@app/framework'
import { Text } from '@app/kit'
import { act, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from '../../test/startStore'
import { loginRequired } from './loginRequired'

const Points = () => <Text>120 points</Text>

test('protected screens are hidden from signed-out customers, and other screens are always shown', async () => {
  const store = startStore()
  const Protected = loginRequired(lazyScreen(async () => ({ default: Points })))
  const Open = loginRequired(Points, false, true)
  expect([Protected.loginRequired, Open.loginRequired, Open.offlineModeCapable]).toEqual([true, false, true])

  const view = render(<Protected />, { wrapper: ({ children }) => <Provider store={getStore()}>{children}</Provider> })
  await act(async () => {})
  expect(screen.queryByText('120 points')).toBeNull()
  await act(async () => store.signIn({}))
  expect(screen.getByText('120 points')).toBeTruthy()

  act(() => void store.dispatch({ type: 'tarvik.auth.LOGOUT' }))
  expect(screen.queryByText('120 points')).toBeNull()
  view.rerender(<Open />)
  expect(screen.getByText('120 points')).toBeTruthy()
})

test('a screen that works offline still does if it needs a signed-in customer', () => {
  const Screen = lazyScreen(async () => ({ default: Points }), { offlineModeCapable: true })
  expect(loginRequired(Screen).offlineModeCapable).toBe(true)
})
