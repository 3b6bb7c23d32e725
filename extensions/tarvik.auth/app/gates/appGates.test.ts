import { startStore } from '../../test/startStore'
import { shouldShowAppOutOfDateScreen, shouldShowMaintenanceScreen } from './modalScreens'

const store = startStore()

beforeEach(() => {
  globalThis.devDevice = { platform: { os: 'android' }, deviceInfo: { buildNumber: '41' } }
})

test.each([
  ['blocks everybody', { enabled: true }, true],
  ['blocks nobody when switched off', { enabled: false }, false],
  ["doesn't block builds on the `blacklist`", { enabled: true, blacklist: { android: [40, 41] } }, false],
  ['ignores the `blacklist` of the other platform', { enabled: true, blacklist: { ios: [41] } }, true],
  ['ignores build numbers written as text', { enabled: true, blacklist: { android: ['41'] } }, true],
])('maintenance mode %s', (_, maintenance_mode, expected) => {
  store.setSettings({ application: { maintenance_mode } })
  expect(shouldShowMaintenanceScreen(store.getState())).toBe(expected)
})

test.each([
  ['blocks older builds', { android: 42 }, true],
  ['accepts the required build', { android: 41 }, false],
  ['ignores a number written as text', { android: '42' }, false],
  ['can apply to signed-in customers only', { android: 42, condition: 'logged_in' }, false],
  ['can apply to signed-out customers only', { android: 42, condition: 'logged_out' }, true],
  ['applies to everybody under an unknown condition', { android: 42, condition: 'sometimes' }, true],
])('the setting `required_version` %s', (_, version, expected) => {
  store.setSettings({ application: { required_version: { enabled: true, ...version } } })
  expect(shouldShowAppOutOfDateScreen(store.getState())).toBe(expected)
})
