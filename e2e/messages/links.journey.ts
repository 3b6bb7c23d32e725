import { expect, linkTo, openToAll, type Page, test } from '../account/accountTest'
import { type App, appUrl } from '../app'

/** Opens a link in the running app, as if the customer had tapped it in another app. */
const tap = (page: Page, link: string, host = 'dorva.example') =>
  page.evaluate(address => (globalThis as any).dev.receivedLinks.open(address), `https://${host}${link}`)

const toReward = linkTo({ open_type: 'reward_details', reward_id: 101 })
const toDesign = linkTo({ open_type: 'modal_screen', screen: 'brivola.theme.ThemePickerScreen' })

const invitationToReward = `${toReward}&invite_code=JONAS2`

async function expectInvitationAndReward(page: Page) {
  await expect(page.getByTestId('friendInviteRedeem.input')).toHaveValue('JONAS2')
  await page.getByTestId('modal.friendInviteRedeem').getByTestId('button.close').click()
  await expect(page.getByTestId('reward.details')).toBeVisible()
}

for (const isRunning of [false, true]) {
  test(`a link with an invitation code and a reward opens both${isRunning ? ' in the running app' : ''}`, async ({
    app,
    page,
  }) => {
    await app.control('PATCH', 'users/mila', { relationship: { can_redeem_invite_code: true } })
    await app.signIn('mila')
    await app.open(isRunning ? '/' : invitationToReward)
    if (isRunning) {
      await expect(page.getByRole('button', { name: 'Kundenkarte zeigen' })).toBeVisible()
      await tap(page, invitationToReward)
    }
    await expectInvitationAndReward(page)
  })
}

test("the running app only opens links to the client's own domain", async ({ app, page }) => {
  const reward = page.getByTestId('reward.details')
  const back = page.getByTestId('button.header.back').filter({ visible: true })
  await app.signIn('mila')
  await app.open(toReward)
  await expect(reward).toBeVisible()
  await back.click()
  await expect(reward).toBeHidden()

  await page.evaluate(() => {
    const now = performance.now.bind(performance)
    performance.now = () => now() + 60_000
  })
  await tap(page, toDesign, 'dorva.example.foreign.example')
  await page.waitForTimeout(500)
  await expect(page.getByTestId('screen.themePicker')).toBeHidden()
  await tap(page, toReward)
  await expect(reward).toBeVisible()
})

test("a friend's gift is accepted even if the result of an earlier one is still open", async ({ app, page }) => {
  const gift = (transferId: number) =>
    linkTo({ open_type: 'modal_screen', screen: 'tarvik.loyalty.TransferPointsModal', props: { transferId } })
  await app.signIn('jonas')
  await app.open(gift(603))
  await expect(page.getByTestId('transferPoints.ERROR')).toBeVisible()
  await tap(page, gift(601))
  await expect(page.getByTestId('transferPoints.REDEEMED')).toContainText('20 Sterne')
})

test.describe('signed out', () => {
  test.use({ serverOptions: { document: openToAll } })

  test('if a visitor follows a link with an invitation code and a reward, both open after the login', async ({
    app,
    page,
    account,
  }) => {
    await app.control('PATCH', 'users/mila', { relationship: { can_redeem_invite_code: true } })
    await app.open(invitationToReward)
    await account.tab('Verlauf').click()
    await account.typeLogin()
    await expectInvitationAndReward(page)
  })

  test("a login link doesn't sign customers in again if they log out, leave the app and return", async ({
    app,
    page,
    account,
  }) => {
    await app.open(linkTo({ token: 'magic-mila', tosAccepted: true }))
    await account.answerAlert('mila@dorva.example')
    const restarted = page.waitForEvent('load')
    await account.tab('Abmelden').click()
    await restarted
    await expect(account.tab('Verlauf')).toBeVisible()
    await expect(async () => {
      await page.goBack()
      await expect(page).toHaveURL('about:blank', { timeout: 1000 })
    }).toPass()
    await page.goForward()
    await account.tab('Verlauf').click()
    await expect(account.login).toBeVisible()
    expect(await countOf(app, '/magic-link/')).toBe(1)
  })

  test("a link tapped during a login doesn't close the login", async ({ app, page, account }) => {
    await app.open()
    await account.tab('Verlauf').click()
    await account.login.click()
    await account.field('email').fill('mila@dorva.example')
    await tap(page, toReward)
    await page.waitForTimeout(1000)
    await expect(account.field('email')).toHaveValue('mila@dorva.example')
  })
})

