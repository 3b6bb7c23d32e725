import { linkTo } from '../account/accountTest'
import { documentWithTabs, folder, themePicker } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'
import { atDorvaMitte, expect, places, test } from './placesTest'

test.describe("with access to the customer's location", () => {
  test.use({ permissions: ['geolocation'], geolocation: atDorvaMitte })

  test('the nearest places are loaded first, and the others when the customer scrolls', async ({ app, places, page }) => {
    const nextPages: string[] = []
    page.on('request', request => {
      if (request.url().includes('offset')) nextPages.push(request.url())
    })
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

  test("refreshing the list sorts the places by their distance from the customer's new location", async ({
    app,
    context,
    places,
  }) => {
    await app.open()
    await places.tab('Logos').click()
    await expect(places.rows.first()).toContainText('Dorva Mitte')
    await context.setGeolocation({ latitude: 48.2174, longitude: 16.4013 })
    await app.refresh()
    await expect(places.rows.first()).toContainText('Dorva Prater')
  })

  test.describe('with a second tab that lists the same places by name', () => {
    const byName = places('Alle', 'PlacesListWithIcons', { categoryId: 10, sortField: 'name', sortOrder: 'ascending' })
    const nearest = places('Nah', 'PlacesListWithIcons', { categoryId: 10 })
    test.use({ serverOptions: { document: documentWithTabs([nearest, byName]) } })

    test('the nearest places come first again when the customer returns to them', async ({ app, places }) => {
      await app.open()
      await expect(places.rows.first()).toContainText('Dorva Mitte')
      await places.tab('Alle').click()
      await expect(places.rows.first()).toContainText('Dorva Alsergrund Ost')
      await places.tab('Nah').click()
      await expect(places.rows.first()).toContainText('Dorva Mitte')
    })
  })

  test('customers can open a place from the map, and return to the list', async ({ app, places, page }) => {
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
    await expect(places.details).toBeVisible()
    await page.goBack()
    await page.getByTestId('locations.toggleMap').click()
    await expect(places.row(1)).toBeVisible()
  })

  test("the map only uses the customer's location while they see the map", async ({ app, places, page }) => {
    await page.addInitScript(() => {
      const { watchPosition, clearWatch } = Geolocation.prototype
      const watches = new Set<number>()
      Geolocation.prototype.watchPosition = function (...options) {
        const id = watchPosition.apply(this, options)
        watches.add(id)
        return id
      }
      Geolocation.prototype.clearWatch = function (id) {
        watches.delete(id)
        clearWatch.call(this, id)
      }
      Object.assign(window, { watches })
    })
    const watches = () => page.evaluate(() => (window as unknown as { watches: Set<number> }).watches.size)
    await app.open()
    await places.tab('Filialen').click()
    await page.getByTestId('locations.toggleMap').click()
    await expect.poll(watches).toBe(1)
    await places.tab('Logos').click()
    await expect.poll(watches).toBe(0)
    await places.tab('Filialen').click()
    await expect.poll(watches).toBe(1)
  })

  test('the map follows the keyboard focus from pin to pin', async ({ app, places, page }) => {
    await app.open()
    await places.tab('Filialen').click()
    await page.getByTestId('locations.toggleMap').click()
    await expect(page.getByTestId('map.pin.1')).toBeVisible()
    await page.getByTestId('map').focus()
    for (let pin = 0; pin < 5; pin++) {
      await page.keyboard.press('Tab')
      await expect(page.locator('[data-testid^="map.pin."]:focus')).toBeInViewport({ ratio: 1 })
    }
    await page.keyboard.press('Enter')
    await expect(page.locator('[data-testid^="place.item."]').filter({ visible: true })).toBeVisible()
    await expect(page.locator('[data-testid^="map.pin."]:focus')).toBeVisible()
  })

  test('places that are close together on the map are shown as a group', async ({ app, places, page }) => {
    await app.open()
    await places.tab('Logos').click()
    await page.getByTestId('locations.toggleMap').filter({ visible: true }).click()
    await expect(page.getByRole('button', { name: /^\d+ Standorte$/ }).first()).toBeVisible()
  })

  test('if the groups on the map fail to load, the retry button loads them', async ({ app, places, page }) => {
    await app.open()
    await places.tab('Logos').click()
    await expect(places.rows.first()).toBeVisible()
    await app.control('POST', 'rules', { match: 'GET clients/*', status: 500 })
    await page.getByTestId('locations.toggleMap').filter({ visible: true }).click()
    const retry = page.getByTestId('emptyState.retry').filter({ visible: true })
    // The message must lie on the map. If it made the map smaller, the map would load again and again. It may appear twice, because
    // the map loads once more when it knows its region.
    await expect(async () => {
      const [message, map] = [await retry.boundingBox(), await page.getByTestId('map').boundingBox()]
      expect(message!.y).toBeLessThan(map!.y + map!.height)
    }).toPass()
    await app.control('DELETE', 'rules')
    await expect(async () => {
      // The button is gone if the map has already tried again by itself.
      if (await retry.isVisible()) await retry.click({ timeout: 1000 })
      await expect(page.getByRole('button', { name: /^\d+ Standorte$/ }).first()).toBeVisible({ timeout: 1000 })
    }).toPass()
  })
})

test('a search for places stays active when the customer changes the category, and ends when they close it', async ({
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
  await expect(page.getByText('Es konnten keine Einträge für diese Suche gefunden werden')).toBeVisible()
  await page.getByTestId('locations.searchField.clear').click()
  await expect(places.rows.first()).toContainText('DORVA ALSERGRUND')

  await page.getByTestId('locations.search').click()
  await places.search.fill('mitte')
  await expect(places.rows).toHaveCount(1)
  await page.getByTestId('locations.search').click()
  await expect(places.search).toBeHidden()
  await expect(places.rows.first()).toContainText('DORVA ALSERGRUND')
})

test.describe("while the browser asks for permission to use the customer's location", () => {
  test.beforeEach(({ page }) =>
    page.addInitScript(position => {
      const allowed = new Promise(resolve => document.addEventListener('allowLocation', resolve))
      navigator.geolocation.getCurrentPosition = async found => {
        await allowed
        found({ coords: position } as GeolocationPosition)
      }
      const ask = navigator.permissions.query.bind(navigator.permissions)
      navigator.permissions.query = async question =>
        question.name === 'geolocation' ? ({ state: 'prompt' } as PermissionStatus) : ask(question)
    }, atDorvaMitte),
  )

  test('places are already listed by name', async ({ app, places }) => {
    await app.open()
    await places.tab('Filialen').click()
    await expect(places.rows.first()).toContainText('DORVA ALSERGRUND')
  })

  test('the map begins with all places, because the first one by name may be far away', async ({ app, places, page }) => {
    await app.open()
    await places.tab('Filialen').click()
    await page.getByTestId('locations.toggleMap').click()
    for (const pin of [1, 20, 40]) await expect(page.getByTestId(`map.pin.${pin}`)).toBeInViewport()
  })

  test('the customer can allow it before the list has loaded, and the nearest places come first', async ({
    app,
    places,
    page,
  }) => {
    const request = await intercept(page, 'GET', /sort=name/)
    await app.open()
    await places.tab('Filialen').click()
    await request.isSent()
    await page.evaluate(() => document.dispatchEvent(new Event('allowLocation')))
    await request.pass()
    await expect(places.rows.first()).toContainText('DORVA MITTE')
  })
})

test('favourite places are kept after a restart', async ({ app, places, page }) => {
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

test('if the customer marks a favourite place in each of two browser tabs, both tabs show both favourites', async ({
  app,
  places,
  page,
  context,
}) => {
  const mark = (tab: typeof page, index: number) => tab.locator('[data-testid^="favorite."]').nth(index)
  // Without this, a permission dialog would cover the list in the second tab.
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation(atDorvaMitte)
  await app.open()
  await places.tab('Filialen').click()
  const other = await context.newPage()
  await other.goto(page.url())
  await other.getByRole('tab', { name: 'Filialen' }).click()
  await expect(mark(other, 1)).toBeVisible()
  await Promise.all([mark(page, 0).click(), mark(other, 1).click()])
  for (const start of ['at once', 'after a restart']) {
    await test.step(start, async () => {
      for (const index of [0, 1]) await expect(mark(page, index)).toHaveAccessibleName(/entfernen/i)
    })
    await page.reload()
    await places.tab('Filialen').click()
  }
})

test.describe('in a folder', () => {
  const photos = places('Filialen', 'PlacesListScreen', { categoryId: 10 })
  test.use({ serverOptions: { document: documentWithTabs([folder('Mehr', [photos]), themePicker()], [photos]) } })

  test('a list of places keeps the chosen category when the customer leaves it', async ({ app, places, page }) => {
    await app.open()
    const open = page.getByRole('button', { name: 'Filialen' })
    await open.click()
    await expect(places.rows.first()).toContainText('DORVA ALSERGRUND')
    await places.chooseCategory('Rösterei')
    await expect(places.rows.first()).toContainText('DORVA NORD')
    await page.getByTestId('button.header.back').filter({ visible: true }).click()
    // Without this pause, the app would ignore the press as part of a double tap.
    await page.waitForTimeout(400)
    await open.click()
    await expect(places.rows.first()).toContainText('DORVA NORD')
  })
})

test('the lower ends of letters in a list are visible', async ({ app, places, page }) => {
  await app.open()
  await places.tab('Logos').click()
  const name = places.rows.getByText('Dorva Alsergrund Ost', { exact: true })
  await expect(name).toHaveCSS('overflow', 'clip')
  // Its letters are longer than those of the sample client's other font.
  await name.evaluate(async text => {
    text.style.fontFamily = 'OpenSans'
    await document.fonts.load('bold 15px OpenSans')
  })
  const { x, y, width, height } = (await name.boundingBox())!
  const draw = () => page.screenshot({ clip: { x, y, width, height: height + 3 } })
  const clipped = await draw()
  await name.evaluate(text => {
    text.style.overflow = 'visible'
  })
  expect(clipped.equals(await draw())).toBe(true)
})

test.describe('with the search on the left', () => {
  const logos = places('Logos', 'PlacesListWithIcons', {})
  const photos = places('Filialen', 'PlacesListScreen', { enableSearch: 'yes' })
  test.use({ serverOptions: { document: documentWithTabs([themePicker(), logos, photos]) } })

  test('a list of places with a search button also has a back button', async ({ app, page }) => {
    await app.open(linkTo({ open_type: 'modal_screen', screen: 'tarvik.locations.PlacesListScreen' }))
    await expect(page.getByTestId('locations.search')).toBeVisible()
    await page.getByTestId('locations.toggleMap').filter({ visible: true }).click()
    await expect(page.getByTestId('locations.search')).toBeHidden()
    await page.getByTestId('button.header.back').filter({ visible: true }).click()
    await expect(page.getByRole('tab', { name: 'Logos' })).toBeVisible()
  })
})
