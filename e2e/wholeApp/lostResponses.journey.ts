import { linkTo } from '../account/accountTest'
import { type App, expect, type Page, test } from '../app'
import { documentWithTabs, entry } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'

// The server processes a request, but the response is lost or arrives too late. The customer must still learn the result, and
// nothing may happen twice.

const document = documentWithTabs([
  entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen'),
  entry('Anfragen', 'tarvik.cms.GenericListScreen', { settings: { cmsModelKey: 'tickets' } }),
  entry('Feedback', 'tarvik.form-builder.FormScreen', { settings: { form_id: 7 } }),
  entry('Nachrichten', 'tarvik.messaging-center.MessageList'),
])
test.use({ serverOptions: { document } })

const alert = (page: Page) => page.getByRole('alertdialog')
const tab = (page: Page, name: string) => page.getByRole('tab', { name }).click()
const expectPoints = (points: number) => (page: Page) => expect(page.getByTestId('profile.points')).toHaveText(`${points} Sterne`)

interface Action {
  customer?: string
  /** The deep link that opens the app, if any. */
  link?: string
  prepare?: (app: App) => Promise<unknown>
  request: [method: string, address: RegExp]
  act(page: Page): Promise<unknown>
  /** Expects the result to be shown, and closes the message. */
  expectResult(page: Page): Promise<unknown>
  /** The message if the app can't find out the result, and how the customer retries. If not set, the app retries by itself. */
  unclear?: { text: string; tryAgain(page: Page): Promise<unknown> }
  /** Expects the action to have happened exactly once. */
  expectOnce(page: Page): Promise<unknown>
}

const gift = { open_type: 'modal_screen', screen: 'tarvik.loyalty.TransferPointsModal', props: { transferId: 601 } }
const redeemCoupon = (page: Page) => page.getByTestId('loyalty.input.redeemButton').click()
const submit = (page: Page) => page.getByTestId('button.submit').click()
async function readThanks(page: Page) {
  await expect(alert(page)).toContainText('Vielen Dank')
  await alert(page).getByRole('button').click()
}
const oldEntry = /Mahlgrad/
const newestMessage = 'Deine Melange wartet'

