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
  ['blocks builds that are exempted only on the other platform', { enabled: true, blacklist: { ios: [41] } }, true],
  ['ignores exemptions that are a string instead of a number', { enabled: true, blacklist: { android: ['41'] } }, true],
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
  ['visitors have to update if the client requires it only of them', { android: 42, condition: 'logged_out' }, true],
  [
    "everybody has to update if the client requires it under a condition that the app doesn't know",
    { android: 42, condition: 'sometimes' },
    true,
  ],
])('%s', (_, version, expected) => {
  store.setSettings({ application: { required_version: { enabled: true, ...version } } })
  expect(shouldShowAppOutOfDateScreen(store.getState())).toBe(expected)
})
