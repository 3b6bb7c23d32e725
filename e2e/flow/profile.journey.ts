import { documentWithTabs, entry } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'
import { expect, german, test } from './flowTest'

const account = entry('Konto', 'tarvik.loyalty.GenericScreen', { settings: { configurationKey: 'account_screen' } })
test.use({ serverOptions: { document: documentWithTabs([account]) } })

test('customers can change their profile, and clear a field that is optional', async ({ app, page, flow }) => {
  await app.control('PATCH', 'settings', { auth: { attributes: { city: { required: false } } } })
  await app.signIn('mila')
  await app.open()
  const open = page.getByTestId('button.editProfile')
  const save = page.getByRole('button', { name: german.loginFlow.saveButtonText })
  const newsletter = page.getByRole('switch')
  await open.click()
  await expect(flow.input('account_edit_screen.birthday')).toContainText('17.05.1990')
  await expect(page.getByTestId('register_screen_1.input.country')).toContainText('Österreich')
  await expect(page.getByTestId('account_edit_screen_0.input.size')).toContainText('Groß')
  await expect(newsletter).toBeChecked()

  await flow.input('account_edit_screen.first_name').fill('')
  await save.click()
  await flow.answerAlert(german.errorMessages.emptyFields)
  await expect(flow.input('account_edit_screen.first_name')).toBeInViewport({ ratio: 1 })
  await flow.input('account_edit_screen.first_name').fill('Milena')
  await flow.input('account_edit_screen.email').fill('')
  await save.click()
  await flow.answerAlert(german.errorMessages.badEmailAddress)
  await flow.input('account_edit_screen.email').fill('mila@dorva.example')
  await flow.input('register_screen_1.city').fill('')
  await newsletter.click()
  await page.getByTestId('account_edit_screen_0.input.size').click()
  await expect(page.getByRole('button', { name: 'Groß', exact: true })).toBeDisabled()
  await page.getByRole('button', { name: 'Mittel', exact: true }).click()
  await expect(page.getByTestId('account_edit_screen_0.input.size')).toContainText('Mittel')
  await app.control('POST', 'rules', { match: 'PATCH users/profile', status: 500, body: {}, times: 1 })
  await save.click()
  await flow.answerAlert(german.errorMessages.unexpectedError)
  await flow.expectFilled({ 'account_edit_screen.first_name': 'Milena', 'register_screen_1.city': '' })
  await save.click()

  await expect(page.getByTestId('profileDetails')).toContainText('Nicht zugestimmt')
  await open.click()
  await flow.expectFilled({ 'account_edit_screen.first_name': 'Milena', 'register_screen_1.city': '' })
  await expect(newsletter).not.toBeChecked()
  const profile = await app.control('PATCH', 'users/mila', {})
  expect(profile).toMatchObject({ first_name: 'Milena', birthday: '1990-05-17', address: { city: '', city_code: '1070' } })
  expect(profile.custom_fields).toContainEqual({ key: 'newsletter', value: false })
  expect(profile.custom_fields).toContainEqual({ key: 'size', value: 'medium' })
})

test("an invalid value in a hidden field doesn't block the profile form", async ({ app, page, flow }) => {
  const validators = { enabled: true, regex: '^\\d{4}$', error_message: 'Vier Ziffern, bitte' }
  await app.control('PATCH', 'settings', { auth: { attributes: { customer_id: { editable: false, validators } } } })
  await app.signIn('mila')
  await app.open()
  await page.getByTestId('button.editProfile').click()
  await expect(flow.input('account_edit_screen.customer_id')).toHaveCount(0)
  await flow.input('account_edit_screen.last_name').fill('Huber')
  await page.getByRole('button', { name: german.loginFlow.saveButtonText }).click()
  await expect(page.getByTestId('button.editProfile')).toBeVisible()
  expect(await app.control('PATCH', 'users/mila', {})).toMatchObject({ last_name: 'Huber', customer_id: '1000123' })
})

test("saving the profile form doesn't overwrite changes made on another device", async ({ app, page, flow }) => {
  await page.route(/users\/profile/, async route => {
    if (route.request().method() !== 'PATCH') return route.fallback()
    const response = await route.fetch()
    await route.fulfill({ response, status: 204, body: '' })
  })
  await app.signIn('mila')
  await app.open()
  await expect(page.getByTestId('button.editProfile')).toBeVisible()
  await app.control('PATCH', 'users/mila', { profile: { last_name: 'Huber', address: { street: 'Ringstraße' } } })
  await page.getByTestId('button.editProfile').click()
  await flow.expectFilled({ 'account_edit_screen.last_name': 'Huber', 'register_screen_1.street': 'Ringstraße' })
  await flow.input('register_screen_1.city').fill('Graz')
  const custom_fields = [{ key: 'newsletter', value: false }]
  const before = await app.control('PATCH', 'users/mila', {
    profile: { first_name: 'Milena', name: 'Milena Huber', custom_fields },
  })
  await page.getByRole('button', { name: german.loginFlow.saveButtonText }).click()
  await expect(page.getByTestId('profileDetails.city')).toContainText('Graz')
  expect(await app.control('PATCH', 'users/mila', {})).toEqual({ ...before, address: { ...before.address, city: 'Graz' } })
})

test("saving the profile doesn't close a screen that the customer has opened in the meantime", async ({ app, page, flow }) => {
  await app.signIn('mila')
  await app.open()
  await page.getByTestId('button.editProfile').click()
  const change = await intercept(page, 'PATCH', /users\/profile/)
  await flow.input('account_edit_screen.last_name').fill('Huber')
  await page.getByRole('button', { name: german.loginFlow.saveButtonText }).click()
  await change.isSent()
  await flow.back.click()
  // Without this pause, the app would ignore the press as part of a double tap.
  await page.waitForTimeout(450)
  await page.getByTestId('button.editProfile').click()
  await change.pass()
  await expect.poll(async () => (await app.control('PATCH', 'users/mila', {})).last_name).toBe('Huber')
  await page.waitForTimeout(500)
  await expect(flow.input('account_edit_screen.last_name')).toBeVisible()
})
