import { getBuildConfig } from './buildConfig'

jest.mock('@client/client.json', () => ({ build: { auth: { device_login: { enabled: true } } } }))
jest.mock('./addresses', () => ({ api: '', outside: '' }))

test('clients who turn on accounts for devices keep the configured login', () => {
  expect(getBuildConfig().auth).toEqual({ login_flow: { enabled: true }, device_login: { enabled: true } })
})
