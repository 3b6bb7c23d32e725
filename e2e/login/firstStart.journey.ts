import { slides, threeCountries } from '../../dev/api/features/controls/samples'
import { linkTo } from '../account/accountTest'
import { appUrl } from '../app'
import { expect, statusesOf, test } from './loginTest'

test('only the first start asks for the country and shows the introduction slides', async ({ app, page, login }) => {
  // Paul has only accepted older terms. By accepting those of his country, he accepts the new ones.
  await app.signIn('paul')
  await app.control('PATCH', 'users/paul', { profile: { address: { country: '' } } })
  await app.control('PATCH', 'settings', { auth: { setup_screen: threeCountries }, application: { onboarding_slides: slides } })
  await app.open()
  const confirm = page.getByTestId('setup.confirm')
  await expect(confirm).toBeDisabled()
  await expect(page.getByTestId('button.header.back').filter({ visible: true })).toHaveCount(0)
  await page.getByRole('checkbox', { name: 'Schweiz' }).click()

  await app.control('POST', 'rules', { match: 'GET users/tos-status*', status: 500, times: 1 })
  await confirm.click()
  await login.answerAlert('Land')
  await expect(page.getByRole('checkbox', { name: 'Schweiz' })).toBeChecked()
  await confirm.click()
  await login.acceptTerms()

  await expect(page.getByText(slides[0]!.title.de)).toBeVisible()
  await page.getByTestId('button.skip').click()
  await expect(login.app).toBeVisible()
  expect(await statusesOf(app, 'PATCH /users/profile/')).toEqual([200])
  // The client's questions for Switzerland replace those that the app has loaded without a country.
  const questions = (await app.requests()).filter(({ path }) => path.includes('custom-fields'))
  expect(questions.at(-1)?.headers).toMatchObject({ 'vrelmont-country-code': 'CH' })
  await page.reload()
  await expect(login.app).toBeVisible()
  await expect(page.getByTestId('screen.setup')).toHaveCount(0)
})

test('the introduction stays on the same slide if the window gets wider', async ({ app, page }) => {
  await app.signIn('mila')
  await app.control('PATCH', 'settings', { application: { onboarding_slides: slides } })
  await app.open()
  await page.getByTestId('button.next').click()
  await expect(page.getByTestId('button.prev')).toBeVisible()
  await page.setViewportSize({ width: 600, height: 812 })
  // The introduction only gets wider a moment after the window.
  await page.waitForTimeout(500)
  await expect(page.getByText(slides[1]!.title.de)).toBeInViewport({ ratio: 1 })
})

test('the sign-in buttons appear together, so that none moves under the finger', async ({ app, page }) => {
  await page.route('**/_expo/**/FacebookButton-*.js', async route => {
    await page.waitForTimeout(1000)
    await route.continue()
  })
  await app.open()
  await expect(page.getByTestId('auth.registerButton')).toBeVisible()
  expect(await page.getByTestId('button.facebookLogin').isVisible()).toBe(true)
})

test('the login opens even if the code of one sign-in button never loads', async ({ app, page }) => {
  await page.route('**/_expo/**/FacebookButton-*.js', () => {})
  await app.open()
  await expect(page.getByTestId('auth.registerButton')).toBeVisible()
})

test('during maintenance, the app only shows a notice, until the customer returns after it', async ({ app, page, login }) => {
  await app.signIn('mila')
  await app.control('PATCH', 'settings', { application: { maintenance_mode: { enabled: true } } })
  await app.open()
  await expect(page.getByTestId('screen.maintenance')).toBeVisible()
  await expect(page.getByRole('button').filter({ visible: true })).toHaveCount(0)
  await app.leaveAndReturn()
  await expect(page.getByTestId('screen.maintenance')).toBeVisible()
  await app.control('PATCH', 'settings', { application: { maintenance_mode: { enabled: false } } })
  await app.leaveAndReturn()
  await expect(login.app).toBeVisible()
  await expect(page.getByTestId('screen.maintenance')).toBeHidden()
})

