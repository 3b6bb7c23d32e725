import { expect, samplePassword, test } from './loginTest'

test('customers who have to choose their favourite place can search for it', async ({ app, page, login }) => {
  await page.route(/custom-fields/, async route => {
    const response = await route.fetch()
    const fields: { key: string }[] = await response.json()
    await route.fulfill({ response, json: fields.map(field => ({ ...field, required: field.key === 'fav-location' })) })
  })
  await app.control('PATCH', 'users/mila', { profile: { custom_fields: [] } })
  await app.open()
  await login.openEmailLogin()
  await login.fill({ email: 'mila@dorva.example', password: samplePassword })
  await login.field('password').press('Enter')

  const field = page.getByTestId(/fav-location/)
  await field.click()
  await page.getByTestId('locations.picker.search').fill('nor')
  await page.getByTestId('place.item.3').filter({ visible: true }).click()
  await expect(field).toContainText('Dorva Nord')
  await page.getByTestId('button.submit').click()
  await expect(login.app).toBeVisible()
})
