import { dev } from '@app/device/dev'
import { loadFailed, requestFailure } from '@app/resources'
import { act, renderHook } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { asSecret } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import { createElement, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { startStore } from '../../test/startStore'
import { authService } from './authService'
import { useOneTimeCode } from './useOneTimeCode'

const mockLogIn = jest.fn(async () => 'leaving')
jest.mock('./loginRequests', () => ({ loginWithCode: () => mockLogIn }))

type Answer = Awaited<ReturnType<typeof authService.verifyOTP>>
const answers = new Map<string, (answer: Answer) => void>()
const verify = jest
  .spyOn(authService, 'verifyOTP')
  .mockImplementation((_email, code) => new Promise(resolve => void answers.set(code, resolve)))
const answer = (code: string, result: Answer) => act(async () => answers.get(code)!(result))

function start() {
  dev.reset()
  // Returns each text's key, so that tests don't depend on the wording.
  jest.spyOn(I18n, 't').mockImplementation(String)
  startStore()
  jest.spyOn(console, 'warn').mockImplementation()
  jest.clearAllMocks()
  const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store: getStore(), children })
  const params = { preFilledEmail: asSecret('nora@dorva.example'), verifyOnly: true }
  const { result } = renderHook(() => useOneTimeCode(params), { wrapper })
  return { otp: result, type: (text: string) => act(() => result.current.changeCode(text)) }
}

test('sends the code after its sixth digit, and only once', () => {
  const { otp, type } = start()
  type('12345')
  expect([otp.current.code, verify.mock.calls]).toEqual(['12345', []])
  type('123456')
  type('123456')
  act(() => void otp.current.submit())
  expect([otp.current.code, verify.mock.calls]).toEqual(['123456', [['nora@dorva.example', '123456']]])
})

test('the response to a code is ignored if the customer has typed another code', async () => {
  const { type } = start()
  type('111111')
  type('123456')
  await answer('111111', { success: false })
  expect(dev.alert.shown).toBeNull()
  await answer('123456', { success: true, token: 'token' })
  expect(mockLogIn).toHaveBeenCalledTimes(1)
})

test('a correct code is sent only once, even if the customer types another code in between', async () => {
  const { type } = start()
  type('123456')
  type('111111')
  await answer('123456', { success: true, token: 'token' })
  await answer('111111', { success: false })
  expect(mockLogIn).not.toHaveBeenCalled()
  type('123456')
  await act(async () => undefined)
  expect([mockLogIn, verify].map(called => jest.mocked(called).mock.calls.length)).toEqual([1, 2])
})

test("if a code is correct but the profile can't be loaded, a retry doesn't check the code again", async () => {
  mockLogIn.mockRejectedValueOnce(loadFailed('profile', '', { status: 403, response: {} }))
  const { otp, type } = start()
  type('123456')
  await answer('123456', { success: true, token: 'token' })
  expect(dev.alert.shown).not.toBeNull()
  await act(async () => otp.current.submit())
  expect([mockLogIn, verify].map(called => jest.mocked(called).mock.calls.length)).toEqual([2, 1])
})

test('the response to a code is ignored if the customer corrects the email address', async () => {
  const { otp, type } = start()
  type('123456')
  act(() => otp.current.editEmail())
  await answer('123456', { success: false })
  expect([dev.alert.shown, otp.current.code, otp.current.isBusy]).toEqual([null, '', false])
})

test.each([
  ['is wrong', { success: false }, 'verificationErrorMessage'],
  ["can't be checked without a connection", { success: false, error: requestFailure('network') }, 'networkErrorMessage'],
])('an alert explains that a code %s', async (_, result, message) => {
  const { type } = start()
  type('123456')
  await answer('123456', result)
  expect(dev.alert.shown?.message).toContain(message)
})

test('a response without a token counts as a wrong code, which can be tried again', async () => {
  const { otp, type } = start()
  type('123456')
  await answer('123456', { success: true })
  expect(dev.alert.shown).not.toBeNull()
  expect(mockLogIn).not.toHaveBeenCalled()
  act(() => void otp.current.submit())
  expect(verify).toHaveBeenCalledTimes(2)
})

test.each([
  ['if nobody can register, customers read that their address has no account', false, 'accountNotFound'],
  ['otherwise, they read that their data is wrong', true, 'invalidCredentials'],
])('%s', async (_, signupEnabled, message) => {
  const { type } = start()
  startStore().setConfiguration({ signupEnabled })
  mockLogIn.mockRejectedValueOnce(loadFailed('login', '', { status: 400, response: { code: 'INVALID_CREDENTIALS' } }))
  type('123456')
  await answer('123456', { success: true, token: 'token' })
  expect(dev.alert.shown?.message).toContain(message)
})