test('if the app is too old, its notice loads the current version', async ({ app, page, login }) => {
  await app.signIn('mila')
  await app.control('PATCH', 'settings', { application: { required_version: { enabled: true, android: 99_999 } } })
  await app.open()
  await expect(page.getByTestId('screen.appOutOfDate')).toBeVisible()
  await app.control('PATCH', 'settings', { application: { required_version: null } })
  await page.getByTestId('notice.button').click()
  await expect(login.app).toBeVisible()
})

test.describe('with a login link', () => {
  test('a login link only signs customers in after they have accepted the terms', async ({ app, page, login }) => {
    await app.open(linkTo({ token: 'magic-mila' }))
    await page.getByTestId('tosModal.rejectButton').click()
    await page.getByTestId('magicLink.terms').click()
    await login.acceptTerms()
    await expect(login.app).toBeVisible()
    expect(await page.evaluate(() => JSON.stringify([location.href, history.state, { ...localStorage }]))).not.toContain('magic')
  })

  test("customers who cancel a login by link don't see the introduction again", async ({ app, page }) => {
    await app.control('PATCH', 'settings', { application: { onboarding_slides: slides } })
    await app.open(linkTo({ token: 'magic-mila' }))
    await page.getByTestId('button.skip').click()
    await page.getByTestId('tosModal.rejectButton').click()
    await page.getByTestId('magicLink.cancel').click()
    await expect(page.getByTestId('auth.loginButton')).toBeVisible()
  })

  test.describe('in English', () => {
    test.use({ locale: 'en-GB' })

    test("a login link also works if the app restarts in the country's language first", async ({ app, page, login }) => {
      const austria = { enabled: true, allowed_country_codes: ['AT'], countries_config: { AT: { locales: ['de'] } } }
      await app.control('PATCH', 'settings', { auth: { setup_screen: austria } })
      await app.open(linkTo({ token: 'magic-mila', tosAccepted: true }))
      await login.answerAlert('mila@dorva.example')
      await expect(login.app).toBeVisible()
      await expect(page).toHaveURL(`${appUrl}/`)
    })
  })

  test('a login link signs the customer in even if the response is lost', async ({ app, login }) => {
    await app.loseResponse('POST', /magic-link/)
    await app.open(linkTo({ token: 'magic-mila', tosAccepted: true }))
    await login.answerAlert('mila@dorva.example')
    await expect(login.app).toBeVisible()
  })

  test("customers who follow somebody else's login link see whose account it is, and can log out", async ({
    app,
    page,
    login,
  }) => {
    await app.open(linkTo({ token: 'magic-jonas', tosAccepted: true }))
    const alert = page.getByRole('alertdialog')
    await expect(alert).toContainText('jonas@dorva.example')
    await alert.getByRole('button', { name: 'Abmelden' }).click()
    await expect(login.app).toBeHidden()
    await expect(page.getByTestId('auth.loginButton')).toBeVisible()
  })

  test('an expired login link that contains an email address leads to the form that sends a code by email', async ({
    app,
    login,
  }) => {
    await app.open(linkTo({ token: 'magic-over', email: 'nora@dorva.example', tosAccepted: true }))
    await expect(login.field('email')).toHaveValue('nora@dorva.example')
  })

  test('an expired login link without an email address or phone number shows an error', async ({ app, page, login }) => {
    await app.open(linkTo({ token: 'magic-over', tosAccepted: true }))
    await login.answerAlert('Anmeldung')
    await expect(page.getByTestId('screen.magicLink')).toHaveCount(0)
  })
})

test.describe('with an anonymous account', () => {
  test.use({ build: { auth: { device_login: { enabled: true } } } })

  test('customers who use the app without registering have to accept the terms only once', async ({ app, page, login }) => {
    // New accounts haven't accepted this version of the terms yet, so the app has to send the consent.
    await app.control('PATCH', 'settings', { auth: { current_tos_version: 9 } })
    await app.control('POST', 'rules', { match: 'POST users/*', status: 503, times: 1 })
    await app.open()
    const accept = page.getByTestId('consent.accept')
    await accept.click()
    await page.getByTestId('modalError.button').click()
    await accept.click()
    await expect(login.app).toBeVisible()
    await page.reload()
    await expect(login.app).toBeVisible()
    await expect(accept).toHaveCount(0)
  })
})
