import { classicLogin, type Page, test } from '../app'
import { documentWithTabs, themePicker } from '../clientDocument'
import { begin, classic, comeIn, configured, mila, nameOf, requestsOf } from './waysIn'

// Whatever a way into the app asks the server for may fail once: the next press leads on.

/** The first such request never arrives, or the server does what it asks for and nobody hears of it. */
async function breakOnce(page: Page, request: string, isDone: boolean) {
  let isBroken = false
  await page.route(
    url => !isBroken && request.endsWith(` ${url.pathname}`),
    async route => {
      if (isBroken || nameOf(route.request()) !== request) return route.fallback()
      isBroken = true
      if (isDone) await route.fetch()
      await route.abort()
    },
  )
}

for (const [design, build, ways] of [
  ['classic', classicLogin, classic],
  ['configured', {}, configured],
] as const) {
  test.describe(design, () => {
    test.use({ build, serverOptions: { document: documentWithTabs([themePicker()]) } })

    for (const [name, way] of Object.entries(ways)) {
      test(`${name}: whichever request fails once, the next press leads on`, async ({ app, page }) => {
        test.setTimeout(300_000)
        page.on('dialog', dialog => dialog.accept(mila))
        // Each start is the first one.
        await page.addInitScript(() => localStorage.clear())
        await begin({ app, ...way })
        for (const request of await requestsOf(app, way.steps)) {
          for (const isDone of request.startsWith('GET') ? [false] : [false, true]) {
            await test.step(`${request} ${isDone ? 'is done, and nobody hears of it' : 'never arrives'}`, async () => {
              await begin({ app, ...way })
              await breakOnce(page, request, isDone)
              await comeIn(page, way.steps)
            })
          }
        }
      })
    }
  })
}
