import { forCustomersOnly, linkTo } from '../account/accountTest'
import type { Page } from '../app'
import { clubDocument, expect, intercept, test } from './loyaltyTest'

// With this setting, rewards are redeemed directly on their page, without a shop or a voucher.
const settings = { loyalty: { skip_redeem_in_shop_bounty_screen: true } }
test.use({ serverOptions: { document: clubDocument, settings } })

const rewardsOf = (requests: { method: string; path: string }[]) =>
  requests.filter(({ method, path }) => method === 'POST' && path.includes('/bounties/redeem'))

test('redeeming a reward costs its points only once, even if the button is pressed twice', async ({ app, page, club }) => {
  await app.open()
  await club.reward('Melange').click()
  await page.getByRole('button', { name: 'Einlösen' }).dblclick()
  await club.alert.getByRole('button', { name: 'Bestätigen' }).click()
  await expect(club.alert).toContainText('Gratulation')
  await club.alert.getByRole('button', { name: 'OK' }).click()
  await expect(club.points).toHaveText('250 Sterne')
  expect(rewardsOf(await app.requests())).toHaveLength(1)
})

test('customers keep their points if the server refuses to redeem a reward', async ({ app, page, club }) => {
  await app.control('POST', 'rules', { match: 'POST clients/*', status: 500, body: { success: true }, times: 1 })
  await app.open()
  await club.reward('Melange').click()
  await page.getByRole('button', { name: 'Einlösen' }).click()
  await club.alert.getByRole('button', { name: 'Bestätigen' }).click()
  await expect(club.alert).not.toContainText('Gratulation')
  await club.alert.getByRole('button', { name: 'OK' }).click()
  await page.goBack()
  await expect(club.points).toHaveText('350 Sterne')
})

test("a reward can't be redeemed again while the first request is in flight, even if its page was closed", async ({
  app,
  page,
  club,
}) => {
  await app.open()
  await club.reward('Melange').click()
  const redeem = page.getByTestId('reward.redeem').filter({ visible: true })
  const request = await intercept(page)
  await redeem.click()
  await club.alert.getByRole('button', { name: 'Bestätigen' }).click()
  await page.getByRole('button', { name: 'Zurück' }).click()
  await club.reward('Melange').click()
  await expect(redeem).toBeDisabled()
  await request.pass()
  await club.alert.getByRole('button', { name: 'OK' }).click()
  await expect(club.points).toHaveText('250 Sterne')
  expect(rewardsOf(await app.requests())).toHaveLength(1)
})

test('a reward with missing values can still be opened', async ({ app, page, club }) => {
  await page.route('**/bounties-list/', async route => {
    const response = await route.fetch()
    const lists = await response.json()
    const withHoles = { pictures: [null], required_status: { name: 'Platin' }, promo_redeem_types: [null] }
    await route.fulfill({ response, json: { ...lists, in_shop: lists.in_shop.map((one: object) => ({ ...one, ...withHoles })) } })
  })
  await page.route('**/customer-relationships/client/**', async route => {
    const response = await route.fetch()
    await route.fulfill({ response, json: { ...(await response.json()), status: null } })
  })
  await app.open()
  await club.reward('Melange').click()
  await expect(page.getByTestId('reward.requirements')).toContainText('Platin')
  await expect(page.getByTestId('reward.redeem')).toBeEnabled()
  await page.unrouteAll({ behavior: 'ignoreErrors' })
})

test('"Einlösen" is beside every reward, even if the customer lacks points, but has free uses left', async ({ app, page }) => {
  await page.route('**/bounties-list/', async route => {
    const response = await route.fetch()
    const { in_shop, ...others } = await response.json()
    const [melange, ...further] = in_shop
    await route.fulfill({ response, json: { in_shop: [{ ...melange, needed_points: 12_000 }, ...further], ...others } })
  })
  await app.open(linkTo({ open_type: 'app_screen', screen: 'tarvik.loyalty.BountyListScreen' }))
  const row = (id: number) => page.getByTestId(`reward.item.${id}`).filter({ visible: true }).last()
  await expect(row(101)).toContainText(/12.?000/)
  const [first, second] = await Promise.all([101, 103].map(id => row(id).getByText('Einlösen').boundingBox()))
  expect(first!.x).toBe(second!.x)
})

