import { documentWithTabs, entry, themePicker, withSettings } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'
import { expect, german, type Login, samplePassword, test } from './loginTest'

const mila = 'mila@dorva.example'
const press = (login: Login, button: string | RegExp) => login.page.getByTestId(button).filter({ visible: true }).click()

type SignIn = (login: Login) => Promise<unknown>

const byPassword: SignIn = async login => {
  await login.fill({ email: mila, password: samplePassword })
  await login.field('login').click()
}
const byMailedCode: SignIn = async login => {
  await login.fill({ email: mila })
  await press(login, 'otp.request')
  await login.fill({ code: '123456' })
}
const byChosenMethod: SignIn = async login => {
  await press(login, 'auth.otpButton')
  await login.acceptTerms()
  await byMailedCode(login)
}
const byPhone: SignIn = async login => {
  await login.page.getByTestId('input.phonenumber').fill('06601000000')
  await press(login, 'firebase-phone-auth.nextButton')
  await login.page.getByTestId('input.otp').fill('123456')
}
const byRegistering: SignIn = async login => {
  const email = 'ida@dorva.example'
  await login.fill({ email, emailRepeat: email, firstName: 'Ida', lastName: 'Kern', password: samplePassword, city: 'Linz' })
  await press(login, /^button\.(submit|next)$/)
  await login.acceptTerms()
}

for (const [action, screen, signIn] of [
  ['signing in by email', 'tarvik.auth.EmailLoginScreen', byPassword],
  ['signing in with a code by email', 'tarvik.auth.OTPScreen', byMailedCode],
  ['signing in with a chosen method', 'tarvik.auth.LoginScreen', byChosenMethod],
  ['signing in by phone', 'tarvik.firebase-phone-auth.PhoneNumberScreen', byPhone],
  ['registering', 'tarvik.auth.RegisterScreen', byRegistering],
] as const) {
  test.describe(() => {
    const document = documentWithTabs([themePicker(), entry('Mitmachen', screen)])
    test.use({ serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) } })

    test(`customers are taken to the app's first tab after ${action}`, async ({ app, page, login }) => {
      await app.open()
      const tab = page.getByRole('tab', { name: 'Mitmachen' })
      await tab.click()
      await signIn(login)
      await expect(login.app).toBeVisible()
      // After a fast login, the app would take the next press on the login's tab for a double tap.
      await page.getByRole('tab', { name: 'Design' }).click()
      for (const open of [() => tab.click(), () => page.reload().then(() => tab.click())]) {
        await open()
        await expect(page.getByText(german.alreadySignedInText)).toBeVisible()
        await expect(page.getByRole('textbox')).toHaveCount(0)
      }
    })
  })
}

for (const [form, screen] of [
  ['a registration form', 'RegisterScreen'],
  ['a registration form whose fields are grouped', 'GroupedRegisterScreen'],
]) {
  test.describe(`with ${form}`, () => {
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

    test.describe(() => {
      const firstTab = documentWithTabs([entry('Mitmachen', `tarvik.auth.${screen}`), club])
      test.use({ serverOptions: { document: withSettings(firstTab, 'tarvik.auth', { allScreensProtected: false }) } })

      test('customers also keep these points if the form was already open before their consent', async ({ app, page, login }) => {
        await app.open()
        await press(login, 'consent.accept')
        await expect(page.getByTestId('screen.consent')).toHaveCount(0)
        await app.control('PATCH', 'users/device', { relationship: { points: 40 } })
        await byRegistering(login)
        await page.getByRole('tab', { name: 'Treueclub' }).click()
        await expect(page.getByTestId('profile.name')).toHaveText('Ida Kern')
        await expect(page.getByTestId('profile.points')).toHaveText('40 Sterne')
      })
    })

    test("an unfinished registration doesn't change the account that the customer then signs in to", async ({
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

test.describe('in an app with the configured login', () => {
  const document = documentWithTabs([themePicker(), entry('Mitmachen', 'tarvik.auth.LoginScreen')])
  test.use({
    build: { auth: { login_flow: { enabled: true } } },
    serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) },
  })

  test('customers can also register from a tab with the classic login', async ({ app, page, login }) => {
    await app.open()
    await page.getByRole('tab', { name: 'Mitmachen' }).click()
    await press(login, 'auth.registerButton')
    await byRegistering(login)
    await expect(login.app).toBeVisible()
  })
})

test.describe('with a login by code', () => {
  const document = documentWithTabs([
    entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen'),
    entry('Mitmachen', 'tarvik.auth.OTPScreen'),
  ])
  test.use({
    build: { auth: { login_flow: { enabled: false }, device_login: { enabled: true } } },
    serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) },
  })

  test('customers with an anonymous account keep their points if their email address is new', async ({ app, page, login }) => {
    await app.open()
    await press(login, 'consent.accept')
    await expect(page.getByTestId('profile.points')).toBeVisible()
    await app.control('PATCH', 'users/device', { relationship: { points: 40 } })
    await page.getByRole('tab', { name: 'Mitmachen' }).click()
    await login.fill({ email: 'ida@dorva.example' })
    await press(login, 'otp.request')
    await login.fill({ code: '123456' })
    await login.fill({ firstName: 'Ida', lastName: 'Kern', city: 'Linz' })
    await press(login, 'button.submit')
    await expect(page.getByTestId('profile.name')).toHaveText('Ida Kern')
    await expect(page.getByTestId('profile.points')).toHaveText('40 Sterne')
    expect(await app.control('PATCH', 'users/device', {})).toMatchObject({ email: 'ida@dorva.example', is_device_user: false })
  })
})

test.describe('with a registration in a tab', () => {
  const document = documentWithTabs([themePicker(), entry('Mitmachen', 'tarvik.auth.RegisterScreen')])
  test.use({ serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) } })

  test('if an account has no password, customers who register again can enter a code, unless they have opened another tab meanwhile', async ({
    app,
    page,
    login,
  }) => {
    await app.open()
    const tab = page.getByRole('tab', { name: 'Mitmachen' })
    await tab.click()
    const email = 'nora@dorva.example'
    await login.fill({ email, emailRepeat: email, firstName: 'Nora', lastName: 'Fuchs', password: samplePassword, city: 'Linz' })
    const signIn = await intercept(page, 'POST', /users\/token/)
    await press(login, 'button.submit')
    await login.acceptTerms()
    await signIn.isSent()
    await page.getByRole('tab', { name: 'Design' }).click()
    await signIn.pass()
    await page.waitForTimeout(500)
    await expect(login.app).toBeVisible()
    await tab.click()
    await press(login, 'button.submit')
    await press(login, 'tosModal.acceptButton')
    await login.fill({ code: '123456' })
    await expect(login.app).toBeVisible()
  })
})
