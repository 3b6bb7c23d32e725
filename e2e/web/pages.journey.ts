import { linkTo } from '../account/accountTest'
import type { Page } from '../app'
import { documentWithTabs, folder, languages } from '../clientDocument'
import { expect, test, type Web, webPage } from './webTest'

test("if a tab shows a website, pressing the tab again returns to the website's first page", async ({ app, page, web }) => {
  await app.open()
  await web.tab('Café').click()
  const start = web.content.getByRole('heading', { name: 'Kaffee aus Ottakring' })
  await expect(start).toBeVisible()
  await expect(page.getByTestId('webView.loading')).toBeHidden()
  await web.content.getByRole('link', { name: 'Bohnen' }).click()
  await expect(start).toBeHidden()
  await web.tab('Café').click()
  await expect(start).toBeVisible()
})

test.describe('with a website in a menu', () => {
  const websites = [webPage('Café', 'site.html', {})]
  test.use({ serverOptions: { document: documentWithTabs([folder('Mehr', websites), languages('Sprache')], websites) } })

  test("the browser's back button leads to a website's previous page, and then closes the website", async ({
    app,
    page,
    web,
  }) => {
    const entry = page.getByRole('button', { name: 'Café' })
    // `page.goBack` would wait until the app itself loads again.
    const goBack = () => page.evaluate(() => history.back())
    await app.open()
    await entry.click()
    const start = web.content.getByRole('heading', { name: 'Kaffee aus Ottakring' })
    await expect(start).toBeVisible()
    await web.content.getByRole('link', { name: 'Bohnen' }).click()
    await expect(start).toBeHidden()
    await goBack()
    await expect(start).toBeVisible()
    await goBack()
    await expect(entry).toBeVisible()
  })

  test("after a customer has followed links on a website and closed it, the first press of the browser's back button has an effect", async ({
    app,
    page,
    web,
  }) => {
    await app.open()
    await page.getByRole('button', { name: 'Café' }).click()
    for (const name of ['Bohnen', 'Besuch uns']) await web.content.getByRole('link', { name }).click()
    await expect(web.content.getByRole('heading', { name: 'Besuch uns' })).toBeVisible()
    await page.getByRole('button', { name: 'Zurück' }).click()
    await expect(page.getByTestId('webview')).toHaveCount(0)
    await page.getByRole('tab', { name: 'Sprache' }).click()
    await page.goBack()
    await expect(page.getByRole('button', { name: 'Café' })).toBeVisible()
    await page.goBack()
    await expect(page.getByText('Den Zurück-Button doppelt klicken')).toBeVisible()
    // On a busy machine, the question may disappear before the next press.
    await expect(async () => {
      await page.goBack()
      await expect(page).toHaveURL('about:blank', { timeout: 1000 })
    }).toPass()
  })

  test(`while a website is hidden by another tab, "back" doesn't change the website`, async ({ app, page, web }) => {
    const beans = web.content.getByRole('heading', { name: 'Unsere Bohnen' })
    await app.open()
    await page.getByRole('button', { name: 'Café' }).click()
    await web.content.getByRole('link', { name: 'Bohnen' }).click()
    await expect(beans).toBeVisible()
    await page.getByRole('tab', { name: 'Sprache' }).click()
    await expect(beans).toBeHidden()
    await page.goBack()
    await expect(beans).toBeVisible()
  })
})

test("if the customer's token for a web page can't be loaded, a message appears, and reopening the page retries", async ({
  app,
  page,
  web,
}) => {
  await app.control('POST', 'rules', { match: 'GET users/external-token', status: 500 })
  await app.open()
  await web.tab('Shop').click()
  const alert = page.getByRole('alertdialog')
  await expect(alert).toContainText('Verbindungsfehler')
  await alert.getByRole('button', { name: 'OK' }).click()
  await app.control('DELETE', 'rules')
  await web.tab('Shop').click()
  await expect(page.getByTestId('webview').filter({ visible: true })).toHaveAttribute('src', /token=external-mila/)
})

