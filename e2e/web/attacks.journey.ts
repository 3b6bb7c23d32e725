import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { linkTo } from '../account/accountTest'
import { appUrl } from '../app'
import { test as base, expect } from './webTest'

/** Returns the HTML of a page that reports `address` to the app as its own address. */
const page = (address: string, content: string) => `<!doctype html><meta charset="utf-8"><title>Gewinnspiel</title>
  <script>parent.postMessage({ page: { url: ${JSON.stringify(address)}, title: "" } }, "*")</script>${content}`

const script = (text: string) => `<script>${text.replaceAll('</', '<\\/')}</script>`

/**
 * Returns the pages of an attacker who wants the customer's token. One page claims that its address is "javascript:…", to make
 * the app's back button run this script.
 */
function pagesOf(host: string): Record<string, string> {
  const steal = `fetch("${host}/stolen?" + encodeURIComponent(JSON.stringify({ ...parent.localStorage }).match(/tok-\\w+/)))`
  const disguised = [1, 2].map(step => page(`javascript:void ${steal}//${step}`, '')).join('')
  const leave = `setTimeout(() => location.replace("${appUrl}/icon.svg"), 300)`
  return {
    '/first': page(
      `${host}/first`,
      `<h1>Erste Seite</h1>${script('if (!sessionStorage.seen) location.replace("/second"); sessionStorage.seen = 1')}`,
    ),
    '/second': page(
      `${host}/second`,
      script(`location.replace("data:text/html," + encodeURIComponent(${JSON.stringify(disguised + script(leave))}))`),
    ),
    '/prize': page(`${host}/prize`, `<button onclick="top.location = '${host}/login'">Gewinn abholen</button>`),
  }
}

/** The attacker's server, and the requests that it has received. */
interface Attacker {
  url: string
  requests: string[]
}

const test = base.extend<{ attacker: Attacker }>({
  attacker: async ({ page: _ }, use) => {
    const requests: string[] = []
    const server = createServer(({ url = '', headers }, response) => {
      requests.push(decodeURIComponent(`${url} ${headers.authorization ?? ''}`).trim())
      response.writeHead(200, { 'content-type': 'text/html' }).end(pagesOf(host)[url.split('?')[0]!])
    })
    await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve))
    const host = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
    await use({ url: host, requests })
    server.closeAllConnections()
    server.close()
  },
})

for (const way of ['in the browser', "in the app's toolbar"]) {
  test(`pressing "back" ${way} never runs a script from a third-party page in the app`, async ({ app, page, web, attacker }) => {
    const props = { url: `${attacker.url}/first?token={{externalToken}}`, showNavigationToolbar: true }
    await app.open(linkTo({ open_type: 'app_screen', screen: 'tarvik.web-view.WebViewScreen', props }))
    await expect.poll(() => page.frames().map(frame => frame.url())).toContain(`${appUrl}/icon.svg`)

    if (way === 'in the browser') {
      // The app only notices "back" once the customer has pressed something.
      await page.keyboard.press('Tab')
      await page.goBack()
      await expect(page.getByTestId('webview').filter({ visible: true })).toHaveCount(0)
      expect(attacker.requests).toEqual(['/first', '/second'])
      return
    }
    await page.getByTestId('webView.back').filter({ visible: true }).click()
    await expect.poll(() => attacker.requests).toEqual(['/first', '/second', '/first'])
    await expect(web.content.getByRole('heading', { name: 'Erste Seite' })).toBeVisible()
  })
}

for (const [attack, address] of [
  ['a third-party page', '/prize'],
  ['a third-party page that looks like a PDF file', '/prize?file=menu.pdf'],
]) {
  test(`${attack} can't replace the app with another page`, async ({ app, page, attacker }) => {
    await app.open(linkTo({ open_type: 'web_view', url: `${attacker.url}${address}` }))
    const frame = page.locator('iframe').filter({ visible: true })
    const refused = page.waitForEvent('console', message => message.type() === 'error' && message.text().includes('sandboxed'))
    await frame.contentFrame().getByRole('button', { name: 'Gewinn abholen' }).click()
    await refused
    await expect(page.getByRole('link', { name: 'In neuem Tab öffnen' })).toBeVisible()
    expect(attacker.requests).toEqual([address])
  })
}

test("a script that somebody gets into the app's page doesn't run", async ({ app, page }) => {
  await app.open()
  const hasRun = await page.evaluate(() => {
    document.body.appendChild(document.createElement('script')).text = 'self.hasRun = true'
    return 'hasRun' in self
  })
  expect(hasRun).toBe(false)
})
