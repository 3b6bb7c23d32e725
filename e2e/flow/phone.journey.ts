import type { App } from '../app'
import { expect, german, test } from './flowTest'

const { loginFlow } = german
const mila = '6601000000'

/** What the server answered to logins with a number. */
const logins = async (app: App) =>
  (await app.requests()).filter(({ path }) => path.includes('/users/google-signin')).map(({ status }) => status)

test('a customer signs in with her number: the sixth digit of the code is enough', async ({ app, page, flow }) => {
  await app.open()
  await flow.identify(mila)
  const code = flow.input('phone_auth_confirmation.code')
  await expect(code).toBeFocused()
  await expect(code).toHaveAttribute('autocomplete', 'one-time-code')
  await code.fill('11111')
  await expect(flow.next()).toBeDisabled()
  await code.fill('111111')
  await flow.alert.getByRole('button').click()
  await expect(code).toHaveValue('111111')
  expect(await logins(app)).toEqual([])

  // Typed anew while the first try is on its way, the code is not sent twice.
  await code.fill('12345')
  await code.pressSequentially('6')
  await expect(flow.app).toBeVisible()
  expect(await logins(app)).toEqual([200])
  await flow.expectNoTraceOf('123456')
  expect(await page.evaluate(() => JSON.stringify(history.state) ?? '')).not.toContain(mila)
})

test('a new number needs the terms first; the country in front of it can be changed', async ({ app, page, flow }) => {
  await app.open()
  await flow.identify('1511234567')
  await page.getByTestId('tosModal.rejectButton').click()
  await page.getByTestId('loginFlow.callingCode').click()
  await page.getByTestId('country.DE').click()
  await expect(page.getByTestId('loginFlow.callingCode')).toContainText('DE +49')
  await flow.next().click()
  await page.getByTestId('tosModal.checkbox').click()
  await page.getByTestId('tosModal.acceptButton').click()
  await page.getByRole('link', { name: loginFlow.sendAgainLinkText }).click()
  await flow.next().click()
  await page.getByTestId('tosModal.acceptButton').click()
  await flow.input('phone_auth_confirmation.code').fill('123456')

  // He has an account now, and the client wants to know more.
  await expect(page.getByText(loginFlow.entryVerificationScreenTitle)).toBeVisible()
  await expect(flow.back).toHaveCount(0)
  await flow.fill({ 'register_screen_0.first_name': 'Ida', 'register_screen_0.last_name': 'Kern' })
  await flow.next().click()
  await flow.input('register_screen_1.city').fill('Kiel')
  await flow.next().click()
  await expect(flow.app).toBeVisible()
  const profile = await app.control('PATCH', 'users/491511234567', {})
  expect(profile).toMatchObject({ phone_number: '+491511234567', first_name: 'Ida', address: { city: 'Kiel' } })
})

test('a number that gets no message is refused, and an address that the server suspects is warned of', async ({
  app,
  page,
  flow,
}) => {
  await app.open()
  await flow.identify('6600001111')
  await page.getByTestId('tosModal.checkbox').click()
  await page.getByTestId('tosModal.acceptButton').click()
  await flow.alert.getByRole('button').click()
  await flow.input('login_screen_1.identifier').fill('zweit@dorva.example')
  await flow.next().click()
  await flow.answerAlert(loginFlow.fraudAlertTitle, loginFlow.fraudAlertCloseButtonText)
  await expect(flow.screen('login_screen_1')).toBeVisible()
  await flow.next().click()
  await flow.answerAlert(loginFlow.fraudAlertTitle, loginFlow.fraudAlertContinueButtonText)
  await expect(flow.screen('register_screen_0')).toBeVisible()
})
