import { linkTo } from '../account/accountTest'
import { expect, test } from '../app'

const evening = new Date('2026-12-21T22:00:00+01:00')
const nextMorning = new Date('2026-12-22T08:00:00+01:00')

test.beforeEach(async ({ app, page }) => {
  await page.clock.install({ time: evening })
  await app.signIn('mila')
})

test("after the device's clock was set back, reopening a screen isn't mistaken for a double tap", async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Mehr' }).click()
  const entry = page.getByRole('button', { name: 'Sag uns deine Meinung' })
  await entry.click()
  await expect(entry).toBeHidden()
  await page.goBack()
  await page.clock.setSystemTime(new Date(evening.getTime() - 3_600_000))
  // Without this pause, the app would ignore the press as part of a double tap.
  await page.waitForTimeout(500)
  await entry.click()
  await expect(entry).toBeHidden()
})

test('returning to the app on another day refreshes the rewards', async ({ app, page }) => {
  let name = 'Melange von gestern'
  await page.route(/bounties-list/, async route => {
    const response = await route.fetch()
    await route.fulfill({ response, body: (await response.text()).replaceAll(/"name":"Melange[^"]*"/g, `"name":"${name}"`) })
  })
  await app.open()
  await expect(page.getByText(name).first()).toBeVisible()
  name = 'Melange von heute'
  await page.clock.setSystemTime(nextMorning)
  await app.leaveAndReturn()
  await expect(page.getByText(name).first()).toBeVisible()
})

test('if the customer is looking at opening hours at midnight, the new day is highlighted', async ({ app, page }) => {
  await app.open(linkTo({ open_type: 'app_screen', screen: 'tarvik.locations.PlaceDetails', props: { placeId: '2' } }))
  const weightOf = (day: string) =>
    page.getByText(new RegExp(`^${day}:`)).evaluate(line => Number(getComputedStyle(line).fontWeight))
  await expect(page.getByText(/^Montag:/)).toBeVisible()
  expect(await weightOf('Montag')).toBeGreaterThan(await weightOf('Dienstag'))
  await page.clock.setSystemTime(nextMorning)
  await expect.poll(async () => (await weightOf('Dienstag')) > (await weightOf('Montag'))).toBe(true)
})

test('returning to the app refreshes the points, even if the first request fails because the phone is just waking up', async ({
  app,
  page,
}) => {
  await app.open()
  await expect(page.getByText('350 Sterne')).toBeVisible()
  await app.control('PATCH', 'users/mila', { relationship: { points: 777 } })
  await page.route(/\/api\//, route => route.abort())
  const isLost = page.waitForEvent('requestfailed', request => request.url().includes('customer-relationships/client'))
  await app.leaveAndReturn()
  await isLost
  await page.unrouteAll()
  await expect(page.getByText('777 Sterne')).toBeVisible()
})
