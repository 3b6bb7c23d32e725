import { startStore } from '../../test/startStore'
import { shouldShowAppOutOfDateScreen, shouldShowMaintenanceScreen } from './modalScreens'

const store = startStore()

beforeEach(() => {
  globalThis.devDevice = { platform: { os: 'android' }, deviceInfo: { buildNumber: '41' } }
})

test.each([
  ['stops everybody', { enabled: true }, true],
  ['is over', { enabled: false }, false],
  ['spares this build', { enabled: true, blacklist: { android: [40, 41] } }, false],
  ['spares the build of the other platform', { enabled: true, blacklist: { ios: [41] } }, true],
  ['names the build as text', { enabled: true, blacklist: { android: ['41'] } }, true],
])('maintenance %s', (_, maintenance_mode, expected) => {
  store.setSettings({ application: { maintenance_mode } })
  expect(shouldShowMaintenanceScreen(store.getState())).toBe(expected)
})

test.each([
  ['newer', { android: 42 }, true],
  ['the same', { android: 41 }, false],
  ['newer, written as text', { android: '42' }, false],
  ['newer, for signed-in customers', { android: 42, condition: 'logged_in' }, false],
  ['newer, for signed-out customers', { android: 42, condition: 'logged_out' }, true],
  ['newer, under an unknown condition', { android: 42, condition: 'sometimes' }, true],
])('the demanded build is %s', (_, version, expected) => {
  store.setSettings({ application: { required_version: { enabled: true, ...version } } })
  expect(shouldShowAppOutOfDateScreen(store.getState())).toBe(expected)
})
