import type { Page, Route } from '@playwright/test'
import type { App } from '../app'
import { documentWithTabs, entry } from '../clientDocument'
import { atDorvaMitte } from '../places/placesTest'
import { clubTab, expect, intercept, test } from './loyaltyTest'

// Customers pay once and get what they have paid for, whatever happens to the server's response.

const places = entry('Filialen', 'tarvik.locations.PlacesListWithIcons', { settings: { categoryId: 10 } })
const document = documentWithTabs([clubTab, entry('Sterne senden', 'tarvik.loyalty.SendPointsScreen'), places])
// Some customers redeem a second reward right after the first. On a busy machine, the question for a rating would cover its page.
const settings = { 'appstore-ratings': { prompt_after_reward_redeem: false } }
test.use({ serverOptions: { document, settings }, geolocation: atDorvaMitte, permissions: ['geolocation'] })

/** Loads Mila's points and rewards directly from the server. */
async function loadServerState(app: App) {
  const load = async (path: string) => {
    const headers = { authorization: 'Token tok-mila', accept: 'application/json' }
    return (await fetch(`${app.server.url}/api/v1/${path}`, { headers })).json()
  }
  const { in_shop } = await load('clients/dorva/bounties-list/')
  const { points } = await load('customer-relationships/client/dorva/')
  const ofReward = (id: number) => in_shop.find((one: { id: number }) => one.id === id)
  return { points, redeemed: (id: number) => ofReward(id).redeem_count, isActivated: (id: number) => ofReward(id).is_activated }
}

