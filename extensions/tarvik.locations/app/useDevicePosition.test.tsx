import { dev } from '@app/device/dev'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { locationPermission } from 'brivola.permissions/app/permissions'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { combineReducers, createStore, type Store } from 'redux'
import { reducer } from './state/state'
import { useDevicePosition } from './useDevicePosition'

let store: Store
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
beforeEach(() => {
  dev.reset()
  store = createStore(combineReducers({ 'tarvik.locations': reducer }))
})

test("customers can allow and forbid the location in the phone's settings, which counts as soon as they come back", async () => {
  dev.permissions.answer = 'blocked'
  const { result } = await renderHook(useDevicePosition, { wrapper })
  await act(() => result.current.checkPermissionStatus())
  expect(result.current.currentLocation).toBeNull()

  await act(async () => dev.appState.set('background'))
  dev.permissions.set(locationPermission(), 'granted')
  await act(async () => dev.appState.set('active'))
  await waitFor(() => expect(result.current.currentLocation?.coords).toEqual(dev.position.coords))

  await act(async () => dev.appState.set('background'))
  dev.permissions.set(locationPermission(), 'blocked')
  await act(async () => dev.appState.set('active'))
  expect(result.current.currentLocation).toBeNull()
})

test.each([
  ["it isn't found several times", { fail: true }],
  ['location services are off', { servicesOn: false }],
])('customers who have allowed the location are never asked for it, even if %s', async (_, state) => {
  dev.permissions.set(locationPermission(), 'granted')
  Object.assign(dev.position, state)
  const { result } = await renderHook(useDevicePosition, { wrapper })
  await act(() => result.current.checkPermissionStatus())
  await act(async () => dev.appState.set('background'))
  await act(async () => dev.appState.set('active'))
  await act(() => result.current.checkPermissionStatus())
  expect([result.current.currentLocation, dev.alert.shown]).toEqual([null, null])
})

test("after a second refusal, the app's own dialog asks for the location once", async () => {
  dev.permissions.answer = 'blocked'
  const { result } = await renderHook(useDevicePosition, { wrapper })
  const dialogs = []
  for (let time = 0; time < 3; time++) {
    await act(() => result.current.checkPermissionStatus())
    dialogs.push(Boolean(dev.alert.shown))
    if (dev.alert.shown) await act(async () => dev.alert.press(dev.alert.shown!.buttons[0]!.text))
  }
  expect(dialogs).toEqual([false, true, false])
})