test('visitors can read the open-source licences', async ({ app, page }) => {
  await page.addInitScript(() => localStorage.clear())
  await app.open()
  await page.getByRole('link', { name: 'Lizenzen anzeigen' }).click()
  const licences = page.getByTestId('licenses.page').contentFrame()
  await expect(licences.getByText('App name: Dorva')).toBeVisible()
  await licences.locator('summary').first().click()
  await expect(licences.locator('.license-box').first()).toBeVisible()
})

for (const { target, getsToken } of [
  { target: 'a third-party page', getsToken: false },
  { target: "the client's page", getsToken: true },
]) {
  test(`a link opens ${target} inside the app, ${getsToken ? 'with' : 'but without'} the customer's token`, async ({
    app,
    page,
    server,
  }) => {
    await page.route('https://dorva.example/**', route => route.fulfill({ contentType: 'text/html', body: 'Dorva' }))
    const host = getsToken ? 'https://dorva.example' : server.outsideUrl
    const address = `${host}/pages/landing.html?token={{externalToken}}`
    await app.open(linkTo({ open_type: 'app_screen', screen: 'tarvik.web-view.WebViewScreen', props: { url: address } }))
    const src = page.getByTestId('webview').filter({ visible: true })
    await expect(src).toHaveAttribute('src', getsToken ? /token=external-mila/ : /landing.html$/)
  })
}

test.describe('with permissions', () => {
  const scanner = webPage('Scanner', 'site.html', { requireCameraPermission: true })
  test.use({
    serverOptions: { document: documentWithTabs([scanner, webPage('Café', 'site.html')]) },
    // Pages on the dashboard's host may always use the camera, so the tested pages must be on another host.
    build: { dashboardBaseUrl: 'https://dashboard.example' },
  })

  const title = (page: Page) => page.getByRole('heading', { level: 1 }).filter({ visible: true })
  const permissions = (web: Web) =>
    web.content.locator('body').evaluate(() => {
      const { featurePolicy } = document as unknown as { featurePolicy: { allowsFeature(name: string): boolean } }
      return ['camera', 'geolocation'].filter(name => featurePolicy.allowsFeature(name))
    })

  test("a web page can only use the camera and the location if the client's settings allow it", async ({ app, page, web }) => {
    await app.open()
    await web.tab('Scanner').click()
    await expect(title(page)).toHaveText(['SCANNER'])
    await expect.poll(() => permissions(web)).toEqual(['camera'])
    await web.tab('Café').click()
    await expect(title(page)).toHaveText(['CAFÉ'])
    await expect.poll(() => permissions(web)).toEqual([])
  })

  test("a third-party page can't use the camera or the location, or hide the header, even if the client's settings allow it for all pages", async ({
    app,
    page,
    web,
    server,
  }) => {
    const everywhere = { requireCameraPermission: true, requireGeolocationPermission: true, hideAppNavbar: true }
    await app.control('PATCH', 'settings', { application: { default_webview_settings: [{ settings: everywhere }] } })
    const props = { url: `${server.outsideUrl}/pages/site.html`, title: 'Anmelden' }
    await app.open(linkTo({ open_type: 'app_screen', screen: 'tarvik.web-view.WebViewScreen', props }))
    await expect.poll(() => permissions(web)).toEqual([])
    await expect(title(page)).toHaveText([new URL(server.outsideUrl).host.toUpperCase()])
  })

  test("the header shows the end of a third-party page's long host name", async ({ app, page }) => {
    const url = 'https://club.dorva.example.anmelden.stranger.example/'
    await page.route(url, route => route.fulfill({ contentType: 'text/html', body: 'Anmelden' }))
    await app.open(linkTo({ open_type: 'web_view', url }))
    await expect(title(page)).toContainText('STRANGER.EXAMPLE')
    const isEndShown = () =>
      title(page).evaluate(heading => {
        const letters = document.createRange()
        letters.selectNodeContents(heading)
        return letters.getBoundingClientRect().right <= heading.getBoundingClientRect().right + 1
      })
    await expect.poll(isEndShown).toBe(true)
  })
})

