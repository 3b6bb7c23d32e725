import { linkTo } from '../account/accountTest'
import { expect, type Page, test } from '../app'
import { documentWithTabs, entry, folder, languages, themePicker, withSettings } from '../clientDocument'

const byTopic = JSON.stringify({
  filters: [
    {
      attribute: 'topic',
      type: 'multi-select',
      label: 'Thema',
      options: [
        { value: 'tasting', name: 'Verkostungen' },
        { value: 'course', name: 'Kurse' },
      ],
    },
  ],
})

const clearBar = {
  canonicalType: 'tarvik.events.EventDetailsScreen',
  canonicalName: 'tarvik.events.ClearNavbarMediumEventDetailsScreen',
  settings: { navigationBarStyle: 'clear' },
}

const events = entry('Termine', 'tarvik.events.CompactListEventsScreen', {
  settings: { sortField: 'startTime', sortOrder: 'ascending', filterDefinition: byTopic },
  screenSettings: { listType: 'compact-list' },
  instead: [clearBar],
})

const nearest = entry('In der Nähe', 'tarvik.events.LargeListEventsScreen', {
  settings: { sortField: 'location', sortOrder: 'ascending' },
  screenSettings: { listType: 'large-list' },
})

test.use({ serverOptions: { document: documentWithTabs([folder('Inhalte', [events]), nearest, themePicker()], [events]) } })

test.beforeEach(({ app }) => app.signIn('mila'))

const shown = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true })

test('customers can find events on the map or with a filter, and add them to their calendar', async ({ app, page }) => {
  await app.open()
  await page.getByRole('button', { name: 'Termine' }).click()
  await expect(page.getByTestId('event.event-1')).toBeVisible()
  await page.getByTestId('event.event-1').locator('..').getByTestId('event.addToCalendar').click()

  await page.getByTestId('events.toggleMap').click()
  await page.getByRole('button', { name: 'Latte Art für Anfänger' }).first().dispatchEvent('click')
  await page.getByTestId('events.card').getByTestId('event.event-2').click()
  const details = shown(page, 'screen.event')
  await expect(details).toContainText('LATTE ART FÜR ANFÄNGER')
  await expect(details).toContainText(/Beginn:\s\w\w\s•\s\d+\.\s\S+\s•\s\d\d:\d\d/)
  await expect(details.getByTestId('event.map')).toContainText('Wollzeile 14')
  expect(await details.boundingBox()).toMatchObject({ y: 0 })
  await shown(page, 'button.header.back').click()

  await page.getByTestId('events.toggleMap').click()
  await shown(page, 'iconNode.filter_icon').click()
  await page.getByText('Verkostungen', { exact: true }).click()
  await expect(page.getByTestId('event.event-2')).toBeHidden()
  await expect(page.getByTestId('event.event-4')).toBeVisible()
  await shown(page, 'button.header.back').click()
  await expect(page.getByRole('button', { name: 'Termine' })).toBeVisible()
})

test('if a café has several events, pressing its pin on the map shows the next one, and pressing it again the one after that', async ({
  app,
  page,
}) => {
  await page.route(/events\/\?/, async route => {
    const response = await route.fetch()
    const json = await response.json()
    for (const { attributes } of json.data) attributes.location = { latitude: 48.2, longitude: 16.37, formattedAddress: 'Ring 1' }
    await route.fulfill({ response, json })
  })
  await app.open()
  await page.getByRole('button', { name: 'Termine' }).click()
  const ids = (place: Page | ReturnType<Page['getByTestId']>) => place.getByTestId(/^event\.event-\d+$/)
  await expect(ids(page).nth(1)).toBeVisible()
  const next = await Promise.all([0, 1].map(index => ids(page).nth(index).getAttribute('data-testid')))
  await page.getByTestId('events.toggleMap').click()
  for (const id of next) {
    // The map becomes smaller when the card appears.
    const pin = (await page.locator('[data-testid^="map.pin."]').first().boundingBox())!
    await page.mouse.click(pin.x + pin.width / 2, pin.y + pin.height / 2)
    await expect(ids(page.getByTestId('events.card'))).toHaveAttribute('data-testid', id!)
  }
})

