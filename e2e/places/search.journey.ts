import { atDorvaMitte, expect, test } from './placesTest'

test.use({ permissions: ['geolocation'], geolocation: atDorvaMitte })

const shortcut = { title: 'Unsere Filialen', settings: { categoryId: 10 } }
const mapItem = { extension: 'tarvik.locations', props: { shortcut } }

test('the search for places can be opened from the header, and starts empty each time', async ({ app, page }) => {
  await app.control('PATCH', 'settings', { navigation: { navigation_bar_right_components: [mapItem] } })
  await app.open()
  const opener = page.getByTestId('locations.openMap').filter({ visible: true })
  await opener.click()
  await expect(page.getByTestId('map.pin.1')).toBeVisible()
  const search = page.getByTestId('locations.searchBox').filter({ visible: true })
  await search.click()
  // This place is too far away for the first page of the list.
  await search.fill('ottakring park')
  await page.getByTestId('locations.listItem48').click()
  await expect(page.getByTestId('placeDetailsView').filter({ visible: true })).toContainText('Dorva Ottakring Park')

  await page.getByTestId('modal.close').click()
  await expect(page.getByTestId('modal.close')).toBeHidden()
  await opener.click()
  await page.getByTestId('locations.toggleMap').filter({ visible: true }).click()
  await expect(search).toHaveValue('')
  await expect(page.getByTestId('locations.listItem1')).toBeVisible()
  await expect(page.getByTestId('locations.listItem7')).toBeVisible()
})

test.describe('for a customer who has refused access to their location', () => {
  test.use({ permissions: [] })

  test("the question about the location doesn't replace the map with the list", async ({ app, page }) => {
    await app.control('PATCH', 'settings', { navigation: { navigation_bar_right_components: [mapItem] } })
    await app.open()
    const opener = page.getByTestId('locations.openMap').filter({ visible: true })
    await opener.click()
    await expect(page.getByTestId('map.pin.1')).toBeVisible()
    await page.getByTestId('modal.close').click()
    await expect(page.getByTestId('modal.close')).toBeHidden()
    // The app asks after the second refusal.
    await opener.click()
    await page.getByRole('button', { name: 'Abbrechen' }).click()
    // On slow devices, the browser moves the focus there by itself while the question opens or closes.
    await page.getByTestId('locations.searchBox').focus()
    await expect(page.getByTestId('locations.toggleMap')).toHaveText('Liste')
    await expect(page.getByTestId('map.pin.1')).toBeVisible()
  })
})

test("the map of a place that was found by the search shows the place's card", async ({ app, places, page }) => {
  await app.open()
  await places.tab('Filialen').click()
  await page.getByTestId('locations.search').click()
  await places.search.fill('ottakring park')
  await places.row(48).click()
  await page.getByTestId('placeDetails.map').click()
  await expect(page.getByTestId('screen.placeMap').getByTestId('place.item.48')).toContainText('Dorva Ottakring Park')
})

test('pressing a place in the list shows its details on a sheet, and pressing the sheet or Escape closes it', async ({
  app,
  places,
  page,
}) => {
  await app.open()
  await places.tab('Karte').click()
  await page.getByTestId('locations.listItem1').click()
  const sheet = page.getByTestId('placeDetailsView')
  await expect(sheet).toContainText('Wollzeile 14')
  await sheet.click()
  await expect(sheet).toBeHidden()

  await page.keyboard.press('Enter')
  await expect(sheet).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(sheet).toBeHidden()
  await expect(page.getByRole('button').filter({ has: page.getByTestId('locations.listItem1') })).toBeFocused()
})
