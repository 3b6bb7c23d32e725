import { cardLogin } from '../../dev/api/features/controls/cardLogin'
import { de } from '../../extensions/tarvik.firebase-phone-auth/app/translations/de'
import { en } from '../../extensions/tarvik.firebase-phone-auth/app/translations/en'
import { linkTo } from '../account/accountTest'
import { intercept } from '../loyalty/loyaltyTest'
import { germanOf } from '../texts'
import { expect, statusesOf, test } from './loginTest'

const languages = [
  { language: 'German', locale: 'de-AT', texts: germanOf('tarvik.firebase-phone-auth', de), loginError: 'Anmeldung' },
  { language: 'English', locale: 'en-GB', texts: en, loginError: 'Login' },
]

const smsLogin = 'POST /api/v2/users/google-signin/'

for (const { language, locale, texts, loginError } of languages) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('customers can sign in with a code by SMS, and retry after a wrong code or an error', async ({ app, page, login }) => {
      await app.open()
      await page.getByRole('button', { name: texts.registerWithFirebasePhoneAuthText }).click()
      await login.acceptTerms()
      const number = page.getByTestId('input.phonenumber')
      const next = page.getByTestId('firebase-phone-auth.nextButton')
      await expect(number).toBeFocused()
      await number.fill('0660-1')
      await expect(next).toBeDisabled()
      await number.fill('0660 1')
      await number.fill('06601')
      await number.fill('066012')
      await next.click()
      await login.answerAlert(texts.errorMessages.phoneNumberNotValidText)
      await number.fill('0660 1000001')
      await expect(number).toHaveValue('0660 1000001')
      await next.click()

      const code = page.getByTestId('input.otp')
      await code.fill('000000')
      await login.answerAlert(texts.errorMessages.codeVerificationErrorText)
      await expect(code).toHaveValue('000000')

      await app.control('POST', 'rules', { match: smsLogin, status: 400, body: { code: 'INVALID_CREDENTIALS' }, times: 1 })
      await code.fill('123456')
      await login.answerAlert(loginError)
      await expect(code).toBeEditable()
      await login.expectNoTraceOf('6601000001')
      await login.expectNoTraceOf('123456')

      await code.fill('')
      await code.fill('123456')
      await expect(login.app).toBeVisible()
      expect(await statusesOf(app, smsLogin)).toEqual([400, 200])
    })
  })
}

test('if the phone number is verified automatically, the customer is signed in without entering a code', async ({
  app,
  page,
  login,
}) => {
  await app.open()
  await page.getByTestId('auth.phoneButton').click()
  await login.acceptTerms()
  await page.getByTestId('button.callingCode').click()
  await page.getByTestId('countryList.search').fill('Deut')
  await page.getByTestId('country.DE').click()
  await expect(page.getByTestId('button.callingCode')).toContainText('+49')
  await page.getByTestId('input.phonenumber').fill('01512 3452222')
  await page.getByTestId('firebase-phone-auth.nextButton').click()
  await expect(page.getByTestId('input.otp')).toHaveCount(0)
  await expect(page.getByTestId('screen.phone-auth')).toHaveCount(0)
  expect(await statusesOf(app, smsLogin)).toEqual([200])
})

for (const [design, settings] of [
  ['the classic login', {}],
  ["the client's custom login", cardLogin],
] as const) {
  test(`with ${design}, customers who have corrected a mistyped phone number stay signed in`, async ({ app, page, login }) => {
    await app.control('PATCH', 'settings', settings)
    await app.open()
    await page.getByRole('button', { name: 'Mit SMS anmelden' }).click()
    await login.acceptTerms()
    const enter = async (number: string) => {
      await page.getByTestId('input.phonenumber').fill(number)
      await page.getByTestId('firebase-phone-auth.nextButton').click()
      await page.getByTestId('input.otp').fill('123456')
    }
    const first = await intercept(page, 'POST', /google-signin|users\/login/)
    await enter('06601000001')
    await first.isSent()
    await page.getByTestId('firebase-phone-auth.editNumber').click()
    await enter('06601000000')
    await expect(login.app).toBeVisible()
    const late = page.waitForResponse(/customer-relationships\/client/)
    await first.pass()
    await late
    await page.waitForTimeout(500)
    expect(await page.evaluate(() => localStorage.getItem('app-20417:tarvik.auth.session'))).toContain('tok-mila')
  })

  test(`with ${design}, a late response for a mistyped phone number doesn't close the field for the new code`, async ({
    app,
    page,
    login,
  }) => {
    await app.control('PATCH', 'settings', settings)
    await app.open()
    const code = page.getByTestId('input.otp')
    const begin = () => page.getByRole('button', { name: 'Mit SMS anmelden' }).click()
    const enter = async (number: string) => {
      await page.getByTestId('input.phonenumber').fill(number)
      await page.getByTestId('firebase-phone-auth.nextButton').click()
      await expect(code).toBeVisible()
    }
    await begin()
    await login.acceptTerms()
    const first = await intercept(page, 'POST', /google-signin|users\/login/)
    await enter('06601000001')
    await code.fill('123456')
    await first.isSent()
    await page.getByTestId('firebase-phone-auth.editNumber').click()
    await expect(code).toHaveCount(0)
    await enter('06601000000')
    const late = page.waitForResponse(/customer-relationships\/client/)
    await first.pass()
    await late
    await page.waitForTimeout(500)
    await expect(code).toBeVisible()

    // The app has ignored the late response. This must not block the next login.
    await page.goBack()
    await expect(code).toHaveCount(0)
    await page.goBack()
    await begin()
    // The box for the terms is still ticked. `acceptTerms` would untick it.
    await page.getByTestId('tosModal.acceptButton').click()
    await enter('06601000000')
    await code.fill('123456')
    await expect(login.app).toBeVisible()
    expect(await page.evaluate(() => localStorage.getItem('app-20417:tarvik.auth.session'))).toContain('tok-mila')
  })
}

test('an expired login link that contains a phone number leads to the login by phone', async ({ app, page, login }) => {
  await app.open(linkTo({ token: 'magic-over', phone: '+43 660 1000001', tosAccepted: true }))
  await expect(page.getByTestId('input.phonenumber')).toHaveValue('+43 660 1000001')
  await page.getByTestId('firebase-phone-auth.nextButton').click()
  await app.control('POST', 'rules', { match: smsLogin, status: 400, body: { code: 'INVALID_CREDENTIALS' }, times: 1 })
  await page.getByTestId('input.otp').fill('123456')
  await login.answerAlert(de.errorMessages.loginErrorText)
  await page.getByTestId('input.otp').fill('')
  await page.getByTestId('input.otp').fill('123456')
  await expect(login.app).toBeVisible()
})
