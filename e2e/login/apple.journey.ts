import { expect, test, testedLanguages } from './loginTest'

test.use({ device: { platform: { os: 'ios', version: 17 } } })

for (const { language, locale, texts } of testedLanguages) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('if signing in with Apple is cancelled or refused, customers can retry', async ({ app, page, login }) => {
      await app.open()
      const answer = async (reply: string | null) => {
        page.once('dialog', dialog => (reply === null ? dialog.dismiss() : dialog.accept(reply)))
        await page.getByRole('button', { name: texts.appleSignInButton.buttonText }).click()
      }
      await answer(null)
      await login.acceptTerms()
      await login.answerAlert(texts.appleSignInButton.appleAuthCanceledError)
      await answer('refused')
      await page.getByTestId('tosModal.acceptButton').click()
      await login.answerAlert(texts.loginScreen.apple.message)
      await answer('mila@dorva.example')
      await page.getByTestId('tosModal.acceptButton').click()
      await expect(login.app).toBeVisible()
    })
  })
}
