import { ToastHost, type ToastOptions, toast } from '@app/device/toast'
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

const types = { plain: ({ text }: { text: string }) => <Text>{text}</Text> }
const hidden: string[] = []

function options(id: string, more?: Partial<ToastOptions>): ToastOptions {
  return { id, type: 'plain', props: { text: `text of ${id}` }, onHide: () => hidden.push(id), ...more }
}

/** The code that shows toasts is loaded with the first one. */
const codeHasArrived = () => act(async () => {})

beforeEach(() => {
  jest.useFakeTimers()
  hidden.length = 0
})

test('a toast shown before its host is mounted appears with the host, and its end is reported once', async () => {
  toast.show(options('early', { visibilityTime: 1000 }))
  render(<ToastHost types={types} />)
  await codeHasArrived()
  expect(screen.getByText('text of early')).toBeTruthy()
  act(() => jest.advanceTimersByTime(1100))
  act(() => toast.hide())
  expect(hidden).toEqual(['early'])
})

test('hidden and replaced toasts report their end once', async () => {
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
