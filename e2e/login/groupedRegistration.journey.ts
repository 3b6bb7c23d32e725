import { groupedRegistration } from '../../dev/api/features/controls/samples'
import { expect, german, statusesOf, test } from './loginTest'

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
