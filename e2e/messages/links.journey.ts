import { expect, linkTo, openToAll, type Page, test } from '../account/accountTest'

/** The customer taps a link in another app while this one runs. */
const tap = (page: Page, link: string, host = 'dorva.example') =>
  page.evaluate(address => (globalThis as any).dev.receivedLinks.open(address), `https://${host}${link}`)

const toReward = linkTo({ open_type: 'reward_details', reward_id: 101 })
const toDesign = linkTo({ open_type: 'modal_screen', screen: 'brivola.theme.ThemePickerScreen' })

test('the link of the start opens again when it is tapped later; a foreign one opens nothing', async ({ app, page }) => {
  const reward = page.getByTestId('reward.details')
  const back = page.getByTestId('button.header.back').filter({ visible: true })
  await app.signIn('mila')
  await app.open(toReward)
  await expect(reward).toBeVisible()
  await back.click()
  await expect(reward).toBeHidden()

  await page.evaluate(() => {
    const { now } = Date
    Date.now = () => now() + 60_000
  })
  await tap(page, toDesign, 'dorva.example.foreign.example')
  await page.waitForTimeout(500)
  await expect(page.getByTestId('screen.themePicker')).toBeHidden()
  await tap(page, toReward)
  await expect(reward).toBeVisible()
})

test.describe('signed out', () => {
  test.use({ serverOptions: { document: openToAll } })

  test('a link leaves an open login as it is', async ({ app, page, account }) => {
    await app.open()
    await account.tab('Verlauf').click()
    await account.login.click()
    await account.field('email').fill('mila@dorva.example')
    await tap(page, toReward)
    await page.waitForTimeout(1000)
    await expect(account.field('email')).toHaveValue('mila@dorva.example')
  })
})

test('a browser is not asked for its clipboard, whatever the client wants on phones', async ({ app, page }) => {
  await app.control('PATCH', 'settings', { firebase: { enable_deferred_deep_link_handling: true } })
  await page.addInitScript(() => {
    navigator.clipboard.readText = async () => {
      Object.assign(globalThis, { hasAsked: true })
      return ''
    }
  })
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('button', { name: 'Kundenkarte zeigen' })).toBeVisible()
  expect(await page.evaluate(() => 'hasAsked' in globalThis)).toBe(false)
})
