import { dev } from '@app/device/dev'
import * as permissions from '@app/device/permissions'
import { act, renderHook } from '@testing-library/react-native'
import { useCameraPermission } from './useCameraPermission'

test.each([
  ['in browsers, the scanner still works after a permission that was only valid once', true, 'granted'],
  ['on phones, the scanner explains that the customer has withdrawn the permission', false, 'refused'],
])('%s', async (_, browser, expected) => {
  globalThis.devDevice = { platform: { os: 'android', browser } }
  const { result } = renderHook(() => useCameraPermission())
  await act(async () => {})
  expect(result.current).toBe('granted')
  dev.permissions.set(permissions.PERMISSIONS.ANDROID.CAMERA!, 'denied')
  await act(async () => dev.appState.set('background'))
  await act(async () => dev.appState.set('active'))
  expect(result.current).toBe(expected)
})

test("if an iPhone's restrictions forbid the camera, the scanner explains that it has no access", async () => {
  globalThis.devDevice = { platform: { os: 'ios' } }
  dev.permissions.set(permissions.PERMISSIONS.IOS.CAMERA!, 'unavailable')
  const { result } = renderHook(() => useCameraPermission())
  await act(async () => {})
  expect(result.current).toBe('refused')
})

test('if the customer allows the camera after visiting another browser tab, the scanner opens', async () => {
  globalThis.devDevice = { platform: { os: 'android', browser: true } }
  let allow = () => {}
  jest.spyOn(permissions, 'request').mockReturnValueOnce(new Promise(resolve => (allow = () => resolve('granted'))))
  const { result } = renderHook(() => useCameraPermission())
  await act(async () => dev.appState.set('background'))
  await act(async () => dev.appState.set('active'))
  await act(async () => allow())
  expect(result.current).toBe('granted')
})
