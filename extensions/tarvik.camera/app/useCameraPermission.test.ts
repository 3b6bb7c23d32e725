import { dev } from '@app/device/dev'
import { PERMISSIONS } from '@app/device/permissions'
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
  dev.permissions.set(PERMISSIONS.ANDROID.CAMERA!, 'denied')
  await act(async () => dev.appState.set('background'))
  await act(async () => dev.appState.set('active'))
  expect(result.current).toBe(expected)
})
