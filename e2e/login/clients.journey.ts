import type { Page } from '@playwright/test'
import { clients, nothingVerified, serverOptionsOf } from '../clients'
import { expect, german, samplePassword, test } from './loginTest'

type Login = Parameters<Parameters<typeof test>[2]>[0]['login']
type Action = (page: Page, login: Login) => Promise<unknown>

const email = 'ida@dorva.example'
const password = 'kaffee-mit-milch'

const person = { email, emailRepeat: email, firstName: 'Ida', lastName: 'Kern', password, city: 'Linz', inviteCode: 'MILA77' }
const pressRegister: Action = page => page.getByTestId('auth.registerButton').click()
const byPassword: Action = async (_, login) => {
  await login.openEmailLogin()
  await login.fill({ email, password })
  await login.field('login').click()
}
const byMailedCode: Action = async (page, login) => {
  await page.getByTestId('auth.otpButton').click()
  await login.acceptTerms()
  await login.fill({ email })
  await page.getByTestId('otp.request').click()
  await login.fill({ code: '123456' })
}
const byTextMessageTo =
  (number: string): Action =>
  async (page, login) => {
    await page.getByTestId('auth.phoneButton').click()
    await login.acceptTerms()
    await page.getByTestId('input.phonenumber').fill(number)
    await page.getByTestId('firebase-phone-auth.nextButton').click()
    await page.getByTestId('input.otp').fill('123456')
  }
const byTextMessage = byTextMessageTo('0660 123 45 67')
const byGermanMessage = byTextMessageTo('0151 2345 2221')

const byCard =
  (number: string): Action =>
  async (page, login) => {
    await page.getByTestId('cardLogin.number').fill(number)
    await page.getByTestId('cardLogin.birthday').click()
    await page.locator('input[type=date]').fill('1990-05-17')
    await page.getByRole('button', { name: german.vrelDatePicker.confirmButtonText }).click()
    await page.getByTestId('cardLogin.submit').click()
    await login.acceptTerms()
  }
const withoutCard: Action = async (page, login) => {
  await byCard('77009999')(page, login)
  await page.getByTestId('cardLogin.register').click()
}

interface Row {
  client: keyof typeof clients
  register?: Action
  signIn?: Action
  /** The name of the customer's account on the development server: "ida" for ida@dorva.example, or their phone number. */
  account?: string
  /** All fields that a new customer is asked for, before and after the account is created. */
  asked?: string[]
  /** The answers that are chosen from a list instead of typed, by field. */
  chosen?: Record<string, string>
  /** The fields that the second login asks for. Usually the street, which becomes required after the registration. */
  askedLater?: string[]
  /** Changes to the customer's profile on the server, before the second login. */
  profile?: object
}

const access = ['email', 'password']
const withNames = ['firstName', 'lastName', 'city']
const usual = ['email', 'emailRepeat', 'firstName', 'lastName', 'password', 'city']
const byPhone = { register: byTextMessage, signIn: byTextMessage, account: '436601234567', asked: withNames }
const rows: Row[] = [
  { client: 'emailOnly' },
  { client: 'phoneOnly', ...byPhone },
  { client: 'codeFirst', register: byMailedCode, signIn: byMailedCode, asked: withNames },
  { client: 'fortyFields', asked: [...usual, ...clients.fortyFields.customFields.map(({ key }) => key)] },
  { client: 'threeConsents' },
  // Customers register without a card. Later they get one in the shop, and use it to sign in.
  { client: 'cardLogin', register: withoutCard, signIn: byCard('77009999') },
  { client: 'requiredGender', asked: [...access, 'gender', ...withNames], chosen: { gender: 'Divers' }, askedLater: [] },
  { client: 'genderInGroups', asked: [...access, 'gender', ...withNames], chosen: { gender: 'Weiblich' }, askedLater: [] },
  { client: 'emptySteps' },
  { client: 'stepsWithoutCredentials', asked: [...access, ...withNames], askedLater: [] },
  { client: 'onlyFirstName', asked: [...access, 'firstName', 'lastName'], askedLater: [] },
  { client: 'misspeltScreens' },
  { client: 'fullScreenNames' },
  { client: 'loginWithoutRegistration' },
  { client: 'customLoginWithoutSignIn' },
  { client: 'customLoginWithoutParts' },
  { client: 'deadEndLogin' },
  { client: 'customLoginWithApple' },
  { client: 'choiceWithRule', asked: [...usual, 'club'], chosen: { club: 'Süd' } },
  { client: 'impossibleRules', asked: [...usual, 'gender', 'motto'], chosen: { gender: 'Weiblich' } },
  // New customers skip the optional questions, so the second login asks them again.
  { client: 'questionsAfterLogin', asked: [...usual, 'optional questions'], askedLater: ['street', 'optional questions'] },
  { client: 'invitationCode', asked: [...access, 'inviteCode', ...withNames], askedLater: [] },
  { client: 'noEmailSignIn' },
  { client: 'nothingConfigured' },
  { client: 'unconfirmedNumbers', ...byPhone, profile: { notificationpreferences: nothingVerified } },
  { client: 'onlyGermanNumbers', ...byPhone, register: byGermanMessage, signIn: byGermanMessage, account: '4915123452221' },
  { client: 'unknownCountries', ...byPhone },
]

