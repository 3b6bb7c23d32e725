import { Button, defaultVariables, setVariables } from '@app/kit'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ToastQueue } from 'brivola.application/app/ToastQueue'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { useToastMessage } from './useToastMessage'

const metrics = { frame: { x: 0, y: 0, width: 375, height: 812 }, insets: { top: 44, left: 0, right: 0, bottom: 34 } }

function Page() {
  const { showErrorToast, showSuccessToast } = useToastMessage()
  return (
    <Button
      onPress={() => {
        showErrorToast({ title: 'No connection', message: 'Please try again' })
        showSuccessToast({ title: 'Saved', visibilityTime: 2000 })
      }}
    >
      Show
    </Button>
  )
}

test('messages are shown one after the other, each for its own duration', async () => {
  jest.useFakeTimers()
  setVariables({ ...defaultVariables, text: { fontSize: 15, color: '#1A1A1A' } })
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Page />
      <ToastQueue.Provider />
    </SafeAreaProvider>,
  )
  const after = (ms: number) => act(() => jest.advanceTimersByTime(ms))
  const shown = () => ['No connection', 'Please try again', 'Saved'].filter(text => screen.queryByText(text))
  fireEvent.press(screen.getByText('Show'))
  await act(async () => {}) // The code for toasts is loaded when the first one is shown.
  after(4900)
  expect(shown()).toEqual(['No connection', 'Please try again'])
  after(1500)
  expect(shown()).toEqual(['Saved'])
})
