import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AlertDialog } from './AlertDialog'

test('a slow second tap on the button that opened a question does not answer it', () => {
  jest.useFakeTimers()
  const onClose = jest.fn()
  const buttons = [{ text: 'No', style: 'cancel' as const }, { text: 'Yes' }]
  render(<AlertDialog alert={{ id: 1, title: 'Delete?', buttons }} onClose={onClose} />)
  const tapAfter = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms))
    fireEvent.press(screen.getByText('Yes'))
  }
  tapAfter(500)
  expect(onClose).not.toHaveBeenCalled()
  tapAfter(200)
  expect(onClose).toHaveBeenCalledWith(buttons[1])
})