const answer = (page: Page, name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click()
/** Closes the message about a lost response, and waits while the app looks at the points and rewards again. */
async function readProblem(page: Page) {
  await answer(page, 'OK')
  await page.waitForTimeout(1000)
}
const open = (page: Page, reward: string) =>
  page.getByTestId('bountyList.rewards').getByRole('button', { name: reward }).first().click()

const redemptions = [
  {
    name: 'in the shop',
    id: 101,
    price: 100,
    async redeem(page: Page) {
      await open(page, 'Melange')
      await page.getByTestId('reward.redeem').click()
      await page.getByTestId('loyalty.reward.redeemfinal').click()
      await answer(page, 'Bestätigen')
    },
  },
  {
    name: 'sent by post',
    id: 117,
    price: 0,
    async redeem(page: Page) {
      await open(page, 'Kaffeesackerl per Post')
      await page.getByTestId('reward.redeem').click()
      await page.getByTestId('shipping.redeem').click()
    },
  },
  {
    name: 'that needs no voucher',
    id: 118,
    price: 0,
    async redeem(page: Page) {
      await open(page, 'Führung durch die Rösterei')
      await page.getByTestId('reward.redeem').click()
      await page.getByTestId('shipping.redeem').click()
    },
  },
]

for (const { name, id, price, redeem } of redemptions) {
  const hasVoucher = name === 'in the shop'

  test(`if the response to redeeming a reward ${name} is lost, the customer still gets the reward`, async ({
    app,
    page,
    club,
  }) => {
    await app.open()
    const request = await intercept(page)
    await redeem(page)
    await request.process()
    await request.lose()
    await expect(hasVoucher ? page.getByTestId('voucher.countdown') : club.alert.getByText('Gratulation')).toBeVisible()
    await page.reload()
    await expect(club.points).toHaveText(`${350 - price} Sterne`)
    const state = await loadServerState(app)
    expect([state.redeemed(id), state.points]).toEqual([1, 350 - price])
  })

  test(`a reward ${name} is only charged once, even if the server is slow and the customer retries`, async ({
    app,
    page,
    club,
  }) => {
    await app.open()
    const request = await intercept(page)
    await redeem(page)
    await request.lose()
    await expect(club.alert).toContainText('Vielleicht ist die Prämie schon eingelöst')
    await readProblem(page)
    await request.process()
    // The customer retries, as the message suggests.
    if (hasVoucher) {
      await page.getByTestId('loyalty.reward.redeemfinal').click()
      await answer(page, 'Bestätigen')
    } else await page.getByTestId('shipping.redeem').click()
    await expect(hasVoucher ? page.getByTestId('voucher.countdown') : club.alert.getByText('Gratulation')).toBeVisible()
    expect((await loadServerState(app)).redeemed(id)).toBe(1)
  })

  test(`a reward ${name} is only charged once, even if the browser repeats the request because the connection broke`, async ({
    app,
    page,
    club,
  }) => {
    await app.control('POST', 'rules', { match: 'POST clients/*/bounties/redeem', breaks: true, times: 1 })
    await app.open()
    await redeem(page)
    await expect(hasVoucher ? page.getByTestId('voucher.countdown') : club.alert.getByText('Gratulation')).toBeVisible()
    const state = await loadServerState(app)
    expect([state.redeemed(id), state.points]).toEqual([1, 350 - price])
  })

  test(`if the page is reloaded while redeeming a reward ${name}, the customer still gets the reward`, async ({
    app,
    page,
    club,
  }) => {
    await app.open()
    const request = await intercept(page)
    await redeem(page)
    await request.isSent()
    await request.process()
    await page.reload()
    await expect(club.alert).toContainText('Gratulation')
    await answer(page, hasVoucher ? 'Aktivierte Prämie zeigen' : 'OK')
    if (hasVoucher) await expect(page.getByTestId('voucher.countdown')).toBeVisible()
    expect((await loadServerState(app)).redeemed(id)).toBe(1)
  })
}

/**
 * Breaks the connection after the server has processed the request. The app says that the result is unknown, and the reward's
 * page stays open.
 */
async function loseConnection(page: Page, redeem: (page: Page) => Promise<void>) {
  const request = await intercept(page)
  await redeem(page)
  await request.process()
  const disconnect = (route: Route) => route.abort()
  await page.route('**/api/v1/**', disconnect)
  await request.lose()
  await readProblem(page)
  await page.unroute('**/api/v1/**', disconnect)
}

for (const { name, id, price, redeem } of redemptions) {
  test(`if the connection breaks while redeeming a reward ${name}, the customer gets the reward when they return hours later`, async ({
    app,
    page,
    club,
  }) => {
    await page.clock.install()
    await app.open()
    await loseConnection(page, redeem)
    await page.clock.fastForward('03:00:00')
    await app.leaveAndReturn()
    await expect(club.alert).toContainText('Gratulation')
    if (name === 'in the shop') {
      await expect(club.alert).toContainText('Öffne die Prämie erst an der Kasse')
      await answer(page, 'Später einlösen')
      await page.clock.fastForward('03:00:00')
      // The app doesn't start the voucher's countdown before the customer agrees.
      const show = page.getByTestId('screen.redeemInShop').getByTestId('reward.voucher')
      await show.click()
      await answer(page, 'Später einlösen')
      await show.click()
      await answer(page, 'Aktivierte Prämie zeigen')
      await expect(page.getByTestId('voucher.countdown')).toHaveText(/0(5:00|4:5\d)/)
    } else await answer(page, 'OK')
    const state = await loadServerState(app)
    expect([state.redeemed(id), state.points]).toEqual([1, 350 - price])
  })
}

/** Fills the browser's storage to the last character. */
const fillStorage = (page: Page) =>
  page.evaluate(() => {
    for (let length = 4_000_000, count = 0; length >= 1; ) {
      try {
        localStorage.setItem(`photo${count++}`, 'x'.repeat(length))
      } catch {
        length = Math.floor(length / 2)
      }
    }
  })

for (const { name, id, price, redeem } of redemptions) {
  test(`customers get a reward ${name} despite a lost connection and a full storage`, async ({ app, page, club }) => {
    await page.clock.install()
    await app.open()
    await fillStorage(page)
    await loseConnection(page, redeem)
    await page.clock.fastForward('03:00:00')
    await app.leaveAndReturn()
    await expect(club.alert).toContainText('Gratulation')
    await answer(page, name === 'in the shop' ? 'Aktivierte Prämie zeigen' : 'OK')
    if (name === 'in the shop') await expect(page.getByTestId('voucher.countdown')).toHaveText(/0(5:00|4:5\d)/)
    const state = await loadServerState(app)
    expect([state.redeemed(id), state.points]).toEqual([1, 350 - price])
  })
}

test('a voucher is kept after a reload, even if the storage is full', async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Filialen' }).click()
  await expect(page.getByTestId('place.item.1')).toBeVisible()
  // If the storage is full, the app deletes the stored places to make room for the voucher.
  const storedPlaces = () =>
    page.evaluate(() => Object.entries(localStorage).find(([key]) => key.endsWith('state.tarvik.locations'))?.[1])
  await expect.poll(storedPlaces).toContain('Dorva Mitte')
  await page.getByRole('tab', { name: 'Treueclub' }).click()
  await fillStorage(page)
  await redemptions[0]!.redeem(page)
  await expect(page.getByTestId('voucher.countdown')).toBeVisible()
  await page.reload()
  await page.getByTestId('voucher.running.101').click()
  await expect(page.getByTestId('voucher.countdown')).toBeVisible()
})

