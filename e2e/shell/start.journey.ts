import type { Request, Route } from '@playwright/test'
import { linkTo } from '../account/accountTest'
import { classicLogin, expect, type Page, test } from '../app'
import { withoutFields } from './withoutFields'

const startRequests = [
  '/extensions/',
  '/custom-fields/',
  '/validate-session/',
  '/users/profile/',
  '/customer-relationships/client/',
]

/** Returns only the requests that are in the list above. */
const startRequestsOf = (requests: { path: string; headers: Record<string, string> }[]) =>
  requests.flatMap(({ path, headers }) => {
    const name = startRequests.find(part => `${path}/`.includes(part))
    return name ? [{ name, headers }] : []
  })

const loginButton = 'login_screen_0.button.main'

test('at startup, the app requests no customer data for a new visitor', async ({ app, page }) => {
  const requestsEnded = trackRequests(page)
  await app.open()
  await expect(page.getByTestId(loginButton)).toBeVisible()
  await expect(page.locator('#splash')).toHaveCount(0)
  await requestsEnded()

  const requests = startRequestsOf(await app.requests())
  expect(requests.map(({ name }) => name).sort()).toEqual(['/custom-fields/', '/extensions/'])
  for (const { headers } of requests) {
    expect(headers).toMatchObject({ 'accept-language': 'de', 'vrelmont-client-id': expect.any(String) })
    expect(headers.authorization).toBeUndefined()
  }
})

test('browsers that are too old for the app say so', async ({ app, page }) => {
  await page.addInitScript('delete Array.prototype.findLast')
  await app.open()
  await expect(page.getByText('Diese App braucht einen neueren Browser.')).toBeVisible()
  await expect(page.locator('script[src]')).toHaveCount(0)
})

test("customers can load the app again if a part of its code didn't arrive", async ({ app, page }) => {
  await page.route('**/_expo/**/index-*.js', route => route.abort(), { times: 1 })
  await app.open()
  await page.getByRole('button', { name: 'Neu laden' }).click()
  await expect(page.getByTestId(loginButton)).toBeVisible()
})

test.describe('in a large window', () => {
  test.use({ viewport: { width: 1280, height: 800 } })

  test('on a desktop, the button for signing in is visible without scrolling', async ({ app, page }) => {
    await app.open()
    await expect(page.frameLocator('iframe').getByTestId(loginButton)).toBeInViewport()
    await expect(page.locator('link[rel=icon]')).toHaveAttribute('href', '/icon.svg')
  })

  test("on a desktop, the browser's tab shows the title of the current screen", async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await expect(page).toHaveTitle(/. – Dorva/)
  })

  test.describe('in dark mode', () => {
    test.use({ colorScheme: 'dark' })

    test('on a desktop, the page around the app is as dark as the app, and stays dark during a reload', async ({ app, page }) => {
      const evening = 'rgb(33, 25, 20)'
      await app.open()
      await expect(page.locator('body')).toHaveCSS('background-color', evening)
      await page.route(/\.js$/, () => undefined)
      await page.reload({ waitUntil: 'commit' })
      await expect(page.locator('iframe')).toBeVisible()
      expect(await page.locator('body').evaluate(body => getComputedStyle(body).backgroundColor)).toBe(evening)
    })
  })
})

test.describe('on a tablet', () => {
  test.use({ viewport: { width: 820, height: 1180 }, isMobile: true, hasTouch: true })

  test('in landscape, large pictures leave space for the buttons or texts below them', async ({ app, page }) => {
    const landscape = { width: 1180, height: 820 }
    const place = { open_type: 'app_screen', screen: 'tarvik.locations.PlaceDetails', props: { placeId: '2' } }
    const pageId = '0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c01'
    const menu = { open_type: 'app_screen', screen: 'tarvik.page.PageScreen', props: { pageId } }
    await app.open()
    await expect(page.getByTestId(loginButton)).toBeInViewport()
    await page.setViewportSize(landscape)
    await expect(page.getByTestId(loginButton)).toBeInViewport({ ratio: 1 })

    await app.signIn('mila')
    await app.open(linkTo({ open_type: 'reward_details', reward_id: 101 }))
    await expect(page.getByTestId('reward.redeem')).toBeInViewport({ ratio: 1 })
    await app.open(linkTo(menu))
    await expect(page.getByTestId('screen.page').locator('img')).toBeVisible()
    await expect(page.getByText('In allen Filialen')).toBeInViewport({ ratio: 1 })
    await page.setViewportSize({ width: 820, height: 1180 })
    await app.open(linkTo(place))
    await expect(page.getByTestId('FAVOURITE_BUTTON')).toBeInViewport()
    await page.setViewportSize(landscape)
    await expect(page.getByTestId('FAVOURITE_BUTTON')).toBeInViewport({ ratio: 1 })
  })
})

