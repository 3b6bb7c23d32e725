import { linkWith } from '../links'
import type { Journey } from '.'

const expectAddress = (found: string | undefined, wanted: string) => {
  if (found !== wanted) throw new Error(`the address is ${found} instead of ${wanted}`)
}

/** Opens a link that iPhones misread: they think that its host is "stranger.example". */
export const webPages: Journey = {
  options: {
    customer: 'mila',
    target: linkWith({ open_type: 'web_view', url: 'https://dorva.example\\@stranger.example/offer' }),
  },
  async follow(customer) {
    await customer.step("the client's page, with the customer's token", async () => {
      await customer.until('webview', 30_000)
      await customer.settle()
      expectAddress(customer.page, 'https://dorva.example/@stranger.example/offer?token=external-mila')
      await customer.until('DORVA.EXAMPLE')
    })
    await customer.step("the page leads on to a stranger's page", async () => {
      await customer.followInWebView('https://stranger.example/')
      await customer.until('STRANGER.EXAMPLE')
    })
    await customer.step('a link without encryption opens in the browser', async () => {
      await customer.followInWebView('http://bakery.example/')
      expectAddress(customer.openedUrl, 'http://bakery.example/')
    })
  },
}
