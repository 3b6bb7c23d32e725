import { classicLogin, expect, test } from '../app'
import { documentWithTabs, entry, languages, withSettings } from '../clientDocument'

test.use({ locale: 'en-US', serverOptions: { document: documentWithTabs([]) } })

test("the app uses the browser's language until the customer chooses another one", async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByText("Sorry, this app doesn't have any screens to open.")).toBeVisible()

  await page.evaluate(() => localStorage.setItem('selected_locale', 'de'))
  await page.reload()
  await expect(page.getByText('Die App weist leider keine Screens auf')).toBeVisible()
})

test.describe('with a screen for inviting friends', () => {
  test.use({ serverOptions: { document: documentWithTabs([entry('Freunde', 'tarvik.loyalty.FriendInviteScreen')]) } })

  test("messages of the browser version also use the app's language instead of the browser's", async ({ app, page }) => {
    await page.addInitScript(() => localStorage.setItem('selected_locale', 'de'))
    await app.signIn('mila')
    await app.open()
    await page.getByRole('button', { name: 'einladen' }).click()
    await expect(page.getByText('In die Zwischenablage kopiert')).toBeVisible()
  })
})

test.describe('with a screen for languages', () => {
  const offered = withSettings(documentWithTabs([languages()]), 'brivola.i18n', { disabled: { de: false, en: false } })
  test.use({ serverOptions: { document: offered } })

  test('customers can choose a language', async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await expect(page.getByRole('radio', { name: 'English' })).toBeChecked()
    // This attribute tells screen readers in which language to speak.
    const document = page.locator('html')
    await expect(document).toHaveAttribute('lang', 'en')
    await page.getByRole('radio', { name: 'Deutsch' }).click()
    await expect(page.getByRole('radio', { name: 'Deutsch' })).toBeChecked()
    await expect(document).toHaveAttribute('lang', 'de')
  })
})

test.describe('with formal texts', () => {
  test.use({ locale: 'de-AT', build: { ...classicLogin, application: { formal: true } }, serverOptions: {} })

  test('the app addresses visitors as "Sie" if the client wants that', async ({ app, page }) => {
    await app.open()
    await expect(page.getByText('Haben Sie schon ein Konto?')).toBeVisible()
  })
})

test.describe('in Hungarian', () => {
  test.use({ build: { ...classicLogin, default_language: 'hu', supported_languages: ['hu'] }, serverOptions: {} })

  test("texts without a Hungarian translation aren't empty", async ({ app, page }) => {
    await app.open()
    await page.getByTestId('auth.loginButton').click()
    await expect(page.getByTestId('auth.input.login')).toContainText(/\w/)
  })

  test("the client's headings without a Hungarian translation are shown in English", async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await page.getByRole('tab', { name: 'Mehr' }).click()
    await expect(page.getByText('All about Dorva')).toBeVisible()
  })
})
