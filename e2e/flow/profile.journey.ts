import { documentWithTabs, entry } from '../clientDocument'
import { expect, german, test } from './flowTest'

const account = entry('Konto', 'tarvik.loyalty.GenericScreen', { settings: { configurationKey: 'account_screen' } })
test.use({ serverOptions: { document: documentWithTabs([account]) } })

test('the profile shows what is stored, and keeps what is changed, emptied and switched off', async ({ app, page, flow }) => {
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
  await flow.input('account_edit_screen.first_name').fill('Milena')
  await flow.input('register_screen_1.city').fill('')
  await newsletter.click()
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
  expect(profile.custom_fields).toContainEqual({ key: 'size', value: 'large' })
})

test('a stored value that breaks a rule of the client does not block a field that is not shown', async ({ app, page, flow }) => {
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
