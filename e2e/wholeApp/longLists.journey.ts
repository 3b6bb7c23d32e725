import { leaves } from '../../dev/api/features/configuration/documents/showcase'
import { linkTo } from '../account/accountTest'
import { expect, type Page, test } from '../app'
import { measureLongestTask } from '../cpuTime'
import { entryOf, openEntry, screens } from './showcase'

const hasList = /List|Grid|[Ff]eed|Videos|Loyalty|SendPoints|Tab|GenericScreen|FormScreen/
/** Not tested, because they sign the customer out, only have a few rows, or open the same screen as another entry. */
const skipped = ['Abmelden', 'Meine Videos', 'Nur für Gold', 'Mein Bereich', 'Fundbüro']

const lists = screens
  .map(({ title }) => leaves.find(leaf => leaf.attributes.title === title)!.attributes)
  .filter(({ title, canonicalName }) => hasList.test(canonicalName) && !skipped.includes(title))

/** Scrolls up a little and then to the end of the list. Returns the list's height as a multiple of its visible part. */
const scrollOn = (page: Page) =>
  page.evaluate(async () => {
    const isList = (element: Element) =>
      element.scrollHeight > element.clientHeight + 20 &&
      element.clientHeight > 200 &&
      /auto|scroll/.test(getComputedStyle(element).overflowY) &&
      element.checkVisibility()
    const list = [...document.querySelectorAll('*')].filter(isList).at(-1)
    if (!list) return 0
    list.scrollBy(0, -300)
    await new Promise(requestAnimationFrame)
    await new Promise(requestAnimationFrame)
    list.scrollTop = list.scrollHeight
    return list.scrollHeight / list.clientHeight
  })

async function expectFewRows(page: Page) {
  const longest = await measureLongestTask(page)
  // A list only renders more rows after scrolling has stopped for a moment.
  await expect.poll(() => scrollOn(page), { intervals: [300] }).toBeGreaterThan(8)
  expect(await page.locator('*').count()).toBeLessThan(5000)
  expect(await longest()).toBeLessThan(2000)
}

test.use({ serverOptions: { document: 'showcase', rows: 5000 } })
test.beforeEach(({ app }) => app.signIn('mila'))

for (const { title } of lists) {
  test(`the sample screen "${title}" renders only a few of 5,000 rows, and stays responsive`, async ({ app, page }) => {
    await app.open()
    await openEntry(page, title)
    await expectFewRows(page)
    await page.getByTestId('button.header.back').filter({ visible: true }).first().click()
    await expect(entryOf(page, title)).toBeVisible()
  })
}

test('scrolling to the end of a list renders more rows, even if the browser is never idle', async ({ app, page }) => {
  await page.addInitScript(() => {
    globalThis.requestIdleCallback = (task, { timeout } = {}) => (timeout ? Number(setTimeout(task, timeout)) : 0)
  })
  await app.open()
  await openEntry(page, 'Nachrichten')
  const rows = page.getByTestId(/^message\.delete\./)
  await rows.first().hover()
  await page.mouse.wheel(0, 5000)
  await expect.poll(() => rows.count()).toBeGreaterThan(25)
})

test("a screen built from the client's settings renders only a few of 5,000 activities until the customer scrolls", async ({
  app,
  page,
}) => {
  const components = [{ id: 'feed', name: 'ActivityFeedComponent' }]
  await app.control('PATCH', 'settings', { navigation: { screens: { 'sample-tree': { components } } } })
  await app.open()
  await openEntry(page, 'Alle Bausteine')
  const rows = page.getByTestId(/^activityFeed\./)
  await expect.poll(() => rows.count()).toBeGreaterThan(20)
  await page.evaluate(async () => {
    for (let pause = 0; pause < 50; pause++) await new Promise(resolve => requestIdleCallback(resolve))
  })
  expect(await rows.count()).toBeLessThan(100)
})

test('the list for choosing a place renders only a few of 5,000 rows', async ({ app, page }) => {
  await app.open()
  await openEntry(page, 'Prämien')
  for (const button of ['reward.item.103', 'reward.redeem', 'reward.shopPicker']) {
    await page.getByTestId(button).filter({ visible: true }).click()
  }
  await expectFewRows(page)
})

test('the page of a place renders only a few of its 5,000 rewards', async ({ app, page }) => {
  await app.open(linkTo({ open_type: 'location_details', place_id: 2 }))
  await expectFewRows(page)
})