const actions: Record<string, Action> = {
  "receiving a friend's gift": {
    customer: 'jonas',
    link: linkTo(gift),
    request: ['PATCH', /u2u-transfer/],
    act: async () => undefined,
    async expectResult(page) {
      await expect(page.getByTestId('transferPoints.REDEEMED')).toContainText('20 Sterne')
      await page.getByTestId('transferPoints.close').click()
    },
    expectOnce: expectPoints(60),
  },
  'accepting an invitation': {
    link: '/?invite_code=JONAS2',
    prepare: app => app.control('PATCH', 'users/mila', { relationship: { can_redeem_invite_code: true } }),
    request: ['POST', /invite-code-redeem/],
    act: page => page.getByTestId('friendInviteRedeem.button').click(),
    async expectResult(page) {
      await expect(page.getByTestId('friendInviteRedeem.text')).toContainText('10 Sterne')
      await page.getByTestId('friendInviteRedeem.button').click()
    },
    expectOnce: expectPoints(360),
  },
  'redeeming a coupon': {
    request: ['POST', /\/redeem\//],
    async act(page) {
      await expectPoints(350)(page)
      await page.getByTestId('loyalty.input.couponCode').fill('STERN5')
      await redeemCoupon(page)
    },
    async expectResult(page) {
      await expect(page.getByTestId('modal.congrats')).toContainText('5 Sterne')
      await page.getByTestId('congrats.next').click()
    },
    unclear: {
      text: 'Vielleicht',
      async tryAgain(page) {
        await redeemCoupon(page)
        await expect(alert(page)).toContainText('schon eingelöst')
        await alert(page).getByRole('button').click()
      },
    },
    expectOnce: expectPoints(355),
  },
  'adding an entry to a list': {
    request: ['POST', /cms\/instances/],
    async act(page) {
      await tab(page, 'Anfragen')
      await page.getByTestId('cms.create').click()
      await page.getByTestId('cms.input.subject').fill('Hafermilch im Abo?')
      await submit(page)
    },
    expectResult: page => expect(page.getByTestId('cms.create')).toBeVisible(),
    unclear: { text: 'Vielleicht ist der Eintrag trotzdem angekommen', tryAgain: submit },
    async expectOnce(page) {
      await tab(page, 'Anfragen')
      await expect(page.getByRole('button', { name: /Hafermilch im Abo/ }).filter({ visible: true })).toHaveCount(1)
    },
  },
  'deleting an entry from a list': {
    request: ['DELETE', /cms\/instance/],
    async act(page) {
      await tab(page, 'Anfragen')
      await page.getByRole('button', { name: oldEntry }).click()
      await page.getByTestId('cms.delete').click()
      await alert(page).getByRole('button', { name: 'Löschen' }).click()
    },
    expectResult: page => expect(page.getByTestId('cms.create')).toBeVisible(),
    async expectOnce(page) {
      await tab(page, 'Anfragen')
      await expect(page.getByTestId('cms.create')).toBeVisible()
      await expect(page.getByRole('button', { name: oldEntry })).toHaveCount(0)
    },
  },
  'sending a form': {
    request: ['POST', /\/forms\//],
    async act(page) {
      await tab(page, 'Feedback')
      await expect(page.locator('[data-testid^="form.submission."]')).toHaveCount(2)
      await page.getByTestId('input.text').fill('Der Platz am Fenster!')
      await submit(page)
    },
    expectResult: readThanks,
    unclear: {
      text: 'Vielleicht',
      async tryAgain(page) {
        await submit(page)
        await readThanks(page)
      },
    },
    async expectOnce(page) {
      await tab(page, 'Feedback')
      await expect(page.locator('[data-testid^="form.submission."]')).toHaveCount(3)
    },
  },
  'deleting a message': {
    request: ['PATCH', /messaging/],
    async act(page) {
      await tab(page, 'Nachrichten')
      await expect(page.getByText(newestMessage)).toBeVisible()
      await page.getByRole('button', { name: `Löschen: ${newestMessage}` }).press('Enter')
    },
    expectResult: async () => undefined,
    async expectOnce(page) {
      await tab(page, 'Nachrichten')
      await expect(page.getByText('Neue Ernte aus Huehuetenango')).toBeVisible()
      await expect(page.getByText(newestMessage)).toHaveCount(0)
      await expect(alert(page)).toHaveCount(0)
    },
  },
}

for (const [name, { customer = 'mila', link, prepare, request, act, expectResult, unclear, expectOnce }] of Object.entries(
  actions,
)) {
  const begin = async (app: App, page: Page) => {
    await app.signIn(customer)
    await prepare?.(app)
    const intercepted = await intercept(page, ...request)
    await app.open(link)
    await act(page)
    await intercepted.isSent()
    return intercepted
  }
  /**
   * Expects the action to have happened once, both on the current screen and after a restart, which loads the server's data.
   */
  const expectOnceForGood = async (app: App, page: Page) => {
    await expectOnce(page)
    await app.open()
    await expectOnce(page)
  }

  test(`${name} happens only once, and the customer sees the result, even if the response is lost`, async ({ app, page }) => {
    const intercepted = await begin(app, page)
    await intercepted.process()
    await intercepted.lose()
    await expectResult(page)
    await expectOnceForGood(app, page)
  })

  test(`${name} happens only once, even if the server processes the request after the app has given up`, async ({
    app,
    page,
  }) => {
    const intercepted = await begin(app, page)
    await intercepted.lose()
    if (unclear) {
      await expect(alert(page)).toContainText(unclear.text)
      await alert(page).getByRole('button', { name: 'OK' }).click()
    } else await expectResult(page)
    await intercepted.process()
    await unclear?.tryAgain(page)
    await expectOnceForGood(app, page)
  })

  test(`${name} happens only once, even if the app is reloaded before the response arrives`, async ({ app, page }) => {
    const intercepted = await begin(app, page)
    await intercepted.process()
    await app.open()
    await expectOnce(page)
  })
}
