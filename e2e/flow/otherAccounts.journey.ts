import type { Page } from '../app'
import { expect, german, test } from './flowTest'

/** Signs in with another service: presses its button, accepts the terms, and answers the service's dialog. */
async function signInWith(page: Page, button: string, account: string | null) {
  page.once('dialog', dialog => (account === null ? dialog.dismiss() : dialog.accept(account)))
  await page.getByRole('button', { name: button }).click()
  const box = page.getByTestId('tosModal.checkbox')
  if (!(await box.isChecked())) await box.click()
  await page.getByTestId('tosModal.acceptButton').click()
}

test('if the server refuses a login with Google, customers can retry', async ({ app, page, flow }) => {
  await app.open()
  await signInWith(page, 'Mit Google anmelden', 'refused')
  await flow.answerAlert(german.loginScreen.google.message)
  await expect(flow.screen('login_screen_0')).toBeVisible()
  await signInWith(page, 'Mit Google anmelden', 'mila@dorva.example')
  await expect(flow.app).toBeVisible()
})

test("new customers who sign in with Facebook are only asked for data that Facebook doesn't provide", async ({
  app,
  page,
  flow,
}) => {
  await app.open()
  await signInWith(page, 'Mit Facebook anmelden', 'ida@dorva.example')
  await expect(page.getByText(german.loginFlow.entryVerificationScreenTitle)).toBeVisible()
  await flow.fill({ 'register_screen_0.first_name': 'Ida', 'register_screen_0.last_name': 'Kern' })
  await flow.next().click()
  await flow.input('register_screen_1.city').fill('Linz')
  await flow.next().click()
  await expect(flow.app).toBeVisible()
})

test("customers can sign in by phone from the client's own start screen", async ({ app, page, flow }) => {
  const components = [{ id: 'sms', name: 'LegacyFirebasePhoneAuthButton', props: { testID: 'sms' } }]
  await app.control('PATCH', 'settings', { navigation: { screens: { login_screen_0: { components } } } })
  await app.open()
  await page.getByTestId('sms').click()
  await page.getByTestId('tosModal.checkbox').click()
  await page.getByTestId('tosModal.acceptButton').click()
  await page.getByTestId('input.phonenumber').fill('6601000000')
  await page.getByTestId('firebase-phone-auth.nextButton').click()
  await page.getByTestId('input.otp').fill('123456')
  await expect(flow.app).toBeVisible()
})