test('a promo code is shown as soon as the customer has bought it', async ({ app, page, club }) => {
  await app.open()
  await club.reward('Probierpaket').click()
  await page.getByTestId('reward.redeem').click()
  await club.alert.getByRole('button', { name: 'Bestätigen' }).click()
  await club.alert.getByRole('button', { name: 'OK' }).click()
  const codes = page.getByTestId('modal.promoCodes')
  await expect(codes.getByTestId('promoCodes.text')).toHaveText(/[A-Z0-9]{8}/)
  await codes.getByRole('button', { name: 'Schließen' }).click()
  await expect(club.points).toHaveText('310 Sterne')
})

test.describe('with access to the clipboard', () => {
  test.use({ permissions: ['clipboard-read', 'clipboard-write'] })

  test('a reward for the web shop shows its code as text and as a barcode', async ({ app, page, club }) => {
    const codes = page.getByTestId('modal.promoCodes')
    const text = codes.getByTestId('promoCodes.text')
    // Turns off the prompt for an app rating, which would cover the last button.
    await app.control('PATCH', 'settings', { 'appstore-ratings': { prompt_after_reward_redeem: false } })
    // Some browsers refuse this, so the app has to copy the code in another way.
    await page.addInitScript(() => Object.assign(Clipboard.prototype, { writeText: () => Promise.reject(new Error()) }))
    await app.open()
    await club.reward('10 % im Webshop').click()
    await page.getByRole('button', { name: 'Prämie aktivieren' }).click()
    await expect(text).toHaveText(/[A-Z0-9]{8}/)
    // The code is drawn twice: as a QR code and as a barcode.
    await expect(codes.locator('img[src^="data:"]').nth(1)).toBeVisible()
    const code = (await text.innerText()).split('\n').at(-1)
    await codes.getByTestId('button.copyPromoCodes').click()
    await expect(page.getByText('Inhalt kopiert')).toBeVisible()
    expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(code)

    await codes.getByRole('button', { name: 'Schließen' }).click()
    // Without this pause, the app would ignore the press as part of a double tap.
    await page.waitForTimeout(400)
    await club.reward('10 % im Webshop').click()
    await page.getByTestId('button.activatedPromoCode').click()
    await expect(text).toContainText(code!)
  })
})

test.describe('with the buttons of a reward in a footer, and without a list of all codes', () => {
  const withFooter = { loyalty: { ...settings.loyalty, bounty_details_sticky_footer_layout: true } }
  test.use({
    serverOptions: { document: clubDocument, settings: withFooter, appSettings: { show_promo_codes: false } },
  })

  test('the code of a reward is shown after its activation', async ({ app, page, club }) => {
    await app.open()
    await club.reward('10 % im Webshop').click()
    await page.getByRole('button', { name: 'Prämie aktivieren' }).click()
    await expect(page.getByTestId('promoCodes.text')).toHaveText(/[A-Z0-9]{8}/)
  })

  test('customers who go back while they activate a reward still get its code', async ({ app, page, club }) => {
    await app.open()
    await club.reward('10 % im Webshop').click()
    const request = await intercept(page)
    await page.getByRole('button', { name: 'Prämie aktivieren' }).click()
    await request.isSent()
    await page.getByRole('button', { name: 'Zurück' }).click()
    await request.pass()
    await club.alert.getByRole('button', { name: 'Ok' }).click()
    await expect(page.getByTestId('promoCodes.text')).toHaveText(/[A-Z0-9]{8}/)
  })
})

