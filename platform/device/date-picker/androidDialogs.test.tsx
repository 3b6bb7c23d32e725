/*
 * Tests the Android dialogs against a mock of the native module, which shows nothing and only
 * records the options passed to `open`. The tests answer a dialog by calling the functions in
 * those options.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { act, render, screen } from '@testing-library/react-native'
import { DatePicker } from './index.native'
import type { DatePickerProps } from './types'

jest.mock('@react-native-community/datetimepicker', () => ({ DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn() } }))

const open = jest.mocked(DateTimePickerAndroid.open)
const labels = { locale: 'en', confirmText: 'OK', cancelText: 'Cancel' }
const today = new Date(2026, 2, 29, 12)
const picker = (props: Partial<DatePickerProps>) => (
  <DatePicker open date={today} {...labels} onConfirm={() => undefined} onCancel={() => undefined} {...props} />
)
/**
 * Answers the dialog that was opened last. `act` also runs the effect that may open the next one,
 * so a second call answers the time dialog.
 */
const choose = (date: Date) => act(() => open.mock.lastCall![0].onValueChange!({ nativeEvent: {} } as never, date))

beforeEach(() => {
  open.mockClear()
  globalThis.devDevice = { platform: { os: 'android' } }
})

test("if the form renders again, the date dialog isn't opened again, and the form's newest function gets the date", () => {
  const [first, newest] = [jest.fn(), jest.fn()]
  render(picker({ onConfirm: first }))
  // The date is equal but a new object, so an effect that depended on it would open the dialog
  // again.
  screen.rerender(picker({ onConfirm: newest, date: new Date(today) }))
  expect(open).toHaveBeenCalledTimes(1)
  // Calls the function that was passed during the first rendering, since `open` hasn't been called
  // again.
  choose(new Date(1950, 4, 17))
  expect(newest).toHaveBeenCalledWith(new Date(1950, 4, 17))
  expect(first).not.toHaveBeenCalled()
})

test('the dialog has a button that removes the date, but only if there is a date', () => {
  const onClear = jest.fn()
  render(picker({ onClear, clearText: 'Remove' }))
  expect(open.mock.lastCall![0].neutralButton).toEqual({ label: 'Remove' })
  act(() => open.mock.lastCall![0].onNeutralButtonPress!())
  expect(onClear).toHaveBeenCalledTimes(1)
  // Rendering again wouldn't call `open`, so the picker has to be mounted anew.
  screen.unmount()
  render(picker({ onClear }))
  expect(open.mock.lastCall![0].neutralButton).toBeUndefined()
})

test('the dialog for the time opens after the one for the day, and starts with the chosen day', () => {
  const onConfirm = jest.fn()
  render(picker({ mode: 'datetime', onConfirm }))
  const day = new Date(2026, 4, 1, 12)
  choose(day)
  expect(onConfirm).not.toHaveBeenCalled()
  expect(open.mock.calls.map(([{ mode, value }]) => [mode, value])).toEqual([
    ['date', today],
    ['time', day],
  ])
  choose(new Date(2026, 4, 1, 18, 30))
  expect(onConfirm).toHaveBeenCalledWith(new Date(2026, 4, 1, 18, 30))
})