test('the map of events follows the search', async ({ app, page }) => {
  await app.open()
  await page.getByRole('button', { name: 'Termine' }).click()
  await shown(page, 'content.search').fill('latte')
  await expect(page.getByTestId('event.event-1')).toBeHidden()
  await page.getByTestId('events.toggleMap').click()
  await expect(page.getByRole('button', { name: 'Latte Art für Anfänger' }).first()).toBeInViewport()
  await shown(page, 'content.search').fill('')
  // These events are in another café.
  await expect(page.getByRole('button', { name: 'Cupping: vier Länder' }).first()).toBeInViewport()
  // This event has no position, so the list replaces the map.
  await shown(page, 'content.search').fill('online')
  await expect(page.getByTestId('event.event-27')).toBeVisible()
  await shown(page, 'iconNode.filter_icon').click()
  await page.getByText('Verkostungen', { exact: true }).click()
  await expect(page.getByText('Keine Termine passen zu deinen Filtern')).toBeVisible()
})

test('the map can be opened even if the first events of the list take place online, and the others fail to load at first', async ({
  app,
  page,
}) => {
  await page.route(/events\/\?(?!.*offset)/, async route => {
    const response = await route.fetch()
    const json = await response.json()
    for (const { attributes } of json.data) attributes.location = null
    await route.fulfill({ response, json })
  })
  await page.route(/events\/\?.*offset/, route => route.abort(), { times: 1 })
  await app.open()
  await page.getByRole('button', { name: 'Termine' }).click()
  await page.getByTestId('events.toggleMap').click()
  await shown(page, 'emptyState.retry').click()
  await expect(page.locator('[data-testid^="map.pin."]').first()).toBeInViewport()
})

test('a link can open an event that no list has loaded yet', async ({ app, page }) => {
  await app.control('POST', 'rules', { match: 'GET clients/*', status: 500 })
  // Lists first load only a few events, and event 28 is further down.
  await app.open(linkTo({ open_type: 'event_details', event_id: 'event-28' }))
  const retry = shown(page, 'emptyState.retry')
  await expect(retry).toBeVisible()
  await app.control('DELETE', 'rules')
  await retry.click()
  await expect(shown(page, 'screen.event')).toContainText('NACHBARSCHAFTSFEST')

  await shown(page, 'button.header.back').click()
  await page.getByRole('button', { name: 'Termine' }).click()
  await expect(page.getByTestId('event.event-1')).toBeVisible()
  await expect(page.getByTestId('event.event-28')).toHaveCount(0)
})

test.describe('for a customer near the café "Dorva Nord"', () => {
  test.use({ geolocation: { latitude: 48.2251, longitude: 16.3902 }, permissions: ['geolocation'] })

  test('events in the nearest café come first', async ({ app, page }) => {
    const request = page.waitForRequest(/events\/\?.*sort=location&latitude=48.2251&longitude=16.3902/)
    await app.open()
    await page.getByRole('tab', { name: 'In der Nähe' }).click()
    await request
    const second = shown(page, 'events.list').locator('[data-testid^="event.event-"]').nth(1)
    await expect(second).toContainText(/Cupping|Röstabend|Hofmarkt|Stammtisch/)
  })
})

test.describe('with a choice of languages', () => {
  const tabs = documentWithTabs([nearest, languages()])
  test.use({ serverOptions: { document: withSettings(tabs, 'brivola.i18n', { disabled: { de: false, en: false } }) } })

  test('events that are already on the screen switch to the new language', async ({ app, page }) => {
    await app.open()
    await expect(shown(page, 'event.event-1')).toContainText('Cupping: vier Länder')
    await page.getByRole('tab', { name: 'Sprache' }).click()
    await page.getByRole('radio', { name: 'English' }).click()
    await page.getByRole('tab', { name: 'In der Nähe' }).click()
    await expect(shown(page, 'event.event-1')).toContainText(/Cupping: four countries.*Starts:/)
    await expect(page.getByRole('button', { name: 'Map', exact: true })).toBeVisible()
  })
})