type Lists = { in_shop: { id: number; redeem_count?: number }[] }

/** Changes the server's list of rewards so that it doesn't show whether a reward was redeemed. */
const silentLists = {
  'with a server that hides redeemed rewards': ({ in_shop, ...others }: Lists) => ({
    ...others,
    in_shop: in_shop.filter(one => !one.redeem_count),
  }),
  "with a server that doesn't mark redeemed rewards": ({ in_shop, ...others }: Lists) => ({
    ...others,
    in_shop: in_shop.map(({ redeem_count, ...one }) => one),
  }),
}

for (const [kind, change] of Object.entries(silentLists)) {
  test.describe(kind, () => {
    for (const [time, hours] of Object.entries({ 'three hours': 3, 'two days': 48 })) {
      for (const { name, id, price, redeem } of redemptions) {
        test(`customers still get a redeemed reward ${name} if they return after ${time}`, async ({ app, page, context }) => {
          await context.route('**/bounties-list/', async route => {
            const response = await route.fetch()
            await route.fulfill({ response, json: change(await response.json()) })
          })
          await app.open()
          const request = await intercept(page)
          await redeem(page)
          await request.process()
          const address = page.url()
          await page.goto('about:blank')

          const later = await context.newPage()
          await later.clock.install({ time: Date.now() + hours * 3_600_000 })
          await later.goto(address)
          await expect(later.getByRole('alertdialog')).toContainText('Gratulation')
          await answer(later, name === 'in the shop' ? 'Später einlösen' : 'OK')
          if (name === 'in the shop') {
            await later.getByTestId(`voucher.waiting.${id}`).click()
            await answer(later, 'Aktivierte Prämie zeigen')
            await expect(later.getByTestId('voucher.countdown')).toHaveText(/0(5:00|4:5\d)/)
            await later.getByTestId('voucher.finish').click()
            await answer(later, 'Ja')
          }
          await later.reload()
          await expect(later.getByTestId('profile.points')).toHaveText(`${350 - price} Sterne`)
          await expect(later.getByTestId(/^voucher\./)).toHaveCount(0)
          const state = await loadServerState(app)
          expect([state.redeemed(id), state.points]).toEqual([1, 350 - price])
          await context.unrouteAll({ behavior: 'ignoreErrors' })
        })
      }
    }
  })
}

