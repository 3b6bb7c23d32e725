import { showAlert } from '@app/device/alert'
import { dev } from '@app/device/dev'

beforeEach(() => dev.reset())

test('alerts are shown one at a time, in order, also those asked for by a button', () => {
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
