import { getBuildConfig } from '@app/settings'
import { renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { createElement, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { useLogoutButton } from './LogoutComponent'

const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store: getStore(), children })

test.each([
  ['registered customers can sign out', false, true, 'button.logout'],
  ['customers who have not registered can sign in', true, true, 'button.login'],
  ['customers who have not registered can still sign out if an update has a classic login', true, false, 'button.logout'],
])('in the account, %s', (_, is_device_user, enabled, testID) => {
  loadTexts()
  getBuildConfig().auth = { login_flow: { enabled: false }, device_login: { enabled } }
  startStore().signIn({ is_device_user })
  expect(renderHook(() => useLogoutButton(), { wrapper }).result.current.testID).toBe(testID)
})
