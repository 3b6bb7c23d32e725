import { getBuildConfig } from './buildConfig'

jest.mock('@client/client.json', () => ({ build: { auth: { device_login: { enabled: true } } } }))
jest.mock('./addresses', () => ({ api: '', outside: '' }))

test('clients who turn on accounts for devices keep the configured login', () => {
  expect(getBuildConfig().auth).toEqual({ login_flow: { enabled: true }, device_login: { enabled: true } })
})

test('in browsers, which can delete what the app has stored, customers get no account for their device', () => {
  jest.doMock('@app/device/platform', () => ({ platform: { browser: true } }))
  jest.isolateModules(() => {
    const inBrowsers: typeof import('./buildConfig') = require('./buildConfig')
    expect(inBrowsers.getBuildConfig().auth.device_login).toEqual({ enabled: false })
  })
})
