import { dev } from '@app/device/dev'
import { phoneSignIn } from '@app/device/sign-in-phone'
import { registerResource } from '@app/resources'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { brivola as applicationTexts } from 'brivola.application/app/texts'
import { en as application } from 'brivola.application/app/translations/en'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { logout } from 'tarvik.auth/app/state/actions'
import { registerResources } from 'tarvik.auth/app/state/resources'
import { answerWith, serve } from '../../tarvik.auth/test/fakeServer'
import { startStore } from '../../tarvik.auth/test/startStore'
import { authenticateWithPhone } from './authenticateWithPhone'
import { createFirebasePhoneAuthUserLoginSchema, signOutMiddleware } from './login'
import { brivola } from './texts'
import { en } from './translations/en'

const store = startStore({ 'tarvik.firebase-phone-auth': { middleware: [signOutMiddleware] } })
beforeAll(() => {
  registerResources()
  registerResource(createFirebasePhoneAuthUserLoginSchema())
  I18n.translations = getTranslationsFromExtensions({
    'brivola.application': { brivola: applicationTexts },
    'tarvik.firebase-phone-auth': { brivola },
  })
  I18n.locale = 'en'
})
beforeEach(() => {
  dev.reset()
  jest.spyOn(console, 'warn').mockImplementation()
})
afterEach(() => jest.restoreAllMocks())

const number = '+436601000001'
const accepted = answerWith(200, { data: { type: 'x', id: '1', attributes: { access_token: 'of the app' } } })

test('if signing in by phone fails, the message says whether the code was wrong', async () => {
  const tries = jest.spyOn(phoneSignIn, 'signIn')
  const { authenticate, ...sent } = await authenticateWithPhone(number, { isLoginOnly: true })
  expect(sent).toEqual({ isVerified: false, error: false })

  const fetch = serve({ '/google-signin/': answerWith(503) })
  const messages = []
  for (const code of ['', '000000', '123456']) messages.push((await authenticate!(code)).errorMessage)
  const { codeVerificationErrorText: wrong, loginErrorText: failed } = en.errorMessages
  expect(messages).toEqual([wrong, wrong, failed])
  const signIns = fetch.mock.calls.filter(([url]) => url.includes('/google-signin/'))
  expect(signIns).toHaveLength(1)
  expect(JSON.parse((signIns[0] as any)[1].body).data.attributes).toMatchObject({
    firebase_token: `dev-phone:${number}`,
    login_only: true,
  })

  serve({ '/google-signin/': accepted, '/profile/': answerWith(403) })
  expect(await authenticate!('123456')).toMatchObject({ success: false, errorMessage: failed })
  await authenticate!('123456')
  expect(tries.mock.calls.map(([, code]) => code)).toEqual(['000000', '123456'])
})

test.each([
  ['customers can sign in without a code if their number is verified without an SMS', '+436601002222', true],
  ['customers can sign in with the code even if the phone reads the SMS itself', '+436601003333', false],
])('%s', async (_case, verified, needsNoCode) => {
  serve({ '/google-signin/': accepted })
  const { isVerified, authenticate } = await authenticateWithPhone(verified)
  expect(isVerified).toBe(needsNoCode)
  await authenticate!(needsNoCode ? undefined : '123456')
  expect(phoneSignIn.user()?.phoneNumber).toBe(verified)
})

test('sending a code fails if the number is invalid or the SMS service never responds', async () => {
  jest.useFakeTimers()
  expect(await authenticateWithPhone('+4366011111111')).toMatchObject({ error: true, authenticate: null })
  jest.spyOn(phoneSignIn, 'verify').mockReturnValue(new Promise(() => {}))
  const answer = authenticateWithPhone(number)
  await jest.advanceTimersByTimeAsync(180_000)
  expect(await answer).toMatchObject({ error: true, authenticate: null })
  jest.useRealTimers()
})

test('customers who have requested too many codes read that they should wait, and those with an expired code that it is invalid', async () => {
  jest.spyOn(phoneSignIn, 'verify').mockRejectedValueOnce({ code: 'too-many-requests' })
  expect(await authenticateWithPhone(number)).toMatchObject({ errorMessage: application.tooManyTries.message })
  const { authenticate } = await authenticateWithPhone(number)
  for (const code of ['code-expired', 'session-expired']) {
    jest.spyOn(phoneSignIn, 'signIn').mockRejectedValueOnce({ code })
    expect(await authenticate!('123456')).toMatchObject({ errorMessage: en.errorMessages.codeVerificationErrorText })
  }
})

test('customers who sign out are also signed out of the SMS service', async () => {
  const { verificationId } = await phoneSignIn.verify(number)
  await phoneSignIn.signIn(verificationId, '123456')
  store.dispatch(logout())
  expect(phoneSignIn.user()).toBeNull()
  expect(getAccessToken(store.getState())).toBeNull()
})