for (const { name, id, price, redeem } of redemptions) {
  test(`if the device's clock was a day ahead while redeeming a reward ${name}, the customer still gets the reward`, async ({
    app,
    page,
    context,
  }) => {
    await page.clock.install({ time: Date.now() + 24 * 3_600_000 })
    await app.open()
    const request = await intercept(page)
    await redeem(page)
    await request.process()
    const address = page.url()
    await page.goto('about:blank')

    // The customer corrects the clock.
    await context.clock.setSystemTime(Date.now())
    const later = await context.newPage()
    await later.goto(address)
    await expect(later.getByRole('alertdialog')).toContainText('Gratulation')
    const hasVoucher = name === 'in the shop'
    await answer(later, hasVoucher ? 'Aktivierte Prämie zeigen' : 'OK')
    if (hasVoucher) {
      await later.getByTestId('voucher.finish').click()
      await answer(later, 'Ja')
    }
    await later.reload()
    // Redeems the reward again. The customer has too few stamps for a second one by post.
    const count = name === 'sent by post' ? 1 : 2
    if (count === 2) {
      await redeem(later)
      await expect(hasVoucher ? later.getByTestId('voucher.countdown') : later.getByText('Gratulation')).toBeVisible()
    }
    const state = await loadServerState(app)
    expect([state.redeemed(id), state.points]).toEqual([count, 350 - count * price])
  })
}

test('if the response to buying a promo code is lost, the code still appears in the list later', async ({ app, page, club }) => {
  await app.open()
  const codes = '**/*promo-bounties/'
  await page.route(codes, route => route.abort())
  const request = await intercept(page)
  await open(page, 'Probierpaket')
  await page.getByTestId('reward.redeem').click()
  await page.getByTestId('loyalty.reward.redeemfinal').click()
  await answer(page, 'Bestätigen')
  await request.process()
  await request.lose()
  await expect(club.alert).toContainText('Gratulation')
  await page.unroute(codes)
  await answer(page, 'OK')
  await expect(page.getByRole('button', { name: 'Probierpaket' })).toHaveCount(2)
})

const confirmedPayments = [
  {
    name: 'redeem a reward in the shop',
    price: 100,
    pay: redemptions[0]!.redeem,
    retry: 'loyalty.reward.redeemfinal',
    result: (page: Page) => page.getByTestId('voucher.countdown'),
    async close(page: Page) {
      await page.getByTestId('voucher.finish').click()
      await answer(page, 'Ja')
    },
  },
  {
    name: 'buy a promo code',
    price: 40,
    async pay(page: Page) {
      await open(page, 'Probierpaket')
      await page.getByTestId('reward.redeem').click()
      await page.getByTestId('loyalty.reward.redeemfinal').click()
      await answer(page, 'Bestätigen')
    },
    retry: 'loyalty.reward.redeemfinal',
    result: (page: Page) => page.getByTestId('promoCodes.text'),
    close: (page: Page) => page.getByTestId('button.closePromoModal').click(),
  },
  {
    name: 'send points',
    price: 30,
    async pay(page: Page) {
      await page.getByRole('tab', { name: 'Sterne senden' }).click()
      await page.getByTestId('sendPoints.amount').fill('30')
      await page.getByTestId('sendPoints.send').click()
      await answer(page, 'Weiter')
    },
    retry: 'sendPoints.send',
    result: (page: Page) => page.getByTestId('sendPoints.list').getByText('Sterne: 30'),
    close: (page: Page) => answer(page, 'OK'),
  },
]

for (const { name, price, pay, retry, result, close } of confirmedPayments) {
  test(`customers who ${name} again after a lost response only pay once if the first payment is found before they confirm`, async ({
    app,
    page,
    club,
  }) => {
    await app.open()
    await loseConnection(page, pay)
    await page.getByTestId(retry).click()
    const question = await club.alert.textContent()
    await app.leaveAndReturn()
    // The result appears below the question.
    await expect(result(page)).toBeVisible()
    await expect(club.alert).toHaveText(question!)
    await club.alert.getByRole('button').last().click()
    await close(page)
    expect((await loadServerState(app)).points).toBe(350 - price)

    // Now that they have seen the result, they can pay for another one.
    await pay(page)
    await expect.poll(async () => (await loadServerState(app)).points).toBe(350 - 2 * price)
  })
}

