import { expect, test } from '../app'

test('a pressed pin is the chosen one', async ({ app, page }) => {
  await app.open('/?components=MapView')
  const maps = page.getByTestId('components.MapView')
  await maps.getByRole('button', { name: 'Dorva Mitte' }).first().click()
  await expect(maps.getByText('Dorva Mitte', { exact: true })).toBeVisible()
})
