import { documentWithTabs, entry, themePicker } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'
import { expect, forCustomersOnly, openToAll, samplePassword, test, texts } from './accountTest'

test.describe('in an app that visitors may open', () => {
  test.use({ serverOptions: { document: openToAll } })

  test('customers stay signed in until they log out', async ({ app, page, account }) => {
    // The app starts five times, which may take longer than the usual time limit.
    test.slow()
    await app.open()
    await account.tab('Verlauf').click()
    await expect(account.content).toBeHidden()
    await account.typeLogin()
    await expect(account.content).toBeVisible()

    await page.reload()
    await account.tab('Verlauf').click()
    await expect(account.content).toBeVisible()
    expect(await account.storedSessions()).toHaveLength(1)

    const restarted = page.waitForEvent('load')
    await account.tab('Abmelden').click()
    await restarted
    for (const start of ['after the logout', 'after a reload']) {
      await test.step(start, async () => {
        await account.tab('Verlauf').click()
        await expect(account.login).toBeVisible()
        await expect(account.content).toBeHidden()
        expect(await account.storedSessions()).toEqual([])
      })
      await page.reload()
    }
  })

  test('customers who log out without a connection can retry', async ({ app, page, context, account }) => {
    await app.signIn('mila')
    await app.open()
    await account.tab('Verlauf').click()
    await expect(account.content).toBeVisible()
    await context.setOffline(true)
    await account.tab('Abmelden').click()
    await account.answerAlert('Keine Internetverbindung', 'Erneut versuchen')
    await expect(account.alert).toContainText('Keine Internetverbindung')
    await context.setOffline(false)
    const restarted = page.waitForEvent('load')
    await account.answerAlert('Keine Internetverbindung', 'Erneut versuchen')
    await restarted
    await account.tab('Verlauf').click()
    await expect(account.login).toBeVisible()
  })

  test('logging in or out affects all tabs of the browser', async ({ app, page, context, account }) => {
    await app.signIn('mila')
    await app.open()
    await account.tab('Verlauf').click()
    await expect(account.content).toBeVisible()
    const other = await context.newPage()
    await other.goto(page.url())

    const restarted = page.waitForEvent('load')
    await other.getByRole('tab', { name: 'Abmelden' }).click()
    await restarted
    await account.tab('Verlauf').click()
    await expect(account.login).toBeVisible()
    expect(await page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toContain('Berger')

    await account.typeLogin()
    await expect(account.content).toBeVisible()
    await expect(async () => {
      await other.getByRole('tab', { name: 'Verlauf' }).click()
      await expect(other.getByTestId('screen.themePicker')).toBeVisible({ timeout: 2000 })
    }).toPass()
  })

  test('a page that the browser continues after "back" follows a logout in another tab', async ({ app, page, account }) => {
    await app.signIn('mila')
    await app.open()
    await account.tab('Verlauf').click()
    await expect(account.content).toBeVisible()
    const restarted = page.waitForEvent('load')
    // Playwright turns this memory off. Like the page in it, this one isn't told that its session was removed.
    await page.evaluate(() => {
      localStorage.removeItem('app-20417:tarvik.auth.session')
      dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }))
    })
    await restarted
    await account.tab('Verlauf').click()
    await expect(account.login).toBeVisible()
  })
})

test.describe('in an app that requires a login', () => {
  test.use({ serverOptions: { document: forCustomersOnly } })

  test('customers can correct a wrong password', async ({ app, account }) => {
    const error = { match: 'POST users/token', status: 400, body: { code: 'SIGNUP_INVALID' }, times: 1 }
    await app.control('POST', 'rules', error)
    await app.open()
    await account.typeLogin('falscher-kaffee')
    await account.answerAlert(texts.errorMessages.signupInvalid)
    await account.field('password').fill(samplePassword)
    await account.field('login').click()
    await expect(account.content).toBeVisible()
  })

  test('if the server says that the session is invalid, the customer has to log in again', async ({ app, page, account }) => {
    await app.signIn('mila')
    await app.control('POST', 'rules', { match: 'GET users/validate-session', status: 200, body: { valid: false } })
    await app.open()
    const restarted = page.waitForEvent('load')
    await account.answerAlert(texts.validateSession.alertText)
    await restarted
    await expect(account.login).toBeVisible()
    expect(await account.storedSessions()).toEqual([])
  })

  test('if the server fails at startup, customers stay signed in', async ({ app, account }) => {
    await app.signIn('mila')
    await app.control('POST', 'rules', { match: 'GET users/*', status: 500, body: {} })
    await app.open()
    await expect(account.content).toBeVisible()
    await expect(account.alert).toBeHidden()
  })

  test("a login fails if the profile can't be loaded, and succeeds on retry", async ({ app, account }) => {
    await app.control('POST', 'rules', { match: 'GET users/profile', status: 500, body: {}, times: 1 })
    await app.open()
    await account.typeLogin()
    await account.answerAlert(texts.errorMessages.unexpectedError)
    await expect(account.content).toBeHidden()
    expect(await account.storedSessions()).toEqual([])
    await account.field('login').click()
    await expect(account.content).toBeVisible()
  })

  test("if the server doesn't respond at startup, the app shows the offline screen, and customers can try again", async ({
    app,
    page,
    account,
  }) => {
    await app.signIn('mila')
    await app.control('POST', 'rules', { match: 'GET users/*', delay: 60_000 })
    await page.clock.install()
    // All requests must be sent before the clock moves on. Otherwise they wouldn't time out.
    const lastRequest = page.waitForRequest('**/app-settings/**')
    await app.open()
    await lastRequest
    // The app doesn't count time that the device has slept, so "fastForward" would be too little.
    await page.clock.runFor(31_000)
    await expect(page.getByTestId('screen.offline')).toContainText(texts.loginScreen.offlineModeTitle)

    await app.control('DELETE', 'rules')
    await page.getByRole('button', { name: 'Erneut versuchen' }).click()
    await expect(account.content).toBeVisible()
  })
})

test.describe('with a tab for the language', () => {
  const language = entry('Sprache', 'tarvik.auth.SelectLanguageScreen')
  test.use({ serverOptions: { document: documentWithTabs([themePicker(), language]) } })

  test('customers who have just signed in stay on their screen when the app has repeated a failed request', async ({
    app,
    page,
    account,
  }) => {
    const settings = '**/app-settings/**'
    await page.route(settings, route => route.fulfill({ status: 503 }))
    await app.open()
    await account.login.click()
    await page.unroute(settings)
    const repeated = await intercept(page, 'GET', /app-settings/)
    await app.leaveAndReturn()
    await repeated.isSent()
    await account.field('email').fill('mila@dorva.example')
    await account.field('password').fill(samplePassword)
    await account.field('login').click()
    await account.tab('Sprache').click()
    const english = page.getByRole('radio', { name: 'Englisch' })
    await expect(english).toBeVisible()
    const answered = page.waitForResponse(/app-settings/)
    await repeated.pass()
    await answered
    await page.waitForTimeout(500)
    await expect(english).toBeVisible()
  })

  test("changing the language doesn't wait for a slow server", async ({ app, page, account }) => {
    await app.signIn('mila')
    await app.control('POST', 'rules', { match: 'PATCH users/profile/locale', delay: 60_000 })
    await app.open()
    await account.tab('Sprache').click()
    await page.getByRole('radio', { name: 'Englisch' }).click()
    const restarted = page.waitForEvent('load')
    await page.getByRole('button', { name: 'OK' }).click()
    await restarted
    await account.tab('Sprache').click()
    await expect(page.getByRole('radio', { name: 'German' })).toBeVisible()
  })
})
