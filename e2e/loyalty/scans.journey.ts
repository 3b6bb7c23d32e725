import type { Page } from '@playwright/test'
import { documentWithTabs, entry } from '../clientDocument'
import { expect, test } from './loyaltyTest'

const pass = entry('Kaffeepass', 'tarvik.loyalty.StampPassDetailsScreen', { settings: { stampPassKey: 'coffee-pass' } })
const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen')

test.use({ permissions: ['camera'], serverOptions: { document: documentWithTabs([pass, club]) } })

const couponLink = (code: string) => `https://dorva.example/app/stamps/vienna/${code}/`

async function scan(page: Page, text: string) {
  const field = page.getByTestId('dev.camera.code')
  await field.fill(text)
  await field.press('Enter')
}

test('a coupon only adds a stamp the first time it is scanned', async ({ app, page, club }) => {
  await app.open()
  const stamps = page.getByTestId('stampPass.stamps')
  const scanButton = page.getByTestId('button.scan')
  const lost = couponLink('STAMP3')
  const outcomes = [
    [couponLink('STAMP1'), 'Gratulation', 4],
    [couponLink('STAMP1'), 'schon eingelöst', 4],
    ['https://elsewhere.example/STAMP2', 'Ungültiger Code', 4],
    [couponLink('..'), 'Ungültiger Code', 4],
    [couponLink('HTML'), 'Vielleicht ist dein Stempel schon da', 4],
    [couponLink('STAMP2'), 'Gratulation', 5],
    [lost, 'Vielleicht ist dein Stempel schon da', 6],
  ] as const
  await expect(stamps).toContainText('3 Stempel')
  for (const [text, message, count] of outcomes) {
    if (text === lost) await app.loseResponse('POST', /redeem/)
    await scanButton.click()
    await scan(page, text)
    await expect(club.alert).toContainText(message)
    await club.alert.getByRole('button').click()
    await expect(stamps).toContainText(`${count} Stempel`)
    await expect(scanButton).toBeInViewport()
  }
})

test('an open stamp card shows a stamp from the staff when the customer returns to the app', async ({ app, page }) => {
  let points = 3
  await page.route('**/point_pool/**', async route => {
    const response = await route.fetch()
    await route.fulfill({ response, json: { ...(await response.json()), points } })
  })
  await app.open()
  await expect(page.getByTestId('stampPass.stamps')).toContainText('3 Stempel')
  points = 4
  await app.leaveAndReturn()
  await expect(page.getByTestId('stampPass.stamps')).toContainText('4 Stempel')
})

test('if a stamp card fails to load, the retry button loads it', async ({ app, page }) => {
  const address = '**/point_pool/**'
  await page.route(address, route => route.abort())
  await app.open()
  await expect(page.getByText('Deine Stempel können gerade nicht geladen werden')).toBeVisible()
  await page.unroute(address)
  await page.getByRole('button', { name: 'Erneut versuchen' }).click()
  await expect(page.getByTestId('stampPass.stamps')).toBeVisible()
})

test('if a stamp card fails to load again, it stays visible below the message', async ({ app, page }) => {
  await app.open()
  const stamps = page.getByTestId('stampPass.stamps')
  await expect(stamps).toBeVisible()
  await page.route('**/point_pool/**', route => route.abort())
  await app.leaveAndReturn()
  await expect(page.getByText('Deine Stempel können gerade nicht geladen werden')).toBeVisible()
  await expect(stamps).toBeVisible()
})

test('a spinner is shown until a stamp card has loaded', async ({ app, page }) => {
  let load = () => {}
  const isReady = new Promise<void>(resolve => {
    load = resolve
  })
  await page.route('**/point_pool/**', async route => {
    await isReady
    return route.fallback()
  })
  await app.open()
  await expect(page.getByTestId('screen.stampPass').getByRole('progressbar')).toBeVisible()
  load()
  await expect(page.getByTestId('stampPass.stamps')).toBeVisible()
})

test("the scanner only opens the client's links", async ({ app, page, club }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Treueclub' }).click()
  await page.getByTestId('button.qrCodeLinkScan').click()
  await scan(page, 'https://elsewhere.example/')
  await expect(club.alert).toContainText('keinen gültigen Link')
  await club.alert.getByRole('button').click()
  await page.waitForTimeout(1000)
  await scan(page, 'https://dorva.example/menu')
  await expect(page.getByTestId('dev.camera.code')).toBeHidden()
  await expect(page.locator('iframe')).toHaveAttribute('src', /menu/)
})
