import { showAlert } from '@app/device/alert'
import { dev } from '@app/device/dev'
import { alertQueue } from './queue'

beforeEach(() => dev.reset())

test("alerts are shown one at a time in the order of the calls, even if an alert's button opens another one", () => {
  showAlert('First', undefined, [{ text: 'More', onPress: () => showAlert('Third') }])
  showAlert('Second', 'Message', [])
  expect(dev.alert.shown?.title).toBe('First')
  dev.alert.press('More')
  expect(dev.alert.shown).toMatchObject({ title: 'Second', message: 'Message', buttons: [{ text: 'OK' }] })
  dev.alert.press('OK')
  expect(dev.alert.shown?.title).toBe('Third')
  dev.alert.press('OK')
  expect(dev.alert.shown).toBeNull()
})

test('closing an alert without pressing a button has the same effect as its cancel button', () => {
  const cancel = jest.fn()
  showAlert('Sure?', undefined, [{ text: 'No', style: 'cancel', onPress: cancel }, { text: 'Yes' }], { cancelable: true })
  alertQueue.close(alertQueue.current()!.id)
  expect(cancel).toHaveBeenCalledTimes(1)
  expect(dev.alert.shown).toBeNull()
})
