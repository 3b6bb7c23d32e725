import { expect, inVienna, test } from './placesTest'

test.describe('with the position', () => {
  test.use({ permissions: ['geolocation'], geolocation: inVienna })

  test('the nearest places come first, more of them on scrolling', async ({ app, places, page }) => {
    const nextPages: string[] = []
    page.on('request', request => request.url().includes('offset') && nextPages.push(request.url()))
    await app.open()
    await places.tab('Logos').click()
    await expect(places.rows.first()).toContainText('Dorva Mitte')
    await expect(places.rows.nth(1)).toContainText('km')
    await places.rows.first().hover()
    await expect(async () => {
      await page.mouse.wheel(0, 600)
      expect(nextPages).not.toEqual([])
    }).toPass()
  })

  test('a marker shows its card, and "Liste" leads back', async ({ app, places, page }) => {
    await app.open()
    await places.tab('Filialen').click()
    await page.getByTestId('locations.toggleMap').click()
    await page.getByTestId('map.pin.1').click()
    const card = page.getByTestId('place.item.1').filter({ visible: true })
    await expect(card).toContainText('Dorva Mitte')
    await card.click()
    await expect(places.details).toContainText('DORVA MITTE')
    await page.getByTestId('placeDetails.map').click()
    await expect(page.getByTestId('screen.placeMap').getByTestId('place.item.1')).toContainText('Dorva Mitte')
    await page.goBack()
    await page.goBack()
    await page.getByTestId('locations.toggleMap').click()
    await expect(places.row(1)).toBeVisible()
  })

  test('the server groups places for a map that shows the whole town', async ({ app, places, page }) => {
    await app.open()
    await places.tab('Logos').click()
    await page.getByTestId('locations.toggleMap').filter({ visible: true }).click()
    await expect(page.getByRole('button', { name: /^\d+ Standorte$/ }).first()).toBeVisible()
  })
})

test('without a position places are sorted by name; a search finds its own, the next category too', async ({
  app,
  places,
  page,
}) => {
  await app.open()
  await places.tab('Filialen').click()
  await expect(places.rows.first()).toContainText('DORVA ALSERGRUND')

  await page.getByTestId('locations.search').click()
  await places.search.fill('nord')
  await expect(places.rows).toHaveCount(1)
  await expect(places.rows).toContainText('DORVA NORD')
  await places.chooseCategory('Café')
  await expect(places.rows).toHaveCount(0)
  await page.getByTestId('locations.searchField.clear').click()
  await expect(places.rows.first()).toContainText('DORVA ALSERGRUND')
})

test('marked places are still marked after a restart', async ({ app, places, page }) => {
  await app.open()
  await places.tab('Filialen').click()
  const [first, second] = [0, 1].map(index => page.locator('[data-testid^="favorite."]').nth(index)) as [any, any]
  await first.click()
  await second.click()
  await expect(second).toHaveAccessibleName(/entfernen/i)
  await page.reload()
  await places.tab('Filialen').click()
  await expect(first).toHaveAccessibleName(/entfernen/i)
  await expect(second).toHaveAccessibleName(/entfernen/i)
})
