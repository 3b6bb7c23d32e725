import { getBuildConfig } from '@app/settings'
import { renderHook } from '@testing-library/react-native'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { createElement, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { registerAuthModalScreens, registerAuthNavigator } from 'tarvik.auth/app/stacks'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { useLogoutButton } from './LogoutComponent'

const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store: getStore(), children })

function showButton(is_device_user: boolean, enabled: boolean) {
  loadTexts()
  getBuildConfig().auth = { login_flow: { enabled: false }, device_login: { enabled } }
  startStore().signIn({ is_device_user })
  return renderHook(() => useLogoutButton(), { wrapper }).result.current
}

test.each([
  ['registered customers can sign out', false, 'button.logout'],
  ['customers who have not registered can sign in', true, 'button.login'],
])('in the account, %s', (_, is_device_user, testID) => {
  expect(showButton(is_device_user, true).testID).toBe(testID)
})

test('if an update turns anonymous accounts off, customers who still have one can sign in with the classic login', () => {
  const button = showButton(true, false)
  registerAuthModalScreens()
  registerAuthNavigator()
  const open = jest.spyOn(NavigationStacks, 'openStack').mockReturnValue(undefined)
  button.onPress()
  expect(open).toHaveBeenCalledWith('tarvik.auth', expect.anything(), 'tarvik.auth.LoginScreen')
})
