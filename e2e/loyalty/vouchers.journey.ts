import type { Page } from '@playwright/test'
import { linkTo } from '../account/accountTest'
import type { App } from '../app'
import { clubDocument, expect, intercept, test } from './loyaltyTest'

const voucherOn = (page: Page) => page.getByTestId('modal.voucher')
const finalButton = (page: Page) => page.getByTestId('loyalty.reward.redeemfinal')
const confirm = (page: Page, name = 'Bestätigen') => page.getByRole('alertdialog').getByRole('button', { name }).click()
const redemptions = async (app: App) =>
  (await app.requests()).filter(({ method, path }) => method === 'POST' && path.includes('/bounties/redeem')).length

test("customers can close and reopen a reward's voucher until they end it", async ({ app, page, club }) => {
  await app.open()
  await club.reward('Stück Torte').click()
  await page.getByTestId('reward.redeem').click()
  await finalButton(page).click()
  await expect(club.alert).toContainText('Filiale fehlt')
  await confirm(page, 'OK')

  await page.getByTestId('reward.shopPicker').click()
  const closedForNow = page.getByTestId('place.item.7')
  await expect(closedForNow).toBeDisabled()
  await page.getByTestId('locations.picker').getByRole('button').first().click()
  await page.getByTestId('variation.cake').click()
  await page.getByText('Mohn mit Zwetschke').click()
  await finalButton(page).dblclick()
  await confirm(page)

  const voucher = voucherOn(page)
  await expect(voucher.getByTestId('voucher.countdown')).toHaveText(/0(5:00|4:5\d)/)
  await expect(voucher.getByTestId('clock')).toHaveText(/\d\d:\d\d$/)
  await expect(voucher.getByTestId('voucher.barcode').locator('img')).toBeVisible()
  await expect(voucher).toContainText('Torte: Mohn mit Zwetschke')

  await page.reload()
  await club.reward('Stück Torte').click()
  await page.getByTestId('reward.voucher').click()
  await expect(voucher.getByTestId('voucher.countdown')).toHaveText(/04:\d\d/)
  await expect(voucher).toContainText('Torte: Mohn mit Zwetschke')
  await voucher.getByTestId('voucher.finish').click()
  await confirm(page, 'Ja')
  await expect(club.points).toHaveText('290 Sterne')
  await club.reward('Stück Torte').click()
  await expect(page.getByTestId('reward.redeem')).toBeVisible()
  expect(await redemptions(app)).toBe(1)
})

const startVoucher = async (page: Page) => {
  await page.getByTestId('reward.redeem').click()
  await finalButton(page).click()
  await confirm(page)
}

test('if customers return to the app on another day while they pay, no question interrupts them, and the voucher has their new number', async ({
  app,
  page,
  club,
}) => {
  await page.clock.install({ time: new Date('2026-12-21T22:00:00+01:00') })
  await app.open()
  await club.reward('Melange').click()
  await page.getByTestId('reward.redeem').click()
  await finalButton(page).click()
  await expect(club.alert).toBeVisible()
  // From now on, the customer also has to accept the terms again.
  await app.control('PATCH', 'users/mila', { profile: { customer_id: '2000456', accepted_tos_version: 0 } })
  await page.clock.setSystemTime(new Date('2026-12-22T08:00:00+01:00'))
  const isProfileLoaded = page.waitForResponse(/users\/profile/)
  await app.leaveAndReturn()
  await isProfileLoaded
  await confirm(page)
  await expect(voucherOn(page).getByTestId('voucher.barcode')).toContainText('2000456')
})

for (const [phone, viewport, redeem_voucher_later] of [
  ['a phone whose browser is zoomed to 200%', { width: 188, height: 380 }, false],
  ['a small phone, where the voucher has two buttons', { width: 320, height: 568 }, true],
] as const) {
  test.describe(`on ${phone}`, () => {
    test.use({ viewport, serverOptions: { document: clubDocument, settings: { loyalty: { redeem_voucher_later } } } })

    test("customers needn't scroll to the voucher's barcode", async ({ app, page, club }) => {
      await app.open()
      await club.reward('Melange').click()
      await startVoucher(page)
      await expect(voucherOn(page).getByTestId('voucher.barcode').locator('img')).toBeInViewport({ ratio: 0.9 })
    })
  })
}

test('a reward that is currently free for the customer shows no price', async ({ app, page, club }) => {
  await app.open()
  await club.reward('Abo-Kaffee').click()
  await page.getByTestId('reward.redeem').click()
  await expect(page.getByTestId('reward.price').filter({ visible: true })).toHaveText('Ohne Sterne einlösbar')
  await finalButton(page).click()
  await expect(club.alert).toContainText('Ohne Sterne einlösbar')
  await confirm(page)
  await expect(voucherOn(page)).toBeVisible()
  await page.reload()
  await expect(club.points).toHaveText('350 Sterne')
})

