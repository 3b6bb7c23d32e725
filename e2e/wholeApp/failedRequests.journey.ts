import type { Request } from '@playwright/test'
import { type App, expect, type Page, test } from '../app'
import { entryOf, openEntry, screens } from './showcase'

/** Fails without a word, and why. */
const exceptions: Record<string, RegExp> = {
  // Shows the page itself in place of its posts.
  Facebook: /facebook-proxy/,
  // These are behind the second tab, which says so.
  Codes: /\/promo-bounties/,
  'Nur für Gold': /\/promo-bounties/,
  // Looked at only when an answer was lost.
  Fundbüro: /submissions/,
}

const profile = /users\/profile/
const points = /customer-relationships\/client/

/** Asked for before the screen is open. */
const askedBefore: Record<string, RegExp[]> = {
  'Alle Bausteine': [profile, points],
  Treueclub: [points],
  'Freunde einladen': [points],
  'Sterne senden': [points],
  Feedback: [/forms\/$/],
  'Konto klassisch': [profile],
  'Konto neu': [profile],
  'Mein Bereich': [profile],
}

/** What a screen asks the server for when it is opened. */
async function requestsOf(app: App, page: Page, title: string): Promise<RegExp[]> {
  const asked = new Set<string>()
  let last = Date.now()
  const note = (request: Request) => {
    last = Date.now()
    const url = new URL(request.url())
    const isWanted = request.method() === 'GET' && url.href.startsWith(`${app.server.url}/api/`)
    if (isWanted && !exceptions[title]?.test(url.pathname)) asked.add(url.pathname)
  }
  const untilQuiet = () => expect.poll(() => Date.now() - last).toBeGreaterThan(700)
  page.on('request', note)
  await openTab(page, title)
  await untilQuiet()
  asked.clear()
  await entryOf(page, title).click()
  await untilQuiet()
  page.off('request', note)
  return [...[...asked].map(path => new RegExp(`${path}$`)), ...(askedBefore[title] ?? [])]
}

async function openTab(page: Page, title: string) {
  await page.getByRole('tab', { name: screens.find(screen => screen.title === title)!.tab }).click()
  await expect(entryOf(page, title)).toBeVisible()
}

test.use({ serverOptions: { document: 'showcase' } })

for (const { title } of screens.filter(screen => screen.title !== 'Abmelden')) {
  test(`${title}: what can't be loaded at the first start says so, and comes with the next try`, async ({ app, page }) => {
    test.setTimeout(180_000)
    await app.signIn('mila')
    await app.open()
    for (const address of await requestsOf(app, page, title)) {
      await test.step(address.source, async () => {
        // The app would store anew what it holds as it is left.
        await app.open('/icon.svg')
        await page.evaluate(() => {
          localStorage.clear()
          sessionStorage.clear()
        })
        const isMeant = (url: URL) => address.test(url.pathname)
        await page.route(isMeant, route => route.fulfill({ status: 503, body: 'Out of order' }))
        await app.open()
        await openEntry(page, title)
        // In browsers a screen below is still there.
        const tryAgain = page.getByRole('button', { name: 'Erneut versuchen' })
        await expect.soft(tryAgain.first(), address.source).toBeAttached()
        await page.unroute(isMeant)
        for (let left = await tryAgain.count(); left > 0; left--)
          await tryAgain
            .first()
            .click({ timeout: 2000 })
            .catch(() => undefined)
        await expect.soft(tryAgain, address.source).toHaveCount(0)
      })
    }
  })
}
