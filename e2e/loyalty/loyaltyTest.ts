import type { Route } from '@playwright/test'
import { test as base, expect, type Page } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

export { expect }

export const clubTab = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen', { icon: 'loyalty-card' })

/** Finds the elements of the loyalty tab, and acts as the customer there. */
class Club {
  constructor(readonly page: Page) {}

  get points() {
    return this.page.getByTestId('profile.points')
  }
  get congratulation() {
    return this.page.getByTestId('modal.congrats')
  }
  get alert() {
    return this.page.getByRole('alertdialog')
  }
  reward(name: string) {
    return this.page.getByTestId('bountyList.rewards').getByRole('button', { name }).first()
  }

  async redeemCoupon(code: string) {
    const { page } = this
    await page.getByTestId('loyalty.input.couponCode').fill(code)
    await page.getByTestId('loyalty.input.redeemButton').dblclick()
  }
}

/** A client whose first tab is the loyalty screen. */
export const clubDocument = documentWithTabs([clubTab, themePicker()])

/** Signs in `customer`, unless the name is empty. By default, the loyalty screen is the first tab. */
export const test = base.extend<{ customer: string; club: Club }>({
  serverOptions: [{ document: clubDocument }, { scope: 'test' }],
  customer: ['mila', { option: true }],
  club: [
    async ({ app, page, customer }, use) => {
      if (customer) await app.signIn(customer)
      await use(new Club(page))
    },
    { auto: true },
  ],
})

const costly = /\/(bounties\/(redeem|activate)|u2u-transfer)\//

/**
 * Holds back the next request with this method and address (by default, one that spends points). The test decides when the server
 * processes the request, and whether the app gets a response.
 */
export async function intercept(page: Page, method = 'POST', address = costly) {
  let hold: ((route: Route) => void) | undefined
  const held = new Promise<Route>(resolve => {
    hold = resolve
  })
  await page.context().route(address, async route => {
    if (!hold || route.request().method() !== method) return route.fallback()
    hold(route)
    hold = undefined
  })
  return {
    isSent: () => held.then(() => undefined),
    async process() {
      const request = (await held).request()
      const { method, headers, body } = { method: request.method(), headers: request.headers(), body: request.postDataBuffer() }
      await fetch(request.url(), { method, headers, body: body && new Uint8Array(body) })
    },
    lose: async () => (await held).abort(),
    /** Lets the request and its response through. */
    pass: async () => (await held).continue(),
  }
}