test('activating a reward that has no codes shows a message', async ({ app, page, club }) => {
  await page.route('**/bounties/activate/', async route => {
    const response = await route.fetch()
    const json = { ...(await response.json()), activated_bounty: { id: 1, activated_promo_codes: null } }
    await route.fulfill({ response, json })
  })
  await app.open()
  await club.reward('10 % im Webshop').click()
  await page.getByRole('button', { name: 'Prämie aktivieren' }).click()
  await expect(club.alert).toContainText('10 % im Webshop')
})

test('customers can use a reward to switch a device in the shop, such as a lamp, on and off', async ({ app, page, club }) => {
  await app.open()
  await club.reward('Leselampe').click()
  await page.getByRole('button', { name: 'Aktivieren' }).dblclick()
  await page.getByRole('button', { name: 'Deaktivieren' }).click()
  await expect(page.getByRole('button', { name: 'Aktivieren', exact: true })).toBeEnabled()
  const changes = (await app.requests()).filter(({ method }) => method === 'PATCH')
  expect(changes.map(({ status }) => status)).toEqual([200, 200])
})

/** Changes the data of "Melange" in each response with rewards. If `change` returns undefined, the request fails. */
const changeMelange = (page: Page, change: () => object | undefined) =>
  page.route('**/bounties-list/', async route => {
    const changes = change()
    if (!changes) return route.fulfill({ status: 503 })
    const response = await route.fetch()
    const { in_shop, ...others } = await response.json()
    const [melange, ...further] = in_shop
    return route.fulfill({ response, json: { in_shop: [{ ...melange, ...changes }, ...further], ...others } })
  })

test('if a reward starts while the customer is waiting on its page, the button to redeem it appears', async ({
  app,
  page,
  club,
}) => {
  const start = Date.now() + 8000
  await changeMelange(page, () => ({ valid_from: new Date(start).toISOString(), is_redeemable: Date.now() > start }))
  await app.open()
  await club.reward('Melange').click()
  await expect(page.getByTestId('reward.redeem')).toBeVisible()
  await page.unrouteAll({ behavior: 'ignoreErrors' })
})

test("if a reward has started, but can't be reloaded, the customer can try again", async ({ app, page, club }) => {
  let changes: object | undefined = { is_redeemable: false }
  await changeMelange(page, () => changes)
  await app.open()
  await expect(club.reward('Melange')).toBeVisible()
  changes = undefined
  await club.reward('Melange').click()
  const again = page.getByTestId('reward.screen').getByRole('button', { name: 'Erneut versuchen' })
  await expect(again).toBeVisible()
  changes = {}
  await again.click()
  await expect(page.getByTestId('reward.redeem')).toBeVisible()
  await expect(again).toBeHidden()
  await page.unrouteAll({ behavior: 'ignoreErrors' })
})

test.describe('a reward opened by a link', () => {
  // Without a home screen, only the retry button can load the rewards.
  test.use({ serverOptions: { document: forCustomersOnly } })

  test('if a reward opened by a link fails to load, the retry button loads it', async ({ app, page }) => {
    const list = '**/bounties-list/'
    await page.route(list, route => route.abort())
    await app.open(linkTo({ open_type: 'reward_details', reward_id: 101 }))
    const error = page.getByTestId('reward.error')
    await expect(error).toBeVisible()
    await page.unroute(list)
    await error.getByRole('button').click()
    await expect(page.getByTestId('reward.details')).toContainText('Melange')
  })
})

test('customers can save for a reward that they cannot afford yet, and stop saving', async ({ app, page, club }) => {
  await app.open()
  await club.reward('Frühstück für zwei').click()
  await page.getByRole('button', { name: 'Auf Prämie sparen' }).click()
  await club.alert.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByRole('button', { name: 'Nicht mehr darauf sparen' })).toBeVisible()
  await page.goBack()
  await expect(club.reward('Frühstück für zwei')).toBeVisible()
  await page.reload()
  await club.reward('Frühstück für zwei').click()
  await page.getByRole('button', { name: 'Nicht mehr darauf sparen' }).click()
  await expect(page.getByRole('button', { name: 'Auf Prämie sparen' })).toBeVisible()
})
