import { startStore } from '../../test/startStore'
import { shouldShowAppOutOfDateScreen, shouldShowMaintenanceScreen } from './modalScreens'

const store = startStore()

beforeEach(() => {
  globalThis.devDevice = { platform: { os: 'android' }, deviceInfo: { buildNumber: '41' } }
})

test.each([
  ['blocks everybody', { enabled: true }, true],
  ['blocks nobody when switched off', { enabled: false }, false],
  ["doesn't block builds that the client has exempted", { enabled: true, blacklist: { android: [40, 41] } }, false],
  ['ignores exemptions for iOS on Android', { enabled: true, blacklist: { ios: [41] } }, true],
  ['ignores exempted build numbers that are strings', { enabled: true, blacklist: { android: ['41'] } }, true],
])('maintenance mode %s', (_, maintenance_mode, expected) => {
  store.setSettings({ application: { maintenance_mode } })
  expect(shouldShowMaintenanceScreen(store.getState())).toBe(expected)
})

test.each([
  ['customers with an older build have to update', { android: 42 }, true],
  ["customers with the required build needn't update", { android: 41 }, false],
  ['nobody has to update if the required build is a string instead of a number', { android: '42' }, false],
  [
    "visitors needn't update if the client requires it only of signed-in customers",
    { android: 42, condition: 'logged_in' },
    false,
  ],
  ['visitors have to install an update that is required only for visitors', { android: 42, condition: 'logged_out' }, true],
  ['a required update with an unknown condition applies to everybody', { android: 42, condition: 'sometimes' }, true],
])('%s', (_, version, expected) => {
  store.setSettings({ application: { required_version: { enabled: true, ...version } } })
  expect(shouldShowAppOutOfDateScreen(store.getState())).toBe(expected)
})
