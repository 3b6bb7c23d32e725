import { groupedRegistration } from '../../dev/api/features/controls/samples'
import type { App } from '../app'
import { documentWithTabs, entry } from '../clientDocument'
import { expect, german, type Login, samplePassword, statusesOf, test } from './loginTest'

test.beforeEach(({ app }) => app.control('PATCH', 'settings', groupedRegistration))

test('customers can go back during the registration without losing what they have typed', async ({ app, page, login }) => {
  await app.open()
  await page.getByText('Registrieren').click()
  const next = page.getByTestId('button.next')
  await login.fill({ email: 'nora.neu@dorva.example' })
  await next.click()
  await login.answerAlert('')
  await login.fill({ password: 'sternenkaffee' })
  await next.click()
  await page.getByTestId('header.backButton').click()
  await login.expectFilled({ email: 'nora.neu@dorva.example', password: 'sternenkaffee' })
  await page.getByTestId('navbar.button.next').click()
  await page.getByTestId('auth.tos.checkbox').click()
  await next.click()
  // The account now exists, but still lacks required fields. The same screen asks for them.
  await expect(page.getByText('Über dich')).toBeVisible()
  await page.getByRole('button', { name: german.loginFlow.verificationModeLogoutButton.alertOkButtonText }).click()
  await login.answerAlert(
    german.loginFlow.verificationModeLogoutButton.alertMessage,
    german.loginFlow.verificationModeLogoutButton.alertCancelButtonText,
  )
  expect(await statusesOf(app, 'POST /users/create/')).toHaveLength(1)
})

test("the boxes of the terms' dialog stay ticked if the server rejects the answers", async ({ app, page, login }) => {
  const signup_steps = [{ groups: [{ attributes: [{ key: 'email' }, { key: 'password' }] }] }]
  await app.control('PATCH', 'settings', { auth: { signup_steps } })
  await app.control('POST', 'rules', { match: 'POST users/create', status: 400, body: { code: 'INVALID_EMAIL' }, times: 1 })
  await app.open()
  await page.getByText('Registrieren').click()
  await login.fill({ email: 'ida@dorva.example', password: samplePassword })
  await page.getByTestId('button.next').click()
  await login.acceptTerms()
  await login.answerAlert(german.errorMessages.invalidEmail)
  await page.getByTestId('button.next').click()
  await expect(page.getByTestId(/^tosModal\.checkbox/).first()).toBeChecked()
})

test("a customer whose profile lacks a required field is asked for it in the client's custom steps", async ({
  app,
  page,
  login,
}) => {
  await app.signIn('lena')
  await app.open()
  const city = login.field('city')
  await expect(page.getByTestId('header.backButton')).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Abmelden' })).toBeVisible()
  await city.fill('Linz')
  await page.getByTestId('button.next').click()
  await expect(login.app).toBeVisible()
})

test('customers who prefer not to state their gender see that this option is chosen', async ({ app, page }) => {
  const genders_list = [
    { title: 'Divers', value: 'diverse' },
    { title: 'Keine Angabe', value: '' },
  ]
  const signup_steps = [{ groups: [{ attributes: [{ key: 'gender' }] }] }]
  const attributes = { gender: { ask_after_login: true } }
  await app.control('PATCH', 'settings', { auth: { signup_steps, genders_list, attributes } })
  await app.signIn('jonas')
  await app.control('PATCH', 'users/jonas', { profile: { gender: '' } })
  await app.open()
  const noAnswer = page.getByRole('radio', { name: 'Keine Angabe' })
  await expect(noAnswer).not.toBeChecked()
  await noAnswer.click()
  await expect(noAnswer).toBeChecked()
})

test.describe('for a friend who was invited', () => {
  const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen')
  test.use({ serverOptions: { document: documentWithTabs([club]) } })

  /** Fills in the first step, after which the app has an account for the customer. */
  async function register(app: App, login: Login, inviteCode: string) {
    const signup_steps = [
      ['email', 'password', 'friend_invite'],
      ['name', 'city'],
    ].map(keys => ({ groups: [{ attributes: keys.map(key => ({ key })) }] }))
    await app.control('PATCH', 'settings', { auth: { signup_steps } })
    await app.open('/?invite_code=MILA77')
    await app.page.getByText('Registrieren').click()
    await app.page.getByTestId('auth.input.invited').click()
    await login.fill({ email: 'ida@dorva.example', password: samplePassword, inviteCode })
    await app.page.getByTestId('button.next').click()
    await login.acceptTerms()
  }

  test("customers who enter an invitation code when they register aren't asked for one again", async ({ app, page, login }) => {
    // The app sends the code again. Otherwise, the customer and their friend would get no points.
    await page.route('**/invite-code-redeem/', route => route.abort(), { times: 1 })
    await register(app, login, 'MILA77')
    await login.fill({ firstName: 'Ida', lastName: 'Kern', city: 'Linz' })
    await page.getByTestId('button.next').click()
    await expect(page.getByTestId('profile.name')).toHaveText('Ida Kern')
    await page.waitForTimeout(1000)
    await expect(page.getByTestId('FRIEND-INVITE-CODE-SLIDE')).toHaveCount(0)
    await expect(page.getByTestId('modal.friendInviteRedeem')).toHaveCount(0)
  })

  test("customers who mistype the invitation code are offered the one from their friend's link", async ({ app, page, login }) => {
    await register(app, login, 'FALSCH')
    await expect(page.getByTestId('friendInviteRedeem.input')).toHaveValue('MILA77')
  })
})
