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

test.each<[string, string[], string[], Record<string, string>]>([
  ["customers aren't asked for anything if the app needs no permission", [], [], {}],
  ["customers aren't asked again for a permission that they have blocked", ['tracking'], [], { tracking: 'blocked' }],
  ['customers are asked for a permission that the app needs', ['location'], ['location'], { location: 'granted' }],
  [
    "customers aren't asked again for a permission that they have granted",
    ['camera', 'location'],
    ['location'],
    { camera: 'granted', location: 'granted' },
  ],
  [
    'customers can be asked for several permissions at once',
    ['location', 'tracking', 'calendar'],
    ['location', 'calendar'],
    { location: 'granted', tracking: 'blocked', calendar: 'granted' },
  ],
])('%s', async (_, permissions, questions, answers) => {
  expect(await requestPermissions(...permissions)).toEqual(answers)
  expect(dev.permissions.requested).toEqual(questions)
})

test('checkPermissions returns the status of each permission, or undefined after a failure', async () => {
  expect(await checkPermissions('camera')).toBe('granted')
  expect(await checkPermissions('camera', 'location')).toEqual({ camera: 'granted', location: 'denied' })
  jest.spyOn(console, 'log').mockImplementation()
  jest.spyOn(service, 'check').mockRejectedValueOnce(new Error('no service'))
  expect(await checkPermissions('camera')).toBeUndefined()
})

test("the app opens the device's settings only if the customer agrees", () => {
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
