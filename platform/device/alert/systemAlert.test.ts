import { dev } from '@app/device/dev'
import { Alert } from 'react-native'
import { showAlert, showLostAlert } from './index.native'
import { alertQueue } from './queue'

const system = jest.spyOn(Alert, 'alert').mockImplementation(() => {})
const shown = () => system.mock.calls.map(([title]) => title)
/** Presses the button of an alert. `index` counts all alerts that the system has shown. */
const press = (index: number) => system.mock.calls[index][2]![0].onPress!()

beforeEach(() => {
  dev.reset()
  alertQueue.clear()
  system.mockClear()
  jest.useFakeTimers()
})

test('an alert that is due in the background waits until the customer returns', () => {
  dev.appState.set('background')
  showAlert('Redeemed')
  expect(shown()).toEqual([])
  dev.appState.set('active')
  expect(shown()).toEqual(['Redeemed'])
})

test("an alert that Android closes together with the window isn't answered, and doesn't appear in the next one", () => {
  const cancel = jest.fn()
  showAlert('Redeem?', undefined, [{ text: 'Cancel', style: 'cancel', onPress: cancel }])
  dev.appState.set('background')
  system.mock.calls[0][3]!.onDismiss!()
  dev.appState.set('active')
  expect(shown()).toEqual(['Redeem?'])
  expect(cancel).not.toHaveBeenCalled()
})

test("an alert that the phone has lost is shown again when the customer touches the app, and doesn't block later ones", () => {
  showAlert('Redeemed')
  showAlert('Log out?')
  showLostAlert()
  expect(shown()).toEqual(['Redeemed'])
  jest.advanceTimersByTime(1000)
  showLostAlert()
  expect(shown()).toEqual(['Redeemed', 'Redeemed'])
  press(0)
  expect(shown()).toHaveLength(2)
  press(1)
  expect(shown()).toEqual(['Redeemed', 'Redeemed', 'Log out?'])
})
