import { dev } from '@app/device/dev'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { locationPermission } from 'brivola.permissions/app/permissions'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { combineReducers, createStore } from 'redux'
import { reducer } from './state/state'
import { useDevicePosition } from './useDevicePosition'

const store = createStore(combineReducers({ 'tarvik.locations': reducer }))
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>

test("the position is known as soon as customers come back from the phone's settings, where they have allowed it", async () => {
  dev.permissions.answer = 'blocked'
  const { result } = await renderHook(useDevicePosition, { wrapper })
  await act(() => result.current.checkPermissionStatus())
  expect(result.current.currentLocation).toBeNull()

  await act(async () => dev.appState.set('background'))
  dev.permissions.set(locationPermission(), 'granted')
  await act(async () => dev.appState.set('active'))
  await waitFor(() => expect(result.current.currentLocation?.coords).toEqual(dev.position.coords))
})

test("customers who have allowed the location aren't asked again if it isn't found, and they return to the list", async () => {
  dev.permissions.set(locationPermission(), 'granted')
  dev.position.fail = true
  const { result } = await renderHook(useDevicePosition, { wrapper })
  await act(() => result.current.checkPermissionStatus())
  await act(async () => dev.appState.set('background'))
  await act(async () => dev.appState.set('active'))
  expect([result.current.currentLocation, dev.alert.shown]).toEqual([null, null])
})
