import { brightness } from '@app/device/brightness'
import { dev } from '@app/device/dev'
import { useIsFocused } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react-native'
import { restartApp } from 'brivola.application/app/restart/restartApp'
import { BrightnessToggleModes, useAutoBrightness } from './useAutoBrightness'

const focus = jest.mocked(useIsFocused)
jest.mock('@react-navigation/native', () => ({ useIsFocused: jest.fn() }))

const pause = (ms = 0) => act(() => new Promise<void>(resolve => setTimeout(resolve, ms)))

beforeEach(() => {
  dev.reset()
  dev.brightness.value = 0.3
  focus.mockReturnValue(true)
})

test('the display is bright while the component is focused, and returns to its former brightness afterwards', async () => {
  const { rerender, unmount } = renderHook(() => useAutoBrightness({ autoBrightnessEnabled: true }))
  await pause()
  expect(dev.brightness.value).toBe(0.9)
  focus.mockReturnValue(false)
  rerender({})
  await pause()
  expect(dev.brightness.value).toBe(0.3)
  focus.mockReturnValue(true)
  rerender({})
  await pause()
  expect(dev.brightness.value).toBe(0.9)
  unmount()
  await pause()
  expect(dev.brightness.value).toBe(0.3)
})

test("the display's brightness doesn't change if auto-brightness is off", async () => {
  const set = jest.spyOn(brightness, 'set')
  focus.mockReturnValue(false)
  renderHook(() => useAutoBrightness({ autoBrightnessEnabled: true })).unmount()
  focus.mockReturnValue(true)
  const { result } = renderHook(() => useAutoBrightness({ autoBrightnessEnabled: false }))
  act(() => result.current.toggleBrightness())
  await pause()
  expect(set).not.toHaveBeenCalled()
})

test("restoring the display's brightness cancels an increase that has just begun", async () => {
  let answer = (_: number) => {}
  jest.spyOn(brightness, 'get').mockReturnValueOnce(new Promise(resolve => (answer = resolve)))
  const { result } = renderHook(() => useAutoBrightness({ autoBrightnessEnabled: true }))
  act(() => result.current.toggleBrightness(BrightnessToggleModes.Reset))
  answer(0.3)
  await pause()
  expect(dev.brightness.value).toBe(0.3)
})

test("a push message that opens another screen leaves the iPhone's display as it was before", async () => {
  globalThis.devDevice.platform = { os: 'ios' }
  const { rerender } = renderHook(() => useAutoBrightness({ autoBrightnessEnabled: true }))
  await pause()
  dev.appState.set('inactive')
  focus.mockReturnValue(false)
  rerender({})
  dev.appState.set('active')
  await pause()
  expect(dev.brightness.value).toBe(0.3)
})

test("a voucher that appears after the customer has left the app only makes an iPhone's display bright when they return", async () => {
  globalThis.devDevice.platform = { os: 'ios' }
  dev.appState.set('background')
  const { unmount } = renderHook(() => useAutoBrightness({ autoBrightnessEnabled: true }))
  await pause()
  expect(dev.brightness.value).toBe(0.3)
  dev.appState.set('active')
  await pause()
  expect(dev.brightness.value).toBe(0.9)
  unmount()
  await pause()
  expect(dev.brightness.value).toBe(0.3)
})

test("opening a second card before the first one closes doesn't leave an iPhone's display bright", async () => {
  globalThis.devDevice.platform = { os: 'ios' }
  const open = () => renderHook(() => useAutoBrightness({ autoBrightnessEnabled: true }))
  const first = open()
  await pause()
  const second = open()
  first.unmount()
  await pause()
  expect(dev.brightness.value).toBe(0.9)
  second.unmount()
  await pause()
  expect(dev.brightness.value).toBe(0.3)
})

test("changing from one tab with a card to another doesn't leave an iPhone's display bright", async () => {
  globalThis.devDevice.platform = { os: 'ios' }
  // While the brightness changes, iPhones may still report the old one.
  const set = jest.spyOn(brightness, 'set').mockImplementation(async value => {
    await pause(1)
    dev.brightness.value = value
  })
  const open = () => renderHook(() => useAutoBrightness({ autoBrightnessEnabled: true }))
  const first = open()
  await pause(20)
  first.unmount()
  const second = open()
  await pause(20)
  expect(dev.brightness.value).toBe(0.9)
  second.unmount()
  await pause(20)
  expect(dev.brightness.value).toBe(0.3)
  set.mockRestore()
})

test("restarting the app doesn't leave an iPhone's display bright", async () => {
  globalThis.devDevice.platform = { os: 'ios' }
  const { unmount } = renderHook(() => useAutoBrightness({ autoBrightnessEnabled: true }))
  await pause()
  await restartApp()
  expect([dev.restart.count, dev.brightness.value]).toEqual([1, 0.3])
  unmount()
})

test('on Android, closing a bright screen lets the system control the brightness again', async () => {
  globalThis.devDevice.platform = { os: 'android' }
  jest.spyOn(brightness, 'get').mockRejectedValue(new Error('screen_auto_brightness_adj'))
  const { unmount } = renderHook(() => useAutoBrightness({ autoBrightnessEnabled: true }))
  await pause()
  expect(dev.brightness.value).toBe(0.9)
  unmount()
  await pause()
  expect(dev.brightness.value).toBe(-1)
})
