import type { Page } from '../app'
import { expect, german, test } from './accountScreens'

test.beforeEach(async ({ app }) => {
  await app.signIn('mila')
  await app.open()
})

test('customers can subscribe to the newsletter in their account, and unsubscribe', async ({ app, page }) => {
  const { newsletter } = german
  await expect(page.getByTestId('account.birthday')).toContainText('17.05.1990')
  await expect(page.getByTestId('account.country')).toContainText('Österreich')
  const button = page.getByTestId('button.newsletter')
  await button.click()
  await expect(button).toHaveText(newsletter.buttonTextEnable)

  await app.control('POST', 'rules', { match: 'PATCH users/profile', status: 500, body: {}, times: 1 })
  await button.click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click()
  await expect(button).toHaveText(newsletter.buttonTextEnable)

  await button.dblclick()
  await expect(button).toHaveText(newsletter.buttonTextDisable)
  await page.reload()
  await expect(button).toHaveText(newsletter.buttonTextDisable)
})

test('if customers unsubscribe from the newsletter elsewhere, their account in the app shows it', async ({ app, page }) => {
  const button = page.getByTestId('button.newsletter')
  await expect(button).toHaveText(german.newsletter.buttonTextDisable)
  await app.control('PATCH', 'users/mila', { profile: { notificationpreferences: { is_email_enabled: false } } })
  await app.leaveAndReturn()
  await expect(button).toHaveText(german.newsletter.buttonTextEnable)
})

test('in the account, a short answer to a long question stays on one line', async ({ page, account }) => {
  const question = 'Welche Größe sollen wir vormerken, wenn du bei deiner Bestellung nichts dazusagst?'
  await page.route(/custom-fields/, async route => {
    const response = await route.fetch()
    await route.fulfill({ response, body: (await response.text()).replaceAll('Deine liebste Größe', question) })
  })
  await page.reload()
  await account.tab('Daten').click()
  const row = page.getByTestId('account.custom.size').filter({ visible: true, hasText: question })
  await expect.poll(async () => (await row.getByText('Groß').boundingBox())?.height).toBeLessThan(30)
})

test('customers who log out stay logged out after a reload', async ({ page, account }) => {
  await page.getByTestId('button.logout').click()
  await account.alert.getByRole('button', { name: german.accountScreen.logoutAlertCancel }).click()
  await expect(page.getByTestId('account.email')).toBeVisible()

  await page.getByTestId('button.logout').click()
  await account.alert.getByRole('button', { name: german.accountScreen.logoutAlertAccept }).click()
  await expect(account.login).toBeVisible()
  await page.reload()
  await expect(account.login).toBeVisible()
})

test('customers can delete their account, and retry if this fails', async ({ app, page, account }) => {
  const ask = () => page.getByTestId('button.cancelAccount').click()
  await ask()
  await page.getByTestId('button.keepAccount').click()

  await app.control('POST', 'rules', { match: 'DELETE users/delete', status: 500, body: {}, times: 2 })
  await ask()
  await page.getByTestId('button.deleteAccount').click()
  await account.answerAlert(german.accountCancelComponent.alertRequestErrorMessage)

  await ask()
  await page.getByTestId('button.deleteAccount').click()
  await expect(account.login).toBeVisible()
  await page.reload()
  await expect(account.login).toBeVisible()
  const requests = await app.requests()
  expect(requests.filter(({ path }) => path.includes('users/logout'))).toEqual([])
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('mila')
})

test.describe('without a response from the server', () => {
  test.beforeEach(async ({ app, page }) => {
    await page.route(/users\/delete/, route => route.abort())
    await app.loseResponse('DELETE', /users\/delete/)
  })
  const remove = async (page: Page) => {
    await page.getByTestId('button.cancelAccount').click()
    await page.getByTestId('button.deleteAccount').click()
  }

  test('customers who delete their account see the login, even if the response is lost', async ({ page, account }) => {
    await remove(page)
    await expect(account.login).toBeVisible()
    await expect(account.alert).toHaveCount(0)
  })

  test('if the connection breaks while deleting an account, the app says that the account has possibly been deleted', async ({
    page,
    account,
  }) => {
    await page.route(/validate-session/, route => route.abort())
    await remove(page)
    await account.answerAlert(german.accountCancelComponent.alertMaybeDeletedMessage)
    await page.unroute(/validate-session/)
    await page.getByTestId('button.newsletter').click()
    await account.answerAlert('Fehler')
    await account.answerAlert('Sitzung abgelaufen')
    await expect(account.login).toBeVisible()
  })
})

