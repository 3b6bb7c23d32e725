import { expect, spoken, test } from './loginTest'

const shown = { editable: true, show_in_app: true }
const optional = { ...shown, ask_after_login: true }
const settings = { auth: { attributes: { city: shown, gender: optional, birthday: optional, country: optional } } }

for (const { language, locale, texts } of spoken) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('a new customer registers in two steps; a taken address leads back to the first', async ({ app, page, login }) => {
      await app.control('PATCH', 'settings', settings)
      await app.open()
      await page.getByRole('button', { name: texts.registerButtonText, exact: true }).click()
      const next = page.getByRole('button', { name: texts.registerScreen.registerButtonText, exact: true })
      await next.click()
      await login.answerAlert(texts.errorMessages.emptyFields)

      const typed = {
        email: 'mila@dorva.example',
        emailRepeat: 'mila@dorva.example',
        firstName: 'Ida',
        lastName: 'Kern',
        password: 'kaffee-mit-milch',
      }
      for (const [name, text] of Object.entries(typed)) await login.field(name).fill(text)
      await expect(login.field('password')).toHaveAttribute('autocomplete', 'new-password')
      await next.click()

      await login.field('gender').click()
      await page.getByText(texts.registerScreen.genderFemaleText, { exact: true }).click()
      await login.field('birthday').click()
      await page.locator('input[type=date]').fill('1994-03-31')
      await page.getByRole('button', { name: texts.vrelDatePicker.confirmButtonText }).click()
      await expect(login.field('birthday')).toHaveText('31.03.1994')
      await login.field('countryPicker').click()
      await page.getByLabel(texts.countryPicker.placeholder).fill(texts.countries.AT.toLowerCase())
      await page.getByTestId('country.AT').click()

      await next.click()
      await page.getByRole('button', { name: texts.tosModalRejectText }).click()
      await next.click()
      await page.getByTestId('tosModal.checkbox').click()
      await page.getByRole('button', { name: texts.tosModalAcceptText }).click()
      await login.answerAlert(texts.errorMessages.userAlreadyExists)
      for (const [name, text] of Object.entries(typed)) await expect(login.field(name)).toHaveValue(text)

      await login.field('email').fill('ida@dorva.example')
      await login.field('emailRepeat').fill('ida@dorva.example')
      await next.click()
      await expect(login.field('birthday')).toHaveText('31.03.1994')
      await expect(login.field('countryPicker')).toContainText(texts.countries.AT)
      await next.click()
      await page.getByRole('button', { name: texts.tosModalAcceptText }).dblclick()
      await expect(login.app).toBeVisible()
      await login.expectNoTraceOf(typed.password)

      const sent = (await app.requests()).filter(({ path }) => path.includes('/users/create'))
      expect(sent.map(({ status }) => status)).toEqual([400, 201])
    })
  })
}

test('the back button leads to the step before, and leaves the registration from the first', async ({ app, page, login }) => {
  await app.control('PATCH', 'settings', settings)
  await app.open()
  await page.getByTestId('auth.registerButton').click()
  const typed = { email: 'ida@dorva.example', emailRepeat: 'ida@dorva.example', firstName: 'Ida', lastName: 'Kern' }
  for (const [name, text] of Object.entries(typed)) await login.field(name).fill(text)
  await login.field('password').fill('kaffee-mit-milch')
  await page.getByTestId('button.submit').click()
  await expect(login.field('birthday')).toBeVisible()
  const back = page.getByRole('button', { name: 'Zurück' }).filter({ visible: true })
  await back.click()
  for (const [name, text] of Object.entries(typed)) await expect(login.field(name)).toHaveValue(text)
  await back.click()
  await expect(page.getByTestId('auth.registerButton')).toBeVisible()
})
