import { leaves } from '../../dev/api/features/configuration/documents/showcase'
import { linkTo } from '../account/accountTest'
import { expect, type Page, test } from '../app'
import { longestTask } from '../busyTime'
import { entryOf, openEntry, screens } from './showcase'

const hasList = /List|Grid|[Ff]eed|Videos|Loyalty|SendPoints|Tab|GenericScreen|FormScreen/
/** These leave the app, list what lies on the device, or are there already under another name. */
const passedOver = ['Abmelden', 'Meine Videos', 'Nur für Gold', 'Mein Bereich', 'Fundbüro']

const lists = screens
  .map(({ title }) => leaves.find(leaf => leaf.attributes.title === title)!.attributes)
  .filter(({ title, canonicalName }) => hasList.test(canonicalName) && !passedOver.includes(title))

/** Goes to the end of what is there, a little up before, and tells how many windows high that is. */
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
  const longest = await longestTask(page)
  // A list goes on when it has rested for a moment.
  await expect.poll(() => scrollOn(page), { intervals: [300] }).toBeGreaterThan(8)
  expect(await page.locator('*').count()).toBeLessThan(5000)
  expect(await longest()).toBeLessThan(2000)
}

test.use({ serverOptions: { document: 'showcase', rows: 5000 } })
test.beforeEach(({ app }) => app.signIn('mila'))

for (const { title } of lists) {
  test(`${title}: of 5,000 rows few are drawn, and the page goes on`, async ({ app, page }) => {
    await app.open()
    await openEntry(page, title)
    await expectFewRows(page)
    await page.getByTestId('button.header.back').filter({ visible: true }).first().click()
    await expect(entryOf(page, title)).toBeVisible()
  })
}

test('a list that is turned to its end goes on, though the browser never calls itself idle after that', async ({ app, page }) => {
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

test('of 5,000 activities on a configured screen few are drawn for whoever does not scroll', async ({ app, page }) => {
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

test('the same holds for the places to choose from', async ({ app, page }) => {
  await app.open()
  await openEntry(page, 'Prämien')
  for (const button of ['reward.item.103', 'reward.redeem', 'reward.shopPicker']) {
    await page.getByTestId(button).filter({ visible: true }).click()
  }
  await expectFewRows(page)
})

test('the same holds for the rewards of a place', async ({ app, page }) => {
  await app.open(linkTo({ open_type: 'location_details', place_id: 2 }))
  await expectFewRows(page)
})