test("a voucher's countdown continues while the server is down", async ({ app, page, club }) => {
  await app.open()
  await club.reward('Melange').click()
  await startVoucher(page)
  await expect(voucherOn(page)).toBeVisible()
  await page.route(`${app.server.url}/**`, route => route.abort())
  await app.leaveAndReturn()
  await expect(voucherOn(page).getByTestId('voucher.countdown')).toHaveText(/04:\d\d/)

  await page.unroute(`${app.server.url}/**`)
  await page.evaluate(() => localStorage.setItem('app-20417:tarvik.auth.session', JSON.stringify({ access_token: 'tok-jonas' })))
  await page.reload()
  await club.reward('Melange').click()
  await expect(page.getByTestId('reward.price')).toBeVisible()
  await expect(page.getByTestId('reward.voucher')).toBeHidden()
})

test('a reward is redeemed only once, even if the page is reloaded before the response arrives', async ({
  app,
  page,
  club,
  context,
}) => {
  test.slow()
  await app.open()
  await club.reward('Melange').click()
  const request = await intercept(page)
  await startVoucher(page)
  await request.isSent()
  // The app waits 30 seconds for the response. A busy machine may need longer to open both pages, so their clocks run slowly.
  await context.addInitScript(sentAt => {
    const { now } = Date
    Date.now = () => sentAt + (now() - sentAt) / 10
  }, Date.now())
  const second = await context.newPage()
  await second.goto(page.url())
  await page.reload()
  for (const tab of [page, second]) {
    await tab.getByTestId('bountyList.rewards').getByRole('button', { name: 'Melange' }).first().click()
    await expect(tab.getByTestId('reward.redeem')).toBeDisabled()
  }
  await request.process()
  await expect(voucherOn(page).or(page.getByTestId('reward.voucher')).first()).toBeVisible()
  await expect(voucherOn(second).or(second.getByTestId('reward.voucher')).first()).toBeVisible()
  expect(await redemptions(app)).toBe(1)
})

test('customers who go back while redeeming a reward can still open the voucher', async ({ app, page, club }) => {
  await app.open()
  await club.reward('Melange').click()
  const request = await intercept(page)
  await startVoucher(page)
  for (const _ of ['the shop', 'the reward']) await page.getByRole('button', { name: 'Zurück' }).click()
  await request.pass()
  await expect(club.alert).toContainText('Gratulation')
  await confirm(page, 'Aktivierte Prämie zeigen')
  await expect(voucherOn(page).getByTestId('voucher.countdown')).toHaveText(/04:\d\d/)
})

test("if a link opens a voucher that hasn't been shown yet, the app asks before its countdown starts", async ({
  app,
  page,
  club,
}) => {
  await app.open()
  await club.reward('Melange').click()
  const request = await intercept(page)
  await startVoucher(page)
  for (const _ of ['the shop', 'the reward']) await page.getByRole('button', { name: 'Zurück' }).click()
  await request.pass()
  await confirm(page, 'Später einlösen')
  const props = { bountyId: 101, showsVoucher: true }
  await app.open(linkTo({ open_type: 'app_screen', screen: 'tarvik.loyalty.BountyDetailsScreen', props }))
  await expect(club.alert).toContainText('Öffne die Prämie erst an der Kasse')
  await confirm(page, 'Später einlösen')
  await expect(page.getByTestId('reward.voucher')).toBeVisible()
  await app.open()
  await expect(page.getByTestId('voucher.waiting.101')).toBeVisible()
})

test('customers can open a running voucher without an internet connection', async ({ app, page, club }) => {
  await app.open()
  await club.reward('Melange').click()
  await startVoucher(page)
  await expect(voucherOn(page)).toBeVisible()
  await page.route('**/bounties-list/', async route => {
    const response = await route.fetch()
    const { in_shop, ...others } = await response.json()
    await route.fulfill({ response, json: { ...others, in_shop: in_shop.filter(({ id }: { id: number }) => id !== 101) } })
  })
  await app.open(linkTo({ open_type: 'reward_details', reward_id: 101 }))
  await expect(page.getByTestId('reward.price')).toHaveText('Sterne: 100')
  await page.getByTestId('reward.voucher').click()
  await expect(voucherOn(page).getByTestId('voucher.countdown')).toHaveText(/04:\d\d/)

  await page.unrouteAll({ behavior: 'ignoreErrors' })
  await page.addInitScript(() => Object.defineProperty(Navigator.prototype, 'onLine', { get: () => false }))
  await page.route(`${app.server.url}/**`, route => route.abort('internetdisconnected'))
  await app.open()
  await page.getByTestId('voucher.running.101').click()
  await expect(voucherOn(page).getByTestId('voucher.countdown')).toHaveText(/04:\d\d/)
  await voucherOn(page).getByTestId('voucher.finish').click()
  await confirm(page, 'Ja')
  await expect(page.getByTestId('voucher.running.101')).toBeHidden()
})
