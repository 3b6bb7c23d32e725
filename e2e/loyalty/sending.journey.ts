import { linkTo } from '../account/accountTest'
import { documentWithTabs, entry } from '../clientDocument'
import { expect, test } from './loyaltyTest'

const sending = entry('Sterne senden', 'tarvik.loyalty.SendPointsScreen')

test.use({ serverOptions: { document: documentWithTabs([sending]) } })

/** Records what the app passes to the share sheet. With `dismiss`, the customer closes the sheet without sharing. */
const withShareSheet = (page: any, dismiss = false) =>
  page.addInitScript((isDismissed: boolean) => {
    const shared: ShareData[] = []
    const share = async (content: ShareData) => {
      shared.push(content)
      if (isDismissed) throw new DOMException('Closed', 'AbortError')
    }
    Object.assign(globalThis, { shared })
    Object.defineProperty(Navigator.prototype, 'share', { value: share })
    Object.defineProperty(Navigator.prototype, 'canShare', { value: () => true })
  }, dismiss)
const shared = (page: any): Promise<ShareData[]> => page.evaluate(() => (globalThis as any).shared)

test("customers can't send more points than they have", async ({ app, page, club }) => {
  await withShareSheet(page)
  await app.open()
  const amount = page.getByTestId('sendPoints.amount')
  const send = page.getByTestId('sendPoints.send')
  await amount.fill('500')
  await expect(amount).toHaveValue('350')
  await send.click()
  await expect(club.alert).toContainText('mindestens 10 Sterne bleiben')
  await club.alert.getByRole('button').click()
  await amount.fill('2')
  await expect(send).toBeDisabled()
  await expect(page.getByTestId('sendPoints.hint')).toContainText('mindestens 5 Sterne')

  await amount.fill('30')
  await send.dblclick()
  await club.alert.getByRole('button', { name: 'Weiter' }).click()
  await expect(page.getByTestId('sendPoints.list')).toContainText('Du hast 320 Sterne')
  await expect(page.getByText('Sterne: 30')).toBeVisible()
  await expect(club.alert).toBeHidden()
  const [content, ...others] = await shared(page)
  expect(content!.text).toMatch(/30 Sterne.*TransferPointsModal/s)
  expect(others).toEqual([])
})

test('customers who close the share sheet can share the link later', async ({ app, page, club }) => {
  await withShareSheet(page, true)
  await app.open()
  await page.getByTestId('sendPoints.send').click()
  await club.alert.getByRole('button', { name: 'Weiter' }).click()
  await expect(page.getByTestId('sendPoints.list')).toContainText('Du hast 345 Sterne')
  await expect(club.alert).toBeHidden()
  await page.getByRole('button', { name: 'Teilen' }).first().click()
  await expect.poll(async () => (await shared(page)).length).toBe(2)
  const [first, second] = await shared(page)
  expect(second).toEqual(first)
})

test('if the browser only allows sharing right after a press, the app asks the customer to press again', async ({
  app,
  page,
  club,
}) => {
  await page.addInitScript(() => {
    const deny = () => Promise.reject(new DOMException('Too late', 'NotAllowedError'))
    Object.defineProperty(Navigator.prototype, 'share', { value: deny })
    Object.defineProperty(Clipboard.prototype, 'writeText', { value: deny })
    document.execCommand = () => false
  })
  await app.open()
  await page.getByTestId('sendPoints.send').click()
  await club.alert.getByRole('button', { name: 'Weiter' }).click()
  await expect(club.alert).toContainText('Dein Link ist fertig')
  await expect(page.getByText('In die Zwischenablage kopiert')).toHaveCount(0)
})

test('if the response to sending points is lost, the customer can still share the link with a friend', async ({
  app,
  page,
  club,
}) => {
  await withShareSheet(page)
  await app.open()
  await page.route('**/u2u-transfer/**', async route => {
    if (route.request().method() !== 'POST') return route.fallback()
    await route.fetch()
    await route.abort()
  })
  await page.getByTestId('sendPoints.amount').fill('25')
  await page.getByTestId('sendPoints.send').click()
  await club.alert.getByRole('button', { name: 'Weiter' }).click()
  await expect.poll(async () => (await shared(page)).map(({ text }) => text)).toEqual([expect.stringContaining('25 Sterne')])
  await expect(club.alert).toBeHidden()
})

test('points sent just before the connection broke are not sent again on retry', async ({ app, page, club }) => {
  await withShareSheet(page)
  await app.open()
  let isOffline = false
  const everything = `${app.server.url}/**`
  await page.route(everything, async route => {
    if (route.request().method() === 'POST' && route.request().url().includes('u2u-transfer')) {
      await route.fetch()
      isOffline = true
    }
    return isOffline ? route.abort() : route.fallback()
  })
  const send = async () => {
    await page.getByTestId('sendPoints.send').click()
    await club.alert.getByRole('button', { name: 'Weiter' }).click()
  }
  await page.getByTestId('sendPoints.amount').fill('25')
  await send()
  await expect(club.alert).toContainText('Vielleicht sind die Sterne schon abgezogen')
  await club.alert.getByRole('button').click()
  await page.unroute(everything)
  await send()
  await expect.poll(async () => (await shared(page)).length).toBe(1)
  await expect(page.getByTestId('sendPoints.list')).toContainText('Du hast 325 Sterne')
})

test('customers keep their points if the server refuses to send them', async ({ app, page, club }) => {
  await app.open()
  // The app must load its settings before the minimum changes.
  await expect(page.getByTestId('sendPoints.list')).toContainText('Du hast 350 Sterne')
  await app.control('PATCH', 'settings', { u2u_transfer: { send_points: { minimum_amount: 50 } } })
  await page.getByTestId('sendPoints.amount').fill('20')
  await page.getByTestId('sendPoints.send').click()
  await club.alert.getByRole('button', { name: 'Weiter' }).click()
  await expect(club.alert).toContainText('mindestens')
  await club.alert.getByRole('button').click()
  await expect(page.getByTestId('sendPoints.list')).toContainText('Du hast 350 Sterne')
})

test('returning to the app shows that a friend has collected the points', async ({ app, page }) => {
  await app.open()
  const list = page.getByTestId('sendPoints.list')
  await expect(list).toContainText('verfügbar')
  await page.route('**/u2u-transfer/**', async route => {
    const response = await route.fetch()
    await route.fulfill({ response, body: (await response.text()).replaceAll('"AVAILABLE"', '"REDEEMED"') })
  })
  await app.leaveAndReturn()
  await expect(list).not.toContainText('verfügbar')
})

test("in the share sheet, a reward's text contains the only link, and an email has a subject", async ({ app, page }) => {
  await withShareSheet(page)
  await app.open(linkTo({ open_type: 'reward_details', reward_id: 101 }))
  await page.getByTestId('button.shareReward').click()
  await expect.poll(() => shared(page)).toHaveLength(1)
  const text = expect.stringContaining('/r/101/')
  expect(await shared(page)).toEqual([{ title: expect.stringContaining('Dorva'), text }])
})
