import { cardLogin } from '../../dev/api/features/controls/cardLogin'
import { expect, german, type Login, statusesOf, test } from './loginTest'

test.beforeEach(({ app }) => app.control('PATCH', 'settings', cardLogin))

test('customers can sign in with their loyalty card, and correct a mistyped number', async ({ app, page, login }) => {
  await app.open()
  const number = page.getByTestId('cardLogin.number').filter({ visible: true })
  const submit = page.getByTestId('cardLogin.submit').filter({ visible: true })
  const birthday = page.getByTestId('cardLogin.birthday').filter({ visible: true })
  await number.fill('7700 9999')
  await expect(number).toHaveValue('77009999')
  await expect(submit).toBeDisabled()
  await birthday.click()
  await page.locator('input[type=date]').fill('1990-05-17')
  await page.getByRole('button', { name: german.vrelDatePicker.confirmButtonText }).click()
  await submit.click()
  await login.acceptTerms()
  await expect(page.getByText('Karte nicht gefunden')).toBeVisible()
  await page.getByTestId('button.header.back').filter({ visible: true }).click()
  await expect(number).toHaveValue('77009999')
  await expect(birthday).toContainText('17.05.1990')

  await number.fill('77000000')
  await submit.click()
  await page.getByTestId('tosModal.acceptButton').click()
  await login.answerAlert(german.errorMessages.unexpectedError, 'Hilfe')
  await expect(page.locator('iframe')).toHaveAttribute('src', /landing/)
  await page.goBack()
  await expect(number).toHaveValue('77000000')

  await number.fill('77001122')
  await submit.click()
  await page.getByTestId('tosModal.acceptButton').click()
  await expect(login.app).toBeVisible()
  await login.expectNoTraceOf('77009999')
  expect(await statusesOf(app, 'POST /users/customer-login/')).toEqual([400, 400, 200])
})

async function signInWithUnknownCard(login: Login) {
  await login.page.getByTestId('cardLogin.number').fill('77009999')
  await login.page.getByTestId('cardLogin.birthday').click()
  await login.page.locator('input[type=date]').fill('1990-05-17')
  await login.page.getByRole('button', { name: german.vrelDatePicker.confirmButtonText }).click()
  await login.page.getByTestId('cardLogin.submit').click()
  await login.acceptTerms()
}

for (const [problem, auth] of [
  ['has no screen for new cards', { custom_authentication_screen: { screens: null } }],
  ['has removed the screen for new cards', { custom_authentication_screens: null }],
] as const) {
  test(`signing in with an unknown card shows an error if the client ${problem}`, async ({ app, page, login }) => {
    await app.control('PATCH', 'settings', { auth })
    const body = { code: 'USER_DOES_NOT_EXIST', message: 'Neue Karten gelten erst ab morgen.' }
    await app.control('POST', 'rules', { match: 'POST users/customer-login', status: 400, body, times: 1 })
    await app.open()
    await signInWithUnknownCard(login)
    await login.answerAlert(body.message)
    await page.getByTestId('cardLogin.submit').click()
    await page.getByTestId('tosModal.acceptButton').click()
    await login.answerAlert(german.errorMessages.invalidCredentials)
    await expect(page.getByTestId('cardLogin.number').filter({ visible: true })).toHaveValue('77009999')
  })
}

test('customers whose card is unknown can register', async ({ app, page, login }) => {
  await app.open()
  await signInWithUnknownCard(login)
  await page.getByTestId('cardLogin.register').click()
  await expect(login.field('email')).toBeVisible()
})

test("customers can register by pressing a single button if the client's settings have a default for every field", async ({
  app,
  page,
  login,
}) => {
  const params = { email: 'ida@dorva.example', first_name: 'Ida', last_name: 'Kern', password: 'kaffee-mit-milch', city: 'Linz' }
  const button = { type: 'button', text: 'Los', action: 'login-finish', testID: 'cardLogin.register', params }
  const screen = { components: [button, { type: 'button', text: 'Anmelden', action: 'login' }] }
  await app.control('PATCH', 'settings', { auth: { custom_authentication_screen: screen, attributes: { city: null } } })
  await app.control('POST', 'rules', { match: 'POST users/login*', status: 503, body: {}, times: 1 })
  await app.open()
  await page.getByTestId('cardLogin.register').click()
  await login.acceptTerms()
  await login.answerAlert(german.errorMessages.unexpectedError)
  await page.getByTestId('button.submit').click()
  await page.getByTestId('tosModal.acceptButton').click()
  await expect(login.app).toBeVisible()
})

test('the app remembers which login screen a visitor has chosen', async ({ app, page, login }) => {
  const choose = { type: 'persist-custom-login-screen', props: { customLoginScreenKey: 'partners' } }
  const partners = { render_intro: false, components: [{ type: 'text', value: 'Für Partner' }, { type: 'google-sign-in' }] }
  await app.control('PATCH', 'settings', {
    auth: {
      custom_authentication_screen: { components: [{ type: 'button', text: 'Ich bin Partner', actions: [choose] }] },
      custom_authentication_screens: { partners },
    },
  })
  await app.open()
  await page.getByRole('button', { name: 'Ich bin Partner' }).click()
  await expect(page.getByText('Für Partner')).toBeVisible()
  await page.reload()
  await expect(page.getByText('Für Partner')).toBeVisible()
  page.once('dialog', dialog => dialog.accept('mila@dorva.example'))
  await page.getByRole('button', { name: 'Mit Google anmelden' }).click()
  await login.acceptTerms()
  await expect(login.app).toBeVisible()
  expect(await page.evaluate(() => localStorage.getItem('persisted_custom_login_screen_key'))).toBeNull()
})
