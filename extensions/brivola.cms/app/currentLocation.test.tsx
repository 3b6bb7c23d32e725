import { dev } from '@app/device/dev'
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { combineReducers, legacy_createStore } from 'redux'
import { stateOf } from 'tarvik.auth/test/stateOf'
import { useCurrentLocation } from './currentLocation'
import { getLocationPermissionStatus, reducer } from './state'

const permission = 'android.permission.ACCESS_FINE_LOCATION'

function start() {
  const store = legacy_createStore(combineReducers({ 'brivola.cms': reducer }))
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
  const { result } = renderHook(() => useCurrentLocation(), { wrapper })
  return {
    check: () => act(() => result.current.checkPermissionStatus()),
    position: () => result.current.currentLocation,
    decision: () => getLocationPermissionStatus(stateOf(store.getState())),
  }
}

beforeEach(() => {
  dev.reset()
  globalThis.devDevice = { platform: { os: 'android' } }
})

test('after two refusals to share the position, the app asks one last time, in its own dialog', async () => {
  const screen = start()
  dev.permissions.set(permission, 'blocked')
  await screen.check()
  expect([screen.decision().permission, dev.alert.shown]).toEqual(['denied', null])
  await screen.check()
  expect(dev.alert.shown).not.toBeNull()
  dev.alert.press(dev.alert.shown!.buttons[1]!.text)
  await screen.check()
  expect(dev.alert.shown).toBeNull()

  dev.permissions.set(permission, 'granted')
  await screen.check()
  expect(screen.position()?.coords.latitude).toBeDefined()
  expect(screen.decision()).toEqual({ permission: 'approved', secondPrompt: false })
})

test("the position is no longer used if the customer comes back from the phone's settings, where they have forbidden it", async () => {
  const screen = start()
  dev.permissions.set(permission, 'granted')
  await screen.check()
  await act(async () => dev.appState.set('background'))
  dev.permissions.set(permission, 'blocked')
  await act(async () => dev.appState.set('active'))
  expect(screen.position()).toBeUndefined()
})
