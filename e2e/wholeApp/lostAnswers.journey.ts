import { linkTo } from '../account/accountTest'
import { type App, expect, type Page, test } from '../app'
import { documentWithTabs, entry } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'

// The server does what it is asked for, and its answer comes never or too late: the customer learns what has come of it, and does
// nothing twice.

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

interface Wish {
  customer?: string
  /** Where the app is opened. */
  link?: string
  prepare?: (app: App) => Promise<unknown>
  request: [method: string, address: RegExp]
  ask(page: Page): Promise<unknown>
  /** He reads that he has it, and goes on. */
  takeNote(page: Page): Promise<unknown>
  /** What he reads where nobody can tell, and how he tries again then. Else the app asks once more by itself. */
  unclear?: { text: string; tryAgain(page: Page): Promise<unknown> }
  /** He looks where it shows. */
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

const wishes: Record<string, Wish> = {
  "a friend's gift": {
    customer: 'jonas',
    link: linkTo(gift),
    request: ['PATCH', /u2u-transfer/],
    ask: async () => undefined,
    async takeNote(page) {
      await expect(page.getByTestId('transferPoints.REDEEMED')).toContainText('20 Sterne')
      await page.getByTestId('transferPoints.close').click()
    },
    expectOnce: expectPoints(60),
  },
  'an invitation': {
    link: '/?invite_code=JONAS2',
    prepare: app => app.control('PATCH', 'users/mila', { relationship: { can_redeem_invite_code: true } }),
    request: ['POST', /invite-code-redeem/],
    ask: page => page.getByTestId('friendInviteRedeem.button').click(),
    async takeNote(page) {
      await expect(page.getByTestId('friendInviteRedeem.text')).toContainText('10 Sterne')
      await page.getByTestId('friendInviteRedeem.button').click()
    },
    expectOnce: expectPoints(360),
  },
  'a coupon': {
    request: ['POST', /\/redeem\//],
    async ask(page) {
      await expectPoints(350)(page)
      await page.getByTestId('loyalty.input.couponCode').fill('STERN5')
      await redeemCoupon(page)
    },
    async takeNote(page) {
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
  'an entry': {
    request: ['POST', /cms\/instances/],
    async ask(page) {
      await tab(page, 'Anfragen')
      await page.getByTestId('cms.create').click()
      await page.getByTestId('cms.input.subject').fill('Hafermilch im Abo?')
      await submit(page)
    },
    takeNote: page => expect(page.getByTestId('cms.create')).toBeVisible(),
    unclear: { text: 'konnten leider nicht gespeichert werden', tryAgain: submit },
    async expectOnce(page) {
      await tab(page, 'Anfragen')
      await expect(page.getByRole('button', { name: /Hafermilch im Abo/ }).filter({ visible: true })).toHaveCount(1)
    },
  },
  'a deleted entry': {
    request: ['DELETE', /cms\/instance/],
    async ask(page) {
      await tab(page, 'Anfragen')
      await page.getByRole('button', { name: oldEntry }).click()
      await page.getByTestId('cms.delete').click()
      await alert(page).getByRole('button', { name: 'Löschen' }).click()
    },
    takeNote: page => expect(page.getByTestId('cms.create')).toBeVisible(),
    async expectOnce(page) {
      await tab(page, 'Anfragen')
      await expect(page.getByTestId('cms.create')).toBeVisible()
      await expect(page.getByRole('button', { name: oldEntry })).toHaveCount(0)
    },
  },
  'a form': {
    request: ['POST', /\/forms\//],
    async ask(page) {
      await tab(page, 'Feedback')
      await expect(page.locator('[data-testid^="form.submission."]')).toHaveCount(2)
      await page.getByTestId('input.text').fill('Der Platz am Fenster!')
      await submit(page)
    },
    takeNote: readThanks,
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
  'a deleted message': {
    request: ['PATCH', /messaging/],
    async ask(page) {
      await tab(page, 'Nachrichten')
      await expect(page.getByText(newestMessage)).toBeVisible()
      await page.getByRole('button', { name: `Löschen: ${newestMessage}` }).press('Enter')
    },
    takeNote: async () => undefined,
    async expectOnce(page) {
      await tab(page, 'Nachrichten')
      await expect(page.getByText('Neue Ernte aus Huehuetenango')).toBeVisible()
      await expect(page.getByText(newestMessage)).toHaveCount(0)
      await expect(alert(page)).toHaveCount(0)
    },
  },
}

for (const [name, { customer = 'mila', link, prepare, request, ask, takeNote, unclear, expectOnce }] of Object.entries(wishes)) {
  const begin = async (app: App, page: Page) => {
    await app.signIn(customer)
    await prepare?.(app)
    const wish = await intercept(page, ...request)
    await app.open(link)
    await ask(page)
    await wish.isSent()
    return wish
  }
  /** On the screen, and after a new start, which shows the server's books. */
  const expectOnceForGood = async (app: App, page: Page) => {
    await expectOnce(page)
    await app.open()
    await expectOnce(page)
  }

  test(`${name}, whose answer is lost`, async ({ app, page }) => {
    const wish = await begin(app, page)
    await wish.book()
    await wish.lose()
    await takeNote(page)
    await expectOnceForGood(app, page)
  })

  test(`${name}, booked when nobody waits for it any more`, async ({ app, page }) => {
    const wish = await begin(app, page)
    await wish.lose()
    if (unclear) {
      await expect(alert(page)).toContainText(unclear.text)
      await alert(page).getByRole('button').click()
    } else await takeNote(page)
    await wish.book()
    await unclear?.tryAgain(page)
    await expectOnceForGood(app, page)
  })

  test(`${name}, just before a reload`, async ({ app, page }) => {
    const wish = await begin(app, page)
    await wish.book()
    await app.open()
    await expectOnce(page)
  })
}
