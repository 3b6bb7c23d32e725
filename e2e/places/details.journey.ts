import { linkTo } from '../account/accountTest'
import { expect, test } from './placesTest'

const details = (placeId: number) =>
  linkTo({ open_type: 'app_screen', screen: 'tarvik.locations.PlaceDetails', props: { placeId: String(placeId) } })

test('customers can see the opening hours of a place, and make the place their favourite', async ({ app, places, page }) => {
  await page.clock.setFixedTime(new Date('2026-12-21T12:00:00+01:00'))
  await app.open(details(2))
  await expect(places.details).toContainText('DORVA RING')
  await expect(places.details).toContainText('Montag: 07:00-11:30 13:00-22:00')
  await expect(places.details).toContainText('Prämien')
  await expect(page.getByTestId('item.location')).toContainText('Kärntner Ring 9, 1010 Wien')
  await page.getByTestId('FAVOURITE_BUTTON').click()
  await expect(page.getByTestId('SELECTED_LOCATION_LABEL')).toBeVisible()
  await app.open(details(2))
  await expect(page.getByTestId('SELECTED_LOCATION_LABEL')).toBeVisible()
})

test('if a place fails to load, the retry button loads it', async ({ app, places, page }) => {
  await app.control('POST', 'rules', { match: 'GET clients/*', status: 500 })
  await app.open(details(1))
  const retry = page.getByTestId('emptyState.retry').filter({ visible: true })
  await expect(retry).toBeVisible()
  await app.control('DELETE', 'rules')
  await retry.click()
  await expect(places.details).toContainText('DORVA MITTE')
})

const map = (props: object) => linkTo({ open_type: 'app_screen', screen: 'tarvik.locations.SinglePlaceMap', props })

test("a link opens the map of a place, or a message if the link doesn't name a place", async ({ app, page }) => {
  await app.open(map({ placeId: '2' }))
  await expect(page.getByTestId('map.pin.2')).toBeVisible()
  await app.open(map({}))
  await expect(page.getByTestId('placeDetails.unset')).toBeVisible()
})

test('if a place has moved, its map shows the new position when the customer returns', async ({ app, page }) => {
  await app.open(map({ placeId: '2' }))
  await expect(page.getByTestId('map.pin.2')).toBeInViewport()
  const moved = { id: 2, name: 'Dorva Linz', address: { location: { coordinates: [14.29, 48.31] } } }
  await app.control('POST', 'rules', { match: 'GET clients/*/locations', body: [moved] })
  await app.leaveAndReturn()
  await expect(page.getByRole('button', { name: 'Dorva Linz' })).toBeInViewport()
})

test.describe("with a home screen built from the client's settings", () => {
  test.use({ serverOptions: {} })

  test("the home screen shows whether the customer's preferred place is open", async ({ app, page }) => {
    await app.open()
    const place = page.getByTestId('preferredLocation.place')
    await expect(place).toContainText('Dorva Mitte')
    await expect(place).toContainText(/Offen|Geschlossen/)
    await place.click()
    await expect(page.getByTestId('screen.placeDetails').filter({ visible: true })).toContainText('DORVA MITTE')
  })

  test("until the customer's location is found, a spinner appears instead of the places to choose from", async ({
    app,
    context,
    page,
  }) => {
    await context.grantPermissions(['geolocation'])
    await page.addInitScript(() => {
      navigator.geolocation.getCurrentPosition = () => {}
    })
    await app.control('PATCH', 'users/mila', { profile: { custom_fields: [] } })
    await app.open()
    await page.getByTestId('PICKER_MODAL').click()
    await expect(page.getByTestId('locations.picker').getByRole('progressbar')).toBeVisible()
  })
})
