import { documentWithTabs, entry, themePicker, withSettings } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'
import { expect, german, type Login, samplePassword, test } from './loginTest'

const mila = 'mila@dorva.example'
const press = (login: Login, button: string) => login.page.getByTestId(button).filter({ visible: true }).click()

/** The steps to sign in on each login screen that a client can show as a tab. */
const screens: Record<string, (login: Login) => Promise<unknown>> = {
  async 'tarvik.auth.EmailLoginScreen'(login) {
    await login.fill({ email: mila, password: samplePassword })
    await login.field('login').click()
  },
  async 'tarvik.auth.OTPScreen'(login) {
    await login.fill({ email: mila })
    await press(login, 'otp.request')
    await login.fill({ code: '123456' })
  },
  async 'tarvik.auth.LoginScreen'(login) {
    await press(login, 'auth.otpButton')
    await login.acceptTerms()
    await screens['tarvik.auth.OTPScreen']!(login)
  },
  async 'tarvik.firebase-phone-auth.PhoneNumberScreen'(login) {
    await login.page.getByTestId('input.phonenumber').fill('06601000000')
    await press(login, 'firebase-phone-auth.nextButton')
    await login.page.getByTestId('input.otp').fill('123456')
  },
  async 'tarvik.auth.RegisterScreen'(login) {
    const email = 'ida@dorva.example'
    await login.fill({ email, emailRepeat: email, firstName: 'Ida', lastName: 'Kern', password: samplePassword, city: 'Linz' })
    await press(login, 'button.submit')
    await login.acceptTerms()
  },
}

for (const [screen, signIn] of Object.entries(screens)) {
  test.describe(screen, () => {
    const document = documentWithTabs([themePicker(), entry('Mitmachen', screen)])
    test.use({ serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) } })

    test('customers who sign in on a login tab are taken to the home screen', async ({ app, page, login }) => {
      await app.open()
      const tab = page.getByRole('tab', { name: 'Mitmachen' })
      await tab.click()
      await signIn(login)
      await expect(login.app).toBeVisible()
      for (const open of [() => tab.click(), () => page.reload().then(() => tab.click())]) {
        await open()
        await expect(page.getByText(german.alreadySignedInText)).toBeVisible()
        await expect(page.getByRole('textbox')).toHaveCount(0)
      }
    })
  })
}

for (const screen of ['RegisterScreen', 'GroupedRegisterScreen']) {
  test.describe(`with ${screen} as a tab, and an anonymous account`, () => {
    const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen')
    const signIn = entry('Anmelden', 'tarvik.auth.EmailLoginScreen')
    const document = documentWithTabs([club, entry('Mitmachen', `tarvik.auth.${screen}`), signIn])
    test.use({
      build: { auth: { login_flow: { enabled: false }, device_login: { enabled: true } } },
      serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) },
    })

    test('customers with an anonymous account keep their points when they register', async ({ app, page, login }) => {
      await app.open()
      await press(login, 'consent.accept')
      await expect(page.getByTestId('profile.points')).toBeVisible()
      await app.control('PATCH', 'users/device', { relationship: { points: 40 } })
      await page.getByRole('tab', { name: 'Mitmachen' }).click()
      const email = 'ida@dorva.example'
      await login.fill({ email, emailRepeat: email, firstName: 'Ida', lastName: 'Kern', password: samplePassword, city: 'Linz' })
      await page
        .getByTestId(/^button\.(submit|next)$/)
        .filter({ visible: true })
        .click()
      await login.acceptTerms()
      await expect(page.getByTestId('profile.name')).toHaveText('Ida Kern')
      await expect(page.getByTestId('profile.points')).toHaveText('40 Sterne')
    })

    test("if a customer signs in to an existing account during a registration, the registration doesn't change that account", async ({
      app,
      page,
      login,
    }) => {
      await app.open()
      await press(login, 'consent.accept')
      await page.getByRole('tab', { name: 'Mitmachen' }).click()
      const email = 'ida@dorva.example'
      await login.fill({ email, emailRepeat: email, firstName: 'Ida', lastName: 'Kern', password: samplePassword, city: 'Linz' })
      const consent = await intercept(page, 'POST', /accept-tos/)
      await page
        .getByTestId(/^button\.(submit|next)$/)
        .filter({ visible: true })
        .click()
      await login.acceptTerms()
      await consent.isSent()
      await page.getByRole('tab', { name: 'Anmelden' }).click()
      await login.fill({ email: mila, password: samplePassword })
      await login.field('login').click()
      await page.getByTestId('globalModal.primary').click()
      await expect(page.getByTestId('profile.name')).toHaveText('Mila Berger')
      const answered = page.waitForResponse(/accept-tos/)
      await consent.pass()
      await answered
      await page.waitForTimeout(500)
      expect(await app.control('PATCH', 'users/mila', {})).toMatchObject({ email: mila, first_name: 'Mila' })
    })
  })
}
