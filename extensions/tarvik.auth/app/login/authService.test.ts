import { answerWith, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { authService } from './authService'

beforeEach(() => {
  startStore().setConfiguration({ customExtensionSettings: '{}' })
  for (const method of ['log', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation()
})

const noNetwork = async () => Promise.reject(new TypeError('Failed to fetch'))
const known = { is_email: true, is_phone_number: false, has_password: true, phone_number: '' }

test.each([
  [
    'recognises an email address that has an account',
    answerWith(200, known),
    { isRegistered: true, isEmail: true, hasPassword: true, error: false },
  ],
  [
    'recognises an email address without an account',
    answerWith(404, known),
    { isRegistered: false, isEmail: true, error: false, isFraud: false },
  ],
  ['reports that an email address is invalid', answerWith(400, {}), { error: true, statusCode: 'INVALID_IDENTIFIER' }],
  [
    'reports the error code with which the server rejects an email address',
    answerWith(400, { status_code: 'BAD_EMAIL_ADDRESS' }),
    { error: true, statusCode: 'BAD_EMAIL_ADDRESS' },
  ],
  [
    "reports an unexpected error if the server can't check the email address",
    answerWith(500, {}),
    { error: true, statusCode: 'UNEXPECTED_ERROR' },
  ],
  ['reports an unexpected error if there is no network', noNetwork, { error: true, statusCode: 'UNEXPECTED_ERROR' }],
])('the login %s', async (_, answer, expected) => {
  serve({ '/check-identifier/': answer })
  expect(await authService.checkIdentifier('mila@dorva.example')).toMatchObject(expected)
})

test.each([
  ['succeeds if the server returns a token', answerWith(200, { token: 't' }), { success: true, token: 't' }],
  ['fails if the server returns no token', answerWith(200, {}), { success: false, code: 'INVALID_CREDENTIALS' }],
  ['fails if the server rejects the fields', answerWith(400, { code: 'X' }), { success: false, code: 'INVALID_CREDENTIALS' }],
  ['reports an unexpected error if the server fails', answerWith(503, 'busy'), { success: false, code: 'UNEXPECTED_ERROR' }],
  [
    'reports an unexpected error if a firewall blocks the customer',
    answerWith(403, '<html></html>'),
    { success: false, code: 'UNEXPECTED_ERROR' },
  ],
  ['reports an unexpected error if there is no network', noNetwork, { success: false, code: 'UNEXPECTED_ERROR' }],
])('a login by birthday %s', async (_, answer, expected) => {
  serve({ '/users/login/': answer })
  expect(await authService.loginWithUserField({ birthday: '1990-05-17' })).toMatchObject(expected)
})

test.each([
  [
    'customers have to accept the terms if the server says so',
    answerWith(200, { code: 'TOS_REQUIRED', tos_file: 'a' }),
    { success: true, data: { required: true, tos_file: 'a' } },
  ],
  [
    "customers needn't accept the terms if the server doesn't ask for it",
    answerWith(200, {}),
    { success: true, data: { required: false } },
  ],
  [
    'if the server rejects the request for the terms, its error code is kept',
    answerWith(403, { code: 'TOS_REQUIRED' }),
    { success: false, data: { code: 'TOS_REQUIRED' } },
  ],
  [
    'without a network, the request for the terms fails',
    noNetwork,
    { success: false, error: { payload: { reason: 'network' } } },
  ],
])('%s', async (_, answer, expected) => {
  serve({ '/tos-status/?country_code=AT': answer })
  expect(await authService.getTosStatus('AT')).toMatchObject(expected)
})

test("a login that the server refuses with a message for the customer reports the error, not the app's own reason", async () => {
  const message = 'Your account is blocked. Call us.'
  const refuse = answerWith(400, { code: 'BLOCKED', message })
  serve({ '/check-identifier/': refuse, '/verify-otp/': refuse, '/users/login/': refuse })
  expect(await authService.checkIdentifier('mila@dorva.example')).toMatchObject({ error: true, failure: { message } })
  expect(await authService.verifyOTP('mila@dorva.example', '123456')).toMatchObject({ success: false, error: { message } })
  expect(await authService.loginWithUserField({ birthday: '1990-05-17' })).toMatchObject({ success: false, failure: { message } })
})

test('when a login code is checked, the email address is encoded in the request, and the code is never logged', async () => {
  const fetch = serve({ '/verify-otp/': noNetwork })
  expect(await authService.verifyOTP('mila+1&b=2@dorva.example', '123456')).toMatchObject({
    success: false,
    error: { payload: { reason: 'network' } },
  })
  expect(new URL(fetch.mock.lastCall![0]).searchParams.get('email')).toBe('mila+1&b=2@dorva.example')
  for (const method of ['log', 'warn', 'error'] as const)
    expect(JSON.stringify(jest.mocked(console[method]).mock.calls)).not.toContain('123456')
})

test('the country of the device is requested only once per app start', async () => {
  const fetch = serve({ '/geolocate-ip/': answerWith(200, { country: 'AT' }) })
  const store = startStore()
  store.setSettings({ auth: { setup_screen: { enabled: true, guess_country: true } } })
  expect(await Promise.all([authService.guessCountry(), authService.guessCountry()])).toEqual(['AT', 'AT'])
  store.setSettings({ auth: {} })
  expect(await authService.guessCountry()).toBe('AT')
  expect(fetch).toHaveBeenCalledTimes(1)
})