test("in a browser, the app doesn't read the clipboard, even if the client's settings allow this", async ({ app, page }) => {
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
  await page.waitForTimeout(1000)
  expect(await page.evaluate(() => 'hasAsked' in globalThis)).toBe(false)
})

/** Returns how many requests to this path the server has received. */
const countOf = async (app: App, path: string) => (await app.requests()).filter(request => request.path.endsWith(path)).length

/** Opens a link, and waits for the response to its request. The app would rightly repeat the request if its response were lost. */
async function openAnswered({ app, page, link, path }: { app: App; page: Page; link: string; path: string }) {
  const answered = page.waitForEvent('requestfinished', request => new URL(request.url()).pathname.endsWith(path))
  await app.open(link)
  await answered
  expect(await countOf(app, path)).toBe(1)
}

const codes = [
  { name: 'a coupon', link: linkTo({ open_type: 'coupon_redeem', coupon_code: 'STERN5' }), path: '/redeem/' },
  { name: "a friend's code", link: linkTo({ invite_code: 'MILA77' }), path: '/invite-code-redeem/' },
]

for (const { name, link, path } of codes) {
  test(`a link redeems ${name} only once, even if the customer leaves the app and returns`, async ({ app, page }) => {
    await app.signIn('jonas')
    await openAnswered({ app, page, link, path })
    await expect(async () => {
      await page.goBack()
      await expect(page).toHaveURL('about:blank', { timeout: 1000 })
    }).toPass()
    await page.goForward()
    await expect(page.getByRole('button', { name: 'Kundenkarte zeigen' })).toBeVisible()
    await page.waitForTimeout(1000)
    expect(await countOf(app, path)).toBe(1)
  })
}

test.describe('on a desktop', () => {
  test.use({ viewport: { width: 1280, height: 900 } })

  for (const { name, link, path } of codes) {
    test(`a link redeems ${name} only once, even after a reload`, async ({ app, page }) => {
      await app.signIn('jonas')
      await openAnswered({ app, page, link, path })
      await expect(page).toHaveURL(`${appUrl}/`)
      await page.reload()
      await expect(page.frameLocator('iframe').getByRole('button', { name: 'Kundenkarte zeigen' })).toBeVisible()
      await page.waitForTimeout(1000)
      expect(await countOf(app, path)).toBe(1)
    })
  }

  test.describe(() => {
    test.use({ serverOptions: { document: openToAll } })

    test("reloading the page doesn't repeat a login by link", async ({ app, page }) => {
      const frame = page.frameLocator('iframe')
      await app.open(linkTo({ token: 'magic-mila', tosAccepted: true }))
      await frame.getByRole('alertdialog', { name: 'Angemeldet' }).getByRole('button', { name: 'OK' }).click()
      await frame.getByRole('tab', { name: 'Verlauf' }).click()
      await expect(frame.getByTestId('screen.themePicker')).toBeVisible()
      await frame.getByRole('tab', { name: 'Abmelden' }).click()
      await expect(frame.getByTestId('screen.themePicker')).toBeHidden()

      // Sets the clock forward, because the app ignores some links for 30 seconds after a logout.
      await page.clock.install({ time: Date.now() + 60_000 })
      await page.reload()
      await frame.getByRole('tab', { name: 'Verlauf' }).click()
      await expect(frame.getByTestId('auth.loginButton')).toBeVisible()
      expect(await countOf(app, '/magic-link/')).toBe(1)
    })
  })
})
