import { expect, test } from '../app'

test('pressing a pin on the map shows the name of the place', async ({ app, page }) => {
  await app.open('/?components=MapView')
  const maps = page.getByTestId('components.MapView')
  // The map's lower edge cuts off most of this pin.
  await maps
    .getByRole('button', { name: 'Dorva Mitte' })
    .first()
    .click({ position: { x: 20, y: 8 } })
  await expect(maps.getByText('Dorva Mitte', { exact: true })).toBeVisible()
})
