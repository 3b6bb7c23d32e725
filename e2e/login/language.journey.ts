import { expect, spoken, test } from './loginTest'

test('who does not read German changes the language before he signs in', async ({ app, page, login }) => {
  const [german, english] = spoken.map(({ texts }) => texts)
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
