import { expect, statusesOf, test } from './loginTest'

// Customers, on-screen keyboards and browsers write the same text in different ways. The app must accept them all.

const numbers = [
  ['+49 151 23452221', '+4915123452221'],
  ['0049 (0) 151/2345 2221', '+4915123452221'],
  ['+43 (0) 660 1234567', '+436601234567'],
  ['0660 100 00 01', '+436601000001'],
] as const

test('phone numbers are accepted in common notations, with or without a country code', async ({ app, page, login }) => {
  await app.open()
  await page.getByTestId('auth.phoneButton').click()
  await login.acceptTerms()
  const number = page.getByTestId('input.phonenumber')
  for (const [typed, dialled] of numbers) {
    await number.fill(typed)
    await expect(number).toHaveValue(typed)
    await page.getByTestId('firebase-phone-auth.nextButton').click()
    const edit = page.getByTestId('firebase-phone-auth.editNumber')
    await expect(edit).toContainText(dialled)
    if (typed !== numbers.at(-1)![0]) await edit.click()
  }
  const code = page.getByTestId('input.otp')
  await code.fill('123 456')
  await expect(login.app).toBeVisible()
})

test('customers can register with spaces in their phone number and password', async ({ app, page, login }) => {
  const phone = { editable: true, show_in_app: true, required: true }
  await app.control('PATCH', 'settings', { auth: { attributes: { phone } } })
  await app.open()
  await page.getByTestId('auth.registerButton').click()
  await login.fill({
    email: 'Ida.Kern@Dorva.example',
    emailRepeat: 'Ida.Kern@Dorva.example',
    firstName: 'Ida ',
    lastName: 'Kern',
    password: 'kaffee mit milch',
    city: 'Linz',
    phone: '0660 123 45 67',
  })
  const created = page.waitForRequest(request => request.url().includes('/users/create/'))
  await page.getByTestId('button.submit').click()
  await login.acceptTerms()
  const { attributes } = (await created).postDataJSON().data
  expect(attributes).toMatchObject({ first_name: 'Ida', password: 'kaffee mit milch', phone_number: '06601234567' })
  await expect(login.app).toBeVisible()
  expect(await statusesOf(app, 'POST /users/create/')).toEqual([201])
})
