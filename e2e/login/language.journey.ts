import { expect, test, testedLanguages } from './loginTest'

test('customers can change the language before they sign in', async ({ app, page, login }) => {
  const [german, english] = testedLanguages.map(({ texts }) => texts)
  await app.control('PATCH', 'settings', { auth: { choose_language_before_signup: true } })
  await app.open()
  await page.getByRole('button', { name: german!.loginScreen.chooseLocale }).click()
  const choice = page.getByRole('radio', { name: german!.selectLanguageScreen.en })
  await choice.click()
  await login.answerAlert(german!.selectLanguageScreen.alertConfirmMessage, german!.selectLanguageScreen.alertCancelButtonText)
  await expect(choice).not.toBeChecked()
  await choice.click()
  await login.answerAlert(german!.selectLanguageScreen.alertConfirmMessage)
  await expect(page.getByRole('button', { name: english!.registerButtonText })).toBeVisible()
})

test('changing the language in one browser tab also changes the others, without losing what was typed there', async ({
  app,
  page,
  context,
  login,
}) => {
  const [german, english] = testedLanguages.map(({ texts }) => texts)
  await app.control('PATCH', 'settings', { auth: { choose_language_before_signup: true } })
  await app.open()
  const other = await context.newPage()
  await other.goto(page.url())
  await other.getByTestId('auth.loginButton').click()
  await other.getByTestId('auth.input.email').fill('mila@')
  await page.getByRole('button', { name: german!.loginScreen.chooseLocale }).click()
  await page.getByRole('radio', { name: german!.selectLanguageScreen.en }).click()
  await login.answerAlert(german!.selectLanguageScreen.alertConfirmMessage)
  await expect(other.locator('html')).toHaveAttribute('lang', 'en')
  await expect(other.getByTestId('auth.input.login')).toHaveText(english!.loginButtonText)
  await expect(other.getByTestId('auth.input.email')).toHaveValue('mila@')
})
