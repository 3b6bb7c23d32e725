import { linkWith } from '../links'
import type { Journey } from '.'

const expectAddress = (found: string | undefined, wanted?: string) => {
  if (found !== wanted) throw new Error(`the address is ${found} instead of ${wanted}`)
}

/** Opens web pages, first with a link that iPhones misread: they think that its host is "stranger.example". */
export const webPages: Journey = {
  options: {
    document: 'showcase',
    customer: 'mila',
    target: linkWith({ open_type: 'web_view', url: 'https://dorva.example\\@stranger.example/offer' }),
  },
  async follow(customer) {
    const isAndroid = customer.platform === 'android'
    await customer.step("the client's page, with the customer's token", async () => {
      await customer.until('webview', 30_000)
      await customer.settle()
      expectAddress(customer.page, 'https://dorva.example/@stranger.example/offer?token=external-mila')
      await customer.until('DORVA.EXAMPLE')
    })
    await customer.step("the page leads on to a stranger's page", async () => {
      await customer.followInWebView('https://stranger.example/')
      await customer.until('STRANGER.EXAMPLE')
      await customer.stopInWebView('https://dorva.example/')
    })
    await customer.step('a link without encryption opens in the browser', async () => {
      await customer.followInWebView('http://bakery.example/')
      expectAddress(customer.openedUrl, 'http://bakery.example/')
    })
    await customer.step('without a connection, a page can be loaded again', async () => {
      customer.connect('offline')
      await customer.followInWebView('https://bakery.example/')
      await customer.until('webView.error')
      customer.expectPageHidden('webView.error')
    })
    await customer.step('page loaded again', async () => {
      customer.connect('online')
      await customer.press('emptyState.retry')
      if (customer.sees('webView.error')) throw new Error('the message stays')
    })
    if (isAndroid) {
      await customer.step("instead of a bank's app, its web page opens", async () => {
        const page = encodeURIComponent('https://bank.example/pay')
        await customer.followInWebView(`intent://pay#Intent;scheme=bank;S.browser_fallback_url=${page};end`)
        await customer.until('BANK.EXAMPLE')
      })
      await customer.step("back ends a video's full screen, and the page stays open", async () => {
        const fillsDisplay = await customer.fillDisplay()
        await customer.back()
        if (fillsDisplay()) throw new Error('the video still fills the display')
        await customer.until('webview')
      })
      await customer.step('a video pauses when the customer leaves the app', async () => {
        if (customer.leaveVideo()) throw new Error('the video goes on')
      })
    }
    await customer.step('a page from the settings opens WhatsApp', async () => {
      await customer.open('Webseite')
      await customer.followInWebView(isAndroid ? 'intent://send?text=Hi#Intent;scheme=whatsapp;end' : 'whatsapp://send?text=Hi')
      expectAddress(customer.openedUrl, 'whatsapp://send?text=Hi')
    })
    await customer.step("a stranger's page that the customer reaches from there doesn't", async () => {
      await customer.followInWebView('https://stranger.example/')
      await customer.stopInWebView(customer.page!)
      await customer.followInWebView('whatsapp://send?text=Hi')
      expectAddress(customer.openedUrl, undefined)
    })
    if (!isAndroid) {
      await customer.step("WhatsApp's own page does, too", async () => {
        await customer.followInWebView('https://api.whatsapp.com/send')
        await customer.followInWebView('whatsapp://send?text=Hi')
        expectAddress(customer.openedUrl, 'whatsapp://send?text=Hi')
      })
      await customer.step('licences, after the system has unloaded them', async () => {
        await customer.open('Lizenz')
        await customer.unloadPage()
      })
    }
    await customer.step('receipt as a PDF file, without a connection', async () => {
      await customer.open('Digitale Belege')
      customer.connect('offline')
      await customer.press('receiptItem.301', 'webView.error')
      customer.connect('online')
    })
    await customer.step('orders, which are web pages in a list, without a connection', async () => {
      await customer.open('Bestellungen')
      await customer.back()
      customer.connect('offline')
      await customer.open('Bestellungen')
      await customer.until('webView.error')
    })
    await customer.step('orders loaded again', async () => {
      customer.connect('online')
      for (const order of ['cms.entry.3301', 'cms.entry.3302']) await customer.press(order)
      if (!customer.sees('screen.cmsList')) throw new Error('the order has opened')
      if (customer.sees('webView.error')) throw new Error('the message stays')
    })
    await customer.step('video on YouTube', async () => {
      await customer.open('YouTube')
      await customer.press('Die perfekte Melange')
      expectAddress(customer.page?.replace(/[^/]+$/, ''), 'https://www.youtube-nocookie.com/embed/')
    })
    // On iPhones, a swipe from the left edge goes back in the page's history.
    await customer.step('swipe on a page that the customer has reached by a link', async () => {
      await customer.open('Brücke')
      await customer.until('webview')
      await customer.followInWebView('https://dorva.example/')
      await customer.tryToLeave('webview')
    })
  },
}
