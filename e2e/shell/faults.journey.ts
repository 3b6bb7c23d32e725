import type { Route } from '@playwright/test'
import { expect, test } from '../app'
import { entryOf, screens } from '../wholeApp/showcase'
import { withoutFields } from './withoutFields'

/** Entries that aren't tested here, because they leave the app or show a web page. */
const skipped = ['Abmelden', 'Brücke', 'Webseite']

const faults: [string, (route: Route) => unknown][] = [
  ['fails', route => route.fulfill({ status: 500, json: { detail: 'Out of order' } })],
  ['cannot be reached', route => route.abort()],
  ['sends a list instead of a record', route => route.fulfill({ json: [] })],
  ...withoutFields,
]

test.use({ serverOptions: { document: 'showcase' } })

for (const { tab, title } of screens.filter(screen => !skipped.includes(screen.title))) {
  test(`server errors never crash the sample screen "${title}"`, async ({ app, page }) => {
    test.slow()
    const crashes: string[] = []
    page.on('pageerror', error => crashes.push(error.message))
    await app.signIn('mila')

    for (const [fault, respond] of faults) {
      await test.step(fault, async () => {
        await app.open()
        await page.getByRole('tab', { name: tab }).click()
        await expect(entryOf(page, title)).toBeVisible()
        const isFromServer = (url: URL) => url.href.startsWith(app.server.url)
        await page.route(isFromServer, (route: Route) => (route.request().method() === 'GET' ? respond(route) : route.continue()))
        await entryOf(page, title).click()

        await expect(page.getByTestId('button.header.back').filter({ visible: true }).first()).toBeVisible()
        // Long enough to render the responses, which could crash the screen.
        await page.waitForTimeout(500)
        await expect(page.getByTestId(/^(openAgain|screen\.failed)$/)).toHaveCount(0)
        expect(crashes, fault).toEqual([])
        await page.unrouteAll({ behavior: 'ignoreErrors' })
      })
    }
  })
}