test("only the customer who redeemed a reward can see its voucher, even if their profile couldn't be loaded at startup", async ({
  app,
  page,
  club,
}) => {
  const profile = '**/users/profile/**'
  await page.route(profile, route => route.abort())
  await app.open()
  await redemptions[0]!.redeem(page)
  await expect(club.alert).toContainText('Fehler')
  await answer(page, 'OK')
  expect((await loadServerState(app)).points).toBe(350)
  await page.unroute(profile)
  await page.getByTestId('loyalty.reward.redeemfinal').click()
  await answer(page, 'Bestätigen')
  await expect(page.getByTestId('voucher.countdown')).toBeVisible()

  await page.evaluate(() => localStorage.setItem('app-20417:tarvik.auth.session', JSON.stringify({ access_token: 'tok-jonas' })))
  await page.reload()
  await open(page, 'Melange')
  await expect(page.getByTestId('reward.price')).toBeVisible()
  await expect(page.getByTestId('reward.voucher')).toBeHidden()
})

for (const browser of ['a modern browser', 'an old browser']) {
  test(`in ${browser}, customers who redeem a reward in two tabs only pay once`, async ({ app, page, context }) => {
    if (browser === 'an old browser') {
      await context.addInitScript(() => Object.defineProperty(Navigator.prototype, 'locks', { value: undefined }))
    }
    await app.open()
    const second = await context.newPage()
    await second.goto(page.url())
    const inBoth = (step: (tab: Page) => Promise<void>) => Promise.all([page, second].map(step))

    await inBoth(async tab => {
      await open(tab, 'Melange')
      await tab.getByTestId('reward.redeem').click()
      await tab.getByTestId('loyalty.reward.redeemfinal').click()
    })
    await inBoth(tab => answer(tab, 'Bestätigen'))
    const voucher = (tab: Page) => tab.getByTestId(/^(voucher.countdown|reward.voucher)$/).filter({ visible: true })
    await inBoth(tab => expect(voucher(tab).first()).toBeVisible())
    expect((await loadServerState(app)).points).toBe(250)

    await inBoth(async tab => {
      await tab.reload()
      await tab.getByRole('tab', { name: 'Sterne senden' }).click()
      await tab.getByTestId('sendPoints.amount').fill('30')
      await tab.getByTestId('sendPoints.send').click()
    })
    await inBoth(tab => answer(tab, 'Weiter'))
    await inBoth(tab => expect(tab.getByTestId('sendPoints.list').getByText('Sterne: 30')).toHaveCount(1))
    expect((await loadServerState(app)).points).toBe(220)
  })
}

test('if the app is closed while redeeming a reward and somebody else signs in, the first customer still gets their voucher later', async ({
  app,
  page,
  context,
}) => {
  await app.open()
  const request = await intercept(page)
  await redemptions[0]!.redeem(page)
  await request.process()
  const address = page.url()
  await page.goto('about:blank')

  const next = await context.newPage()
  const signIn = (name: string) =>
    next.evaluate(token => localStorage.setItem('app-20417:tarvik.auth.session', JSON.stringify({ access_token: token })), name)
  await next.addInitScript(() => sessionStorage.setItem('signedInByJourney', 'yes'))
  await next.goto(address)
  await signIn('tok-greta')
  await next.reload()
  await expect(next.getByTestId('profile.points')).toBeVisible()
  await redemptions[0]!.redeem(next)
  await expect(next.getByTestId('voucher.countdown')).toBeVisible()

  await signIn('tok-mila')
  await next.reload()
  await expect(next.getByRole('alertdialog')).toContainText('Melange')
  await answer(next, 'Aktivierte Prämie zeigen')
  await expect(next.getByTestId('voucher.countdown')).toHaveText(/0(5:00|4:\d\d)/)
  await signIn('tok-greta')
  await next.reload()
  await next.getByTestId('voucher.running.101').click()
  await expect(next.getByTestId('voucher.countdown')).toBeVisible()
  expect((await loadServerState(app)).redeemed(101)).toBe(1)
})