test('customers who delete their account see the login, even if the server processes a repeated request again', async ({
  page,
  account,
}) => {
  await page.route(/users\/delete/, async route => {
    const headers = { ...route.request().headers(), 'idempotency-key': '' }
    if (route.request().method() === 'DELETE') await route.fetch({ headers })
    await route.continue()
  })
  await page.getByTestId('button.cancelAccount').click()
  await page.getByTestId('button.deleteAccount').click()
  await expect(account.login).toBeVisible()
  await expect(account.alert).toHaveCount(0)
})

test('customers whose session has ended must sign in again before they can delete their account', async ({
  app,
  page,
  account,
}) => {
  // The app also checks the session when it starts.
  const checks = async () => (await app.requests()).filter(({ path }) => path.includes('users/validate-session')).length
  await expect.poll(checks).toBeGreaterThan(0)
  await page.getByTestId('button.cancelAccount').click()
  await app.control('POST', 'rules', { match: 'GET users/validate-session', status: 200, body: { valid: false } })
  await page.getByTestId('button.deleteAccount').click()
  await account.answerAlert('Sitzung abgelaufen')
  await expect(account.login).toBeVisible()
  expect((await app.requests()).filter(({ path }) => path.includes('users/delete'))).toEqual([])
})

const reason = 'Bitte löse zuerst deine Gutscheine ein.'
for (const [problem, response, text] of [
  ['the server refuses to delete their account', { json: { message: reason } }, reason],
  [
    'a proxy blocks the deletion of their account',
    { body: '<html>Forbidden</html>' },
    german.accountCancelComponent.alertRequestErrorMessage,
  ],
  [
    "the server can't delete accounts",
    { status: 404, body: '<html>Not found</html>' },
    german.accountCancelComponent.alertRequestErrorMessage,
  ],
] as const) {
  test(`customers stay signed in if ${problem}`, async ({ page, account }) => {
    const headers = { 'access-control-allow-origin': '*' }
    await page.route(/users\/delete/, route => route.fulfill({ status: 403, headers, ...response }))
    await page.route(/users\/delete/, route => route.abort(), { times: 1 })
    await page.getByTestId('button.cancelAccount').click()
    await page.getByTestId('button.deleteAccount').click()
    await account.answerAlert(text)
    await page.reload()
    await expect(page.getByTestId('button.cancelAccount')).toBeVisible()
  })
}

test('customers can open their account with a button in the header', async ({ app, page, account }) => {
  // With this option, the form goes back when it is a screen. In the dialog, it must return to the account.
  const screens = { materialEditProfileScreen: { props: { autoNavigateBack: true } } }
  await app.control('PATCH', 'settings', {
    navigation: { navigation_bar_right_components: [{ extension: 'tarvik.loyalty' }], screens },
  })
  await page.reload()
  await account.tab('Daten').click()
  await page.getByTestId('account.openModal').filter({ visible: true }).click()
  const modal = page.getByTestId('modal')
  await modal.getByTestId('account.edit').click()
  await modal.getByTestId('input.first_name').fill('Milena')
  await modal.getByTestId('button.save').click()
  await expect(modal.getByTestId('account.first_name')).toContainText('Milena')

  await modal.getByTestId('account.password').click()
  await expect(modal.getByTestId('input.oldPassword')).toBeVisible()
  await modal.getByTestId('account.back').click()
  await expect(modal.getByTestId('account.first_name')).toBeVisible()
  await modal.getByTestId('modal.close').click()
  await expect(modal).toHaveCount(0)
})

test("an account screen built from the client's settings shows the customer's data, and opens the forms to change it", async ({
  page,
  account,
}) => {
  await account.tab('Bereich').click()
  const screen = page.getByTestId('genericScreen.account_screen')
  await expect(screen.getByTestId('profileDetails.birthday')).toContainText('17.05.1990')
  await expect(screen.getByTestId('profileDetails.custom.size')).toContainText('Groß')
  await screen.getByTestId('profileAction.PASSWORD_RESET').click()
  await expect(page.getByTestId('input.oldPassword')).toBeVisible()
  await page.goBack()
  await screen.getByTestId('button.editProfile').click()
  await expect(page.getByTestId('input.first_name').filter({ visible: true })).toHaveValue('Mila')
})

test.describe('with push messages blocked', () => {
  test.use({ device: { notifications: 'blocked' } })

  test('the account screen offers to enable push messages as long as the device blocks them', async ({ app, page, account }) => {
    const offer = page.getByTestId('button.enablePush').filter({ visible: true })
    await offer.click()
    await account.alert.getByRole('button').first().click()
    await expect(offer).toBeVisible()
    await page.evaluate(() => {
      Object.assign(globalThis, { devDevice: {} })
      localStorage.setItem('dev.notifications', 'granted')
    })
    await app.leaveAndReturn()
    await expect(offer).toHaveCount(0)
  })
})