for (const { client, register = pressRegister, signIn = byPassword, account = 'ida', asked = usual, ...row } of rows) {
  const { chosen, askedLater = ['street'], profile: changed } = row
  test.describe(clients[client].description, () => {
    test.use({ serverOptions: serverOptionsOf(clients[client]) })

    test('customers can register and sign in', async ({ app, page, login }) => {
      const { customFields } = clients[client] as { customFields?: object[] }
      if (customFields) await page.route(/custom-fields/, route => route.fulfill({ json: customFields }))
      await app.open()
      await register(page, login)
      expect(await login.answerQuestions(person, chosen)).toEqual(asked)

      const known = { birthday: '1990-05-17', address: { street: '' }, ...changed }
      await app.control('PATCH', `users/${account}`, { profile: known })
      await app.control('PATCH', 'settings', { auth: { attributes: { street: { required: true } }, current_tos_version: 3 } })
      await page.getByRole('tab', { name: 'Abmelden' }).click()
      await signIn(page, login)
      expect(await login.answerQuestions()).toEqual(askedLater)
      const profile = await app.control('PATCH', `users/${account}`, {})
      expect(profile).toMatchObject({ address: { street: askedLater.length ? 'Kaffee' : '' }, accepted_tos_version: 3 })
    })
  })
}

test.describe(clients.closedRegistration.description, () => {
  test.use({ serverOptions: serverOptionsOf(clients.closedRegistration) })

  test('only existing customers can sign in', async ({ app, page, login }) => {
    await app.control('PATCH', 'settings', { auth: { attributes: { state: { required: true } } } })
    await app.control('PATCH', 'users/mila', { profile: { address: { state: '' } } })
    await app.open()
    await expect(page.getByTestId('auth.phoneButton')).toBeVisible()
    await expect(page.getByTestId('auth.registerButton')).toHaveCount(0)
    await byTextMessage(page, login)
    await login.answerAlert(german.errorMessages.accountNotFound)
    await app.open()
    page.once('dialog', dialog => dialog.accept(email))
    await page.getByRole('button', { name: 'Mit Google anmelden' }).click()
    await login.acceptTerms()
    await login.answerAlert(german.errorMessages.accountNotFound)
    await login.openEmailLogin()
    await login.fill({ email: 'mila@dorva.example', password: samplePassword })
    await login.field('login').click()
    expect(await login.answerQuestions()).toEqual(['state'])
  })
})

test.describe('with an anonymous account', () => {
  test.use({
    build: { auth: { login_flow: { enabled: false }, device_login: { enabled: true } } },
    serverOptions: { document: 'classic' },
  })

  test('customers with an anonymous account can register, and then sign in on another device', async ({ app, page, login }) => {
    const input = (name: string) => page.getByTestId(name.replace('.', '.input.')).filter({ visible: true })
    const next = page.getByRole('button', { name: 'Weiter', exact: true }).filter({ visible: true })
    await app.control('PATCH', 'settings', { auth: { user_verification_field_required: false } })
    async function openFromCard() {
      const register = page.getByTestId('SIGNUP-SLIDE').getByRole('button', { name: 'Registrieren' })
      await expect(async () => {
        // Closes the home screen's other cards, which hide the one with the register button.
        const otherCards = page.getByTestId(/^(notification|friend-invite-code)\.dismiss$/).filter({ visible: true })
        if (await otherCards.count()) await otherCards.first().click({ timeout: 1000 })
        await expect(register).toBeInViewport({ timeout: 1000 })
      }).toPass()
      await register.click()
    }
    // The only way for customers who have closed that card.
    async function openFromAccount() {
      await page.getByRole('button', { name: 'Profil' }).first().click()
      await page.getByTestId('button.login').click()
    }
    async function begin(openLogin: () => Promise<void>) {
      await page.getByTestId('consent.accept').click()
      await openLogin()
      await input('login_screen_1.identifier').fill(email)
      await next.click()
    }
    await app.open()
    await begin(openFromCard)
    const typed = { first_name: 'Ida', last_name: 'Kern', password }
    for (const [name, text] of Object.entries(typed)) await input(`register_screen_0.${name}`).fill(text)
    await next.click()
    await input('register_screen_1.city').fill('Linz')
    await next.click()
    await expect(page.getByTestId('profile.name')).toHaveText('Ida Kern')
    expect(await app.control('PATCH', 'users/device', {})).toMatchObject({
      email,
      is_device_user: false,
      address: { city: 'Linz' },
    })

    await app.control('PATCH', 'settings', { auth: { attributes: { street: { required: true } } } })
    await page.evaluate(() => localStorage.clear())
    await page.reload()
    await begin(openFromAccount)
    await page.getByRole('button', { name: german.deviceLogin.loginConfirmationModal.confirmButtonText }).click()
    await input('login_screen_2.password').fill(password)
    await next.click()
    await login.fill({ street: 'Landstraße' })
    await page.getByTestId('button.submit').click()
    await expect(page.getByTestId('profile.name')).toHaveText('Ida Kern')
  })
})
