import type { Request } from '@playwright/test'
import { type App, expect, type Page, test } from '../app'
import { entryOf, openEntry, screens, settle } from './showcase'

/** Requests that may fail without an error message. The keys are the titles of the screens. */
const exceptions: Record<string, RegExp> = {
  // The message only appears on the screen's second tab.
  Codes: /\/promo-bounties/,
  'Nur für Gold': /\/promo-bounties/,
  // The screen requests earlier submissions, but doesn't show them.
  Fundbüro: /submissions/,
}

const profile = /users\/profile/
const points = /customer-relationships\/client/

/** Requests that the app has already sent when a screen opens. The screen needs their data. */
const sentBefore: Record<string, RegExp[]> = {
  'Alle Bausteine': [profile, points],
  Treueclub: [points],
  'Freunde einladen': [points],
  'Sterne senden': [points],
  'Mein Bereich': [profile],
  Passwort: [profile],
}

/** Returns the requests that a screen needs, as patterns for their paths. */
async function requestsOf(app: App, page: Page, title: string): Promise<RegExp[]> {
  const paths = new Set<string>()
  let last = Date.now()
  const note = (request: Request) => {
    last = Date.now()
    const url = new URL(request.url())
    const isApiRequest = request.method() === 'GET' && url.href.startsWith(`${app.server.url}/api/`)
    // The app sends this request some time after its start, whichever screen is open.
    if (url.searchParams.has('show_on_app_start')) return
    if (isApiRequest && !exceptions[title]?.test(url.pathname)) paths.add(url.pathname)
  }
  const untilQuiet = () => expect.poll(() => Date.now() - last).toBeGreaterThan(700)
  page.on('request', note)
  await openTab(page, title)
  await untilQuiet()
  paths.clear()
  await entryOf(page, title).click()
  // On a busy machine, the screen may only send its first request after a while.
  if (!sentBefore[title]) await expect.poll(() => paths.size).toBeGreaterThan(0)
  await untilQuiet()
  page.off('request', note)
  return [...[...paths].map(path => new RegExp(`${path}$`)), ...(sentBefore[title] ?? [])]
}

async function openTab(page: Page, title: string) {
  await page.getByRole('tab', { name: screens.find(screen => screen.title === title)!.tab }).click()
  await expect(entryOf(page, title)).toBeVisible()
}

/** These screens need no data from the client's server. If it has no posts from Facebook, the client's page there opens. */
const skipped = [
  'Abmelden',
  'Brücke',
  'Design',
  'Facebook',
  'Instagram',
  'Lizenz',
  'Meine Videos',
  'Rechnung einreichen',
  'Videos aus einem Feed',
  'Vimeo',
  'Webseite',
  'YouTube',
]

test.use({ serverOptions: { document: 'showcase' } })

for (const { title } of screens.filter(screen => !skipped.includes(screen.title))) {
  test(`the sample screen "${title}" shows a message if a request fails, and loads on retry`, async ({ app, page }) => {
    test.setTimeout(180_000)
    await app.signIn('mila')
    await app.open()
    for (const address of await requestsOf(app, page, title)) {
      await test.step(address.source, async () => {
        // Leaves the app first, because closing it later would fill the storage again.
        await app.open('/icon.svg')
        await page.evaluate(() => {
          localStorage.clear()
          sessionStorage.clear()
        })
        const isMatch = (url: URL) => address.test(url.pathname)
        await page.route(isMatch, route => route.fulfill({ status: 503, body: 'Out of order' }))
        await app.open()
        await openEntry(page, title)
        // The screens behind the current one can have this button, too.
        const tryAgain = page.getByRole('button', { name: 'Erneut versuchen' })
        await expect.soft(tryAgain.first(), address.source).toBeAttached()
        await page.unroute(isMatch)
        for (let left = await tryAgain.count(); left > 0; left--)
          await tryAgain
            .first()
            .click({ timeout: 2000 })
            .catch(() => undefined)
        // The button is also gone while the screen loads again.
        await settle(page)
        await expect.soft(tryAgain, address.source).toHaveCount(0)
      })
    }
  })
}