test("at startup, the app requests a signed-in customer's session, profile and points only once", async ({ app, page }) => {
  const requestsEnded = trackRequests(page)
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()
  await requestsEnded()

  const requests = startRequestsOf(await app.requests())
  expect(requests.map(({ name }) => name).sort()).toEqual([...startRequests].sort())
  expect(requests.filter(({ headers }) => headers.authorization === 'Token mila')).toHaveLength(3)
})

const faults: [string, (route: Route) => unknown][] = [
  ['cannot be reached', route => route.abort()],
  ['fails', route => route.fulfill({ status: 500, json: { detail: 'Out of order' } })],
  ['sends only half of its response', route => route.fulfill({ contentType: 'application/json', body: '{"auth": {"attr' })],
  [
    "is hidden by a hotspot's login page",
    route => route.fulfill({ contentType: 'text/html', body: '<h1>Welcome to our WLAN</h1>' }),
  ],
]
for (const [fault, respond] of faults) {
  test(`if the server ${fault}, the app still opens, and the customer stays signed in`, async ({ app, page }) => {
    await app.signIn('greta')
    await page.route('**/api/v*/**', respond)
    await app.open()
    await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()
    await expect(page.getByRole('alertdialog')).toHaveCount(0)

    await page.unrouteAll()
    await page.reload()
    await expect(page.getByTestId('fab')).toBeVisible()
  })
}

for (const [fault, respond] of withoutFields) {
  test(`the app still opens if the server ${fault}`, async ({ app, page }) => {
    const crashes: string[] = []
    page.on('pageerror', error => crashes.push(error.message))
    await app.signIn('greta')
    await page.route('**/api/v*/**', respond)
    await app.open()
    await expect(page.getByRole('tab').or(page.getByRole('button')).first()).toBeVisible()
    // Long enough to render the responses, which could crash the app.
    await page.waitForTimeout(500)
    await expect(page.getByTestId(/^(openAgain|screen\.failed)$/)).toHaveCount(0)
    expect(crashes).toEqual([])

    await page.unrouteAll({ behavior: 'ignoreErrors' })
    await page.reload()
    await expect(page.getByTestId('fab')).toBeVisible()
  })
}

test('if the server never responds, the app still opens, and the customer stays signed in', async ({ app, page }) => {
  await app.signIn('greta')
  await page.clock.install()
  await page.route('**/api/v*/**', () => {})
  await app.open()
  await expect(page.locator('#splash')).toBeVisible()
  // Exceeds the time limit for loading the configuration, and then the limit for the whole startup.
  await page.clock.runFor(16_000)
  await page.clock.runFor(31_000)
  await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()

  await page.unrouteAll()
  await page.clock.resume()
  await page.reload()
  await expect(page.getByTestId('fab')).toBeVisible()
})

test('if the server rejects the session, the customer is asked to log in again', async ({ app, page }) => {
  await app.signIn('greta')
  await app.control('POST', 'rules', { match: 'GET users/*', status: 401 })
  await app.open()
  const restarted = page.waitForEvent('load')
  await page.getByRole('alertdialog', { name: 'Sitzung abgelaufen' }).getByRole('button', { name: 'OK' }).click()
  await restarted
  await expect(page.getByTestId(loginButton)).toBeVisible()
})

