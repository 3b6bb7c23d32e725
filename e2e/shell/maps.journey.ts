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

test('the map still shows streets when customers zoom in as far as possible', async ({ app, page }) => {
  await app.open('/?components=MapView')
  const map = page.getByTestId('components.MapView').locator('.leaflet-container').first()
  const tile = map.locator('.leaflet-tile-loaded').last()
  await expect(async () => {
    await map.press('Shift+Equal')
    // The map enlarges the tiles only at the last level.
    expect((await tile.boundingBox({ timeout: 2000 }))?.width).toBe(512)
  }).toPass()
})
