import type { Page } from '../app'
import { expect, german, test } from './flowTest'

/** Fields that can't be filled in, and so must not block the login. */
const broken = [null, { key: 'mood', name: 'Laune', type: 'select', required: true, metadata: { choices: [null] } }]

/** Makes only these custom fields required. Also adds fields that can't be filled in. */
const require = (page: Page, ...keys: string[]) =>
  page.route(/custom-fields/, async route => {
    const response = await route.fetch()
    const fields: { key: string }[] = await response.json()
    await route.fulfill({
      response,
      json: [...fields.map(field => ({ ...field, required: keys.includes(field.key) })), ...broken],
    })
  })

const { loginFlow } = german

test("the registration asks for the client's required custom fields, at most four on each step", async ({ app, page, flow }) => {
  await require(page, 'newsletter', 'size', 'first_visit', 'nickname', 'cups', 'fav-location')
  await app.open()
  await flow.identify('ida@dorva.example')
  await flow.fill({
    'register_screen_0.first_name': 'Ida',
    'register_screen_0.last_name': 'Kern',
    'register_screen_0.password': 'kaffee-mit-milch',
  })
  await flow.next().click()
  await flow.input('register_screen_1.city').fill('Linz')
  await flow.next().click()

  await expect(page.getByText(loginFlow.genericDataSectionTitle, { exact: true })).toBeVisible()
  await expect(page.getByText('Schritt 3/5')).toBeVisible()
  await expect(flow.input('register_screen_2.size')).toContainText('Mittel')
  await flow.next().click()
  await flow.answerAlert(german.errorMessages.emptyFields)
  await flow.input('register_screen_2.first_visit').click()
  await page.locator('input[type=date]').fill('2020-12-24')
  await page.getByRole('button', { name: german.vrelDatePicker.confirmButtonText }).click()
  await flow.input('register_screen_2.nickname').fill('1')
  await flow.next().click()
  await flow.answerAlert('Bitte 2 bis 12 Buchstaben eingeben.')
  await flow.input('register_screen_2.nickname').fill('Ida')
  await flow.next().click()

  await flow.input('register_screen_3.cups').fill('3')
  await flow.next().click()
  await flow.answerAlert(german.errorMessages.emptyFields)
  await expect(flow.input('register_screen_3.fav-location')).toHaveAccessibleName(/^Lieblingsfiliale/)
  await flow.input('register_screen_3.fav-location').click()
  await page.getByTestId('locations.picker').getByRole('button').first().click()
  await flow.next().click()
  await page.getByRole('checkbox').click()
  await flow.next().click()
  await expect(flow.app).toBeVisible()
  const { custom_fields } = await app.control('PATCH', 'users/ida', {})
  expect(Object.fromEntries(custom_fields.map(({ key, value }: { key: string; value: unknown }) => [key, value]))).toEqual({
    newsletter: false,
    size: 'medium',
    first_visit: '2020-12-24',
    nickname: 'Ida',
    cups: '3',
    'fav-location': expect.any(Number),
  })
})

test("the registration leaves out a step whose only question doesn't concern the customer", async ({ page, app, flow }) => {
  const required_conditions = [{ key: 'user.city', allowed_values: ['Linz'] }]
  await page.route(/custom-fields/, async route => {
    const response = await route.fetch()
    const fields: { key: string }[] = await response.json()
    const [cups] = fields.filter(({ key }) => key === 'cups')
    await route.fulfill({ response, json: [{ ...cups, required: true, required_conditions }] })
  })
  await app.open()
  await flow.identify('ida@dorva.example')
  await expect(page.getByText('Schritt 1/3')).toBeVisible()
  await flow.fill({
    'register_screen_0.first_name': 'Ida',
    'register_screen_0.last_name': 'Kern',
    'register_screen_0.password': 'kaffee-mit-milch',
  })
  await flow.next().click()
  await flow.input('register_screen_1.city').fill('Graz')
  await flow.next().click()
  await expect(page.getByText('Schritt 3/3')).toBeVisible()
  await expect(page.getByRole('checkbox')).toBeVisible()

  await flow.back.click()
  await flow.input('register_screen_1.city').fill('Linz')
  await flow.next().click()
  await expect(flow.input('register_screen_2.cups')).toBeVisible()
  await expect(page.getByText('Schritt 3/4')).toBeVisible()
})

test('a signed-in customer is only asked for required fields that their profile lacks', async ({ app, page, flow }) => {
  await require(page, 'cups', 'size')
  await app.signIn('mila')
  await app.open()
  await expect(flow.input('register_screen_2.size')).toHaveCount(0)
  await flow.input('register_screen_2.cups').fill('4')
  await flow.next().click()
  await expect(flow.app).toBeVisible()
})
