import { dev } from '@app/device/dev'
import { act, renderHook } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { combineReducers, legacy_createStore } from 'redux'
import { stateOf } from 'tarvik.auth/test/stateOf'
import { useCurrentLocation } from './currentLocation'
import { getLocationPermissionStatus, reducer } from './state'
import { brivola } from './texts'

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
  I18n.translations = getTranslationsFromExtensions({ cms: { brivola } })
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
  dev.alert.press('Enable')
  expect(dev.permissions.settingsOpened).toBe(1)
  await screen.check()
  expect(dev.alert.shown).toBeNull()

  dev.permissions.set(permission, 'granted')
  await screen.check()
  expect(screen.position()?.coords.latitude).toBeDefined()
  expect(screen.decision()).toEqual({ permission: 'approved', secondPrompt: false })
})

test('customers who have allowed the position only once are asked again the next time', async () => {
  const screen = start()
  await screen.check()
  dev.permissions.set(permission, 'denied')
  await screen.check()
  expect(dev.permissions.requested).toEqual([permission, permission])
})

test("customers who have allowed the position aren't asked for it, even if it isn't found several times", async () => {
  const screen = start()
  dev.permissions.set(permission, 'granted')
  dev.position.fail = true
  for (let time = 0; time < 3; time++) await screen.check()
  expect([screen.position(), dev.alert.shown]).toEqual([undefined, null])
})

test('customers who have moved find a list sorted by their new position when they return to it', async () => {
  const screen = start()
  const comeBackTo = async (latitude: number) => {
    await act(async () => dev.appState.set('background'))
    dev.position.set({ latitude, longitude: 16.3738 })
    await act(async () => dev.appState.set('active'))
    return screen.position()?.coords.latitude
  }
  dev.permissions.set(permission, 'granted')
  // A screen that doesn't need the position never reads it.
  expect(await comeBackTo(48.2)).toBeUndefined()
  await screen.check()
  // After a few steps, the list stays as it is, so that customers needn't scroll down again.
  expect([await comeBackTo(48.201), await comeBackTo(48.3)]).toEqual([48.2, 48.3])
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