test('if the response to activating a reward is lost, the customer still gets its code', async ({ app, page, context }) => {
  await app.open()
  const second = await context.newPage()
  await second.goto(page.url())
  await open(second, '10 % im Webshop')
  const request = await intercept(page)
  await open(page, '10 % im Webshop')
  await page.getByTestId('reward.activate').click()
  await request.process()
  await request.lose()
  for (const tab of [page, second]) {
    if (tab === second) await tab.getByTestId('reward.activate').click()
    await expect(tab.getByTestId('promoCodes.text')).toHaveText(/[A-Z0-9]{8}/)
  }
  expect((await loadServerState(app)).isActivated(104)).toBe(true)
})

test('customers can start and stop saving for a reward, even if the responses are lost', async ({ app, page, club }) => {
  await app.open()
  await open(page, 'Frühstück für zwei')
  for (const [method, button, next] of [
    ['POST', 'save', 'deselect'],
    ['PATCH', 'deselect', 'save'],
  ] as const) {
    await app.loseResponse(method, /favourite-rewards/)
    await page.getByTestId(`reward.${button}`).click()
    await expect(club.alert).not.toContainText('Fehler')
    await club.alert.getByRole('button').click()
    await expect(page.getByTestId(`reward.${next}`)).toBeVisible()
  }
})

test.describe('when sending points', () => {
  const send = async (page: Page) => {
    await page.getByRole('tab', { name: 'Sterne senden' }).click()
    await page.getByTestId('sendPoints.amount').fill('30')
    await page.getByTestId('sendPoints.send').click()
    await answer(page, 'Weiter')
  }
  const newLinks = (page: Page) => page.getByTestId('sendPoints.list').getByText('Sterne: 30')

  test('points for a friend are sent only once, even if the page is reloaded before the response', async ({
    app,
    page,
    club,
  }) => {
    await app.open()
    const request = await intercept(page)
    await send(page)
    await request.isSent()
    await page.reload()
    await page.getByRole('tab', { name: 'Sterne senden' }).click()
    await expect(page.getByTestId('sendPoints.send')).toBeDisabled()
    await request.process()
    await expect(club.alert).toContainText('Sterne: 30')
    await answer(page, 'OK')
    await expect(newLinks(page)).toHaveCount(1)
    await expect(page.getByTestId('sendPoints.list')).toContainText('Du hast 320 Sterne')
    expect((await loadServerState(app)).points).toBe(320)
  })

  test("customers can still send points after they have corrected the device's clock", async ({ app, page, context }) => {
    await context.clock.install({ time: Date.now() + 24 * 3_600_000 })
    await app.open()
    await send(page)
    await expect(newLinks(page)).toHaveCount(1)
    await context.clock.setSystemTime(Date.now())
    await page.reload()
    await send(page)
    await expect(newLinks(page)).toHaveCount(2)
    expect((await loadServerState(app)).points).toBe(290)
  })

  test('if sending points takes longer than the app waits, the customer sees the result at the next start', async ({
    app,
    page,
    club,
  }) => {
    await app.open()
    const request = await intercept(page)
    await send(page)
    await request.lose()
    await expect(club.alert).toContainText('Vielleicht sind die Sterne schon abgezogen')
    await answer(page, 'OK')
    await request.process()
    await page.reload()
    await page.getByRole('tab', { name: 'Sterne senden' }).click()
    await expect(club.alert).toContainText('Sterne: 30')
    await answer(page, 'OK')
    await expect(newLinks(page)).toHaveCount(1)
    expect((await loadServerState(app)).points).toBe(320)
  })
})