/** Collects errors and warnings from the console, failed requests, and responses that should be pictures but aren't. */
function collectFaults(page: Page): string[] {
  const faults: string[] = []
  page.on('pageerror', error => faults.push(String(error)))
  page.on('console', message => {
    if (['error', 'warning'].includes(message.type())) faults.push(message.text())
  })
  page.on('requestfailed', request => {
    // Ignores cancelled requests, because a reload cancels those that are still in flight.
    if (request.failure()?.errorText !== 'net::ERR_ABORTED') faults.push(`${request.url()} failed`)
  })
  page.on('response', async response => {
    if (response.status() >= 400) faults.push(`${response.url()}: ${response.status()}`)
    const isPicture = response.headers()['content-type']?.startsWith('image/')
    // If a picture's address is empty, the browser loads the HTML page instead of a picture.
    if (response.request().resourceType() === 'image' && !isPicture) faults.push(`${response.url()} is no picture`)
  })
  return faults
}

/**
 * Returns a function that waits until the app has sent all requests and received the responses. Ignores the request for push
 * messages, which never ends.
 */
function trackRequests(page: Page) {
  const open = new Set<Request>()
  page.on('request', request => open.add(request))
  page.on('requestfinished', request => open.delete(request))
  page.on('requestfailed', request => open.delete(request))
  const openUrls = () => [...open].map(request => request.url()).filter(url => !url.includes('/dev/push/'))
  return async () => {
    // Some requests only start after a moment.
    await page.waitForTimeout(1000)
    await expect.poll(openUrls).toEqual([])
  }
}

test.describe('with the classic login', () => {
  test.use({ build: classicLogin })

  test('starting the app causes no errors or warnings', async ({ app, page }) => {
    const faults = collectFaults(page)
    await app.open()
    await expect(page.getByTestId('auth.loginButton')).toBeVisible()
    await page.waitForTimeout(1000)
    expect(faults).toEqual([])
  })
})

for (const [customer, name] of [
  ['a new visitor', ''],
  ['a customer', 'mila'],
  ['a manager', 'greta'],
] as const) {
  test(`the first two times that ${customer} opens the app, there are no errors or warnings`, async ({ app, page }) => {
    const faults = collectFaults(page)
    const requestsEnded = trackRequests(page)
    if (name) await app.signIn(name)
    await app.open()
    for (const _ of ['first', 'next']) {
      await expect(name ? page.getByRole('tab', { name: 'Treueclub' }) : page.getByTestId(loginButton)).toBeVisible()
      await expect(page.locator('#splash')).toHaveCount(0)
      // The app would report errors if the reload interrupted its requests.
      await requestsEnded()
      await page.reload()
    }
    expect(faults).toEqual([])
  })
}

test('a notice about maintenance appears at the next start, and stays visible until the customer confirms it', async ({
  app,
  page,
}) => {
  const isChecked = page.waitForResponse('**/status-check.json*')
  await app.open()
  await isChecked
  await app.control('PUT', 'status', { enabled: true })
  await page.reload()
  await expect(page.getByText('Wir sind gleich wieder da')).toBeInViewport()
  await page.getByText('Verstanden').click()
  await expect(page.getByText('Wir sind gleich wieder da')).not.toBeInViewport()
})

test('two messages that arrive at startup are shown one after the other', async ({ app, page }) => {
  await app.control('PUT', 'status', { enabled: true })
  let sendNotice = () => {}
  const isMessageOpen = new Promise<void>(resolve => (sendNotice = resolve))
  await page.route('**/status-check.json?*', route => isMessageOpen.then(() => route.continue()))
  // Opens the test page for components, because its button can show a message while the app is still starting.
  await app.open('/?components=BannerSwiper')
  await page.getByText('Meldung zeigen').click()
  sendNotice()
  const message = page.getByText('Punkte gutgeschrieben')
  const notice = page.getByText('Wir sind gleich wieder da')
  await expect(message).toBeInViewport()
  await expect(notice).toHaveCount(0)
  await expect(notice).toBeInViewport()
  await expect(message).not.toBeInViewport()
})

test("focusing an element below the visible area doesn't scroll the whole app", async ({ app, page }) => {
  await app.open()
  await expect(page.getByTestId(loginButton)).toBeInViewport({ ratio: 1 })
  const place = () => page.locator('#root').boundingBox()
  const before = await place()
  await page.evaluate(() => {
    const field = document.createElement('input')
    field.style.cssText = 'position: absolute; top: calc(100vh + 40px)'
    document.getElementById('root')!.append(field)
    field.focus()
    field.scrollIntoView()
  })
  expect(await place()).toEqual(before)
})
