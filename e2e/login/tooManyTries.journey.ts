import { expect, german, samplePassword, test } from './loginTest'

const email = 'ida@dorva.example'
const typed = { email, emailRepeat: email, firstName: 'Ida', lastName: 'Kern', password: 'kaffee-mit-milch', city: 'Linz' }
const limit = { status: 429, body: { detail: 'Request was throttled. Expected available in 30 seconds.' }, times: 1 }
const waitMessage = 'Bitte versuche es in 30 Sekunden noch einmal.'

test('after too many attempts to sign in or register, a message says how long to wait', async ({ app, page, login }) => {
  const refuseOnce = (match: string) => app.control('POST', 'rules', { match, ...limit })
  const submit = page.getByTestId('button.submit').filter({ visible: true })
  await app.open()
  await login.openEmailLogin()
  await login.fill({ email: 'mila@dorva.example', password: samplePassword })
  await refuseOnce('POST users/token')
  await login.field('login').click()
  await login.answerAlert(waitMessage)
  await login.expectFilled({ email: 'mila@dorva.example', password: samplePassword })
  await page.getByRole('link', { name: german.emailLoginScreen.forgotPasswordText }).click()
  await refuseOnce('POST clients/*')
  await page.getByTestId('button.resetPassword').click()
  await login.answerAlert(waitMessage)

  await app.open()
  await page.getByTestId('auth.otpButton').click()
  await login.acceptTerms()
  await login.fill({ email })
  await refuseOnce('POST users/request-otp')
  await page.getByTestId('otp.request').click()
  await login.answerAlert(waitMessage)
  await page.getByTestId('otp.request').click()
  await refuseOnce('GET users/verify-otp')
  await login.fill({ code: '123456' })
  await login.answerAlert(waitMessage)

  await app.open()
  await page.getByTestId('auth.registerButton').click()
  await login.fill(typed)
  await refuseOnce('POST users/create')
  await submit.click()
  await login.acceptTerms()
  await login.answerAlert(waitMessage)
  await login.expectFilled(typed)
  await submit.click()
  await page.getByTestId('tosModal.acceptButton').click()
  await expect(login.app).toBeVisible()
})

test('after too many attempts to merge an older account into the current one, a message says how long to wait', async ({
  app,
  page,
  login,
}) => {
  await app.control('POST', 'rules', { match: 'POST users/merge', ...limit })
  await app.signIn('emil')
  await app.open()
  await login.fill({ customerId: '4711' })
  await page.getByTestId('button.merge').click()
  await login.answerAlert(waitMessage)
  await login.expectFilled({ customerId: '4711' })
})

test.describe('in English, with the configured login', () => {
  test.use({ locale: 'en-GB', build: {} })

  test('after too many attempts, customers can continue without typing their email address or password again', async ({
    app,
    page,
    login,
  }) => {
    const input = (name: string) => page.getByTestId(name).filter({ visible: true })
    const next = page.getByRole('button', { name: 'Next', exact: true }).filter({ visible: true })
    await app.open()
    await page.getByTestId('login_screen_0.button.main').click()
    await input('login_screen_1.input.identifier').fill('mila@dorva.example')
    await app.control('POST', 'rules', { match: 'POST users/check-identifier', ...limit })
    await next.click()
    await login.answerAlert('Please try again in 30 seconds.')
    await next.click()
    await input('login_screen_2.input.password').fill(samplePassword)
    await app.control('POST', 'rules', { match: 'POST users/token', ...limit })
    await next.click()
    await login.answerAlert('Please try again in 30 seconds.')
    await next.click()
    await expect(login.app).toBeVisible()
  })
})
