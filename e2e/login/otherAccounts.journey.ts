import { expect, german, test } from './loginTest'

const providers = [
  { provider: 'Facebook', name: 'Mit Facebook anmelden', errorMessage: german.loginScreen.facebook.message },
  { provider: 'Google', name: 'Mit Google anmelden', errorMessage: german.loginScreen.google.message },
]

for (const { provider, name, errorMessage } of providers) {
  test(`if signing in with ${provider} is cancelled or refused, customers can retry`, async ({ app, page, login }) => {
    await app.open()
    await login.openEmailLogin()
    const typed = { email: 'mila@dorva.example', password: 'halb getippt' }
    await login.fill(typed)
    const button = page.getByRole('button', { name }).filter({ visible: true })

    page.once('dialog', dialog => dialog.dismiss())
    await button.click()
    await login.acceptTerms()
    await expect(button).toBeEnabled()
    await expect(login.alert).toHaveCount(0)
    await login.expectFilled(typed)

    page.once('dialog', dialog => dialog.accept('refused'))
    await button.click()
    await page.getByTestId('tosModal.acceptButton').click()
    await login.answerAlert(errorMessage, german.loginScreen.disabledSocailRegistrationConfirm)

    if (await login.field('password').isHidden()) await login.openEmailLogin()
    page.once('dialog', dialog => dialog.accept('mila@dorva.example'))
    await button.click()
    await login.acceptTerms()
    await expect(login.app).toBeVisible()
    await login.expectNoTraceOf(`dev-${provider.toLowerCase()}:`)
  })
}
