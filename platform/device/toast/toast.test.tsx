import { ToastHost, type ToastOptions, toast } from '@app/device/toast'
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

const types = { plain: ({ text }: { text: string }) => <Text>{text}</Text> }
const hidden: string[] = []

function options(id: string, more?: Partial<ToastOptions>): ToastOptions {
  return { id, type: 'plain', props: { text: `text of ${id}` }, onHide: () => hidden.push(id), ...more }
}

/** Waits until the code that shows toasts has loaded. It is loaded with the first toast. */
const codeHasArrived = () => act(async () => {})

beforeEach(() => {
  jest.useFakeTimers()
  hidden.length = 0
})

test('a toast that is requested before `ToastHost` is mounted appears afterwards', async () => {
  toast.show(options('early', { visibilityTime: 1000 }))
  render(<ToastHost types={types} />)
  await codeHasArrived()
  expect(screen.getByText('text of early')).toBeTruthy()
  act(() => jest.advanceTimersByTime(1100))
  act(() => toast.hide())
  expect(hidden).toEqual(['early'])
})

test('a toast that is hidden or replaced by another calls `onHide` once', async () => {
  render(<ToastHost types={types} />)
  act(() => toast.show(options('first', { autoHide: false })))
  await codeHasArrived()
  act(() => toast.show(options('second', { autoHide: false })))
  expect(hidden).toEqual(['first'])
  act(() => {
    toast.hide()
    toast.hide()
  })
  act(() => {
    toast.show(options('third'))
    toast.hide()
  })
  expect(hidden).toEqual(['first', 'second', 'third'])
})

test('a closed toast is removed, so that screen readers no longer find it, and the next one appears', async () => {
  render(<ToastHost types={types} />)
  act(() => toast.show(options('first', { visibilityTime: 1000 })))
  await codeHasArrived()
  act(() => jest.advanceTimersByTime(1100))
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.queryByText('text of first')).toBeNull()
  act(() => toast.show(options('second')))
  expect(screen.getByText('text of second')).toBeTruthy()
})
