import { dev } from '@app/device/dev'
import * as service from '@app/device/permissions'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { checkPermissions, openDeviceSettings, requestPermissions } from './permissions'
import { brivola } from './texts'

beforeEach(() => {
  dev.reset()
  dev.permissions.set('camera', 'granted')
  dev.permissions.set('tracking', 'blocked')
})

test.each<[string[], string[], Record<string, string>]>([
  [[], [], {}],
  [['tracking'], [], { tracking: 'blocked' }],
  [['location'], ['location'], { location: 'granted' }],
  [['camera', 'location'], ['location'], { camera: 'granted', location: 'granted' }],
  [
    ['location', 'tracking', 'calendar'],
    ['location', 'calendar'],
    { location: 'granted', tracking: 'blocked', calendar: 'granted' },
  ],
])('requesting the permissions %p asks the customer only for %p', async (permissions, questions, answers) => {
  expect(await requestPermissions(...permissions)).toEqual(answers)
  expect(dev.permissions.requested).toEqual(questions)
})

test('checkPermissions returns the status of one permission, a record for several, and undefined after a failure', async () => {
  expect(await checkPermissions('camera')).toBe('granted')
  expect(await checkPermissions('camera', 'location')).toEqual({ camera: 'granted', location: 'denied' })
  jest.spyOn(console, 'log').mockImplementation()
  jest.spyOn(service, 'check').mockRejectedValueOnce(new Error('no service'))
  expect(await checkPermissions('camera')).toBeUndefined()
})

test('the app opens the device’s settings only if the customer agrees', () => {
  I18n.translations = getTranslationsFromExtensions({ permissions: { brivola } })
  openDeviceSettings()
  expect(dev.alert.shown).toMatchObject({ title: 'Missing Permissions' })
  dev.alert.press('Cancel')
  openDeviceSettings('Location', 'Please allow it')
  expect(dev.alert.shown).toMatchObject({ title: 'Location', message: 'Please allow it' })
  expect(dev.permissions.settingsOpened).toBe(0)
  dev.alert.press('Go to Settings')
  expect(dev.permissions.settingsOpened).toBe(1)
})