test("a browser tab opened by the client's web page isn't sandboxed", async ({ app, page, web }) => {
  await app.open()
  await web.tab('Café').click()
  const opened = page.context().waitForEvent('page')
  await web.content.getByRole('link', { name: 'Allergene (PDF)' }).evaluate(() => void window.open('/pages/site.html'))
  const tab = await opened
  await expect(tab.getByRole('heading', { name: 'Kaffee aus Ottakring' })).toBeVisible()
  // The alert proves that the page isn't sandboxed.
  const dialog = tab.waitForEvent('dialog')
  const isClosed = tab.evaluate(() => alert('Hallo'))
  await (await dialog).dismiss()
  await isClosed
})

test.describe('on a dark device', () => {
  test.use({ colorScheme: 'dark' })

  test.describe('with a page that appears at once', () => {
    const page = webPage('Langsam', 'slow.html', { isLazyLoading: true })
    test.use({ serverOptions: { document: documentWithTabs([page]) } })

    test('in the dark theme, a web page is dark until its text appears. Then it has a light background', async ({
      app,
      page,
    }) => {
      let respond = () => {}
      const isWaiting = new Promise<void>(resolve => (respond = resolve))
      await page.route('**/never.png', () => undefined)
      await page.route('**/slow.html', async route => {
        await isWaiting
        // The page sets no background, and never finishes loading.
        await route.fulfill({ contentType: 'text/html', body: 'Hallo <img src="/never.png">' })
      })
      await app.open()
      const frame = page.getByTestId('webview')
      const firstPixel = async () => {
        const picture = (await frame.screenshot()).toString('base64')
        return page.evaluate(async data => {
          const response = await fetch(`data:image/png;base64,${data}`)
          const canvas = new OffscreenCanvas(1, 1).getContext('2d')!
          canvas.drawImage(await createImageBitmap(await response.blob()), 0, 0)
          return canvas.getImageData(0, 0, 1, 1).data[0]
        }, picture)
      }
      expect(await firstPixel()).toBeLessThan(80)
      respond()
      await expect.poll(firstPixel).toBe(255)
    })
  })

  test('in the dark theme, the buttons below a web page are light on a dark bar', async ({ app, page, web }) => {
    await app.open()
    await web.tab('Café').click()
    await web.content.getByRole('link', { name: 'Bohnen' }).click()
    const button = page.getByTestId('webView.reload').filter({ visible: true })
    await expect(button.locator('svg')).toHaveCSS('stroke', 'rgb(246, 240, 222)')
    const ground = await button.locator('..').evaluate(bar => getComputedStyle(bar).backgroundColor)
    expect(Math.max(...ground.match(/\d+/g)!.slice(0, 3).map(Number))).toBeLessThan(80)
  })
})

test.describe('with web pages in two tabs', () => {
  const site = (title: string) => webPage(title, 'site.html', { showNavigationToolbar: true })
  test.use({ serverOptions: { document: documentWithTabs([site('Café'), site('Röster')]) } })

  test(`the buttons "back" and "forward" below a web page don't affect the web pages on other tabs`, async ({
    app,
    page,
    web,
  }) => {
    const move = (way: string) => page.getByTestId(`webView.${way}`).filter({ visible: true }).click()
    const start = web.content.getByRole('heading', { name: 'Kaffee aus Ottakring' })
    await app.open()
    for (const name of ['Café', 'Röster']) {
      await web.tab(name).click()
      await web.content.getByRole('link', { name: 'Bohnen' }).click()
      await expect(start).toBeHidden()
    }
    await web.tab('Café').click()
    await move('back')
    await expect(start).toBeVisible()
    await move('forward')
    await expect(start).toBeHidden()
    await web.tab('Röster').click()
    await expect(start).toBeHidden()
  })

  test("after a customer has reloaded a web page, the browser's back button leads to the previous page", async ({
    app,
    page,
    web,
  }) => {
    await app.open()
    await web.tab('Café').click()
    await web.content.getByRole('link', { name: 'Bohnen' }).click()
    await expect(web.content.getByRole('heading', { name: 'Unsere Bohnen' })).toBeVisible()
    const reloaded = page.waitForEvent('framenavigated')
    await page.getByTestId('webView.reload').filter({ visible: true }).click()
    await reloaded
    await page.evaluate(() => history.back())
    await expect(web.content.getByRole('heading', { name: 'Kaffee aus Ottakring' })).toBeVisible()
  })
})
