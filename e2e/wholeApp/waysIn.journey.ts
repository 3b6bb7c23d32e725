import { classicLogin, type Page, test } from '../app'
import { documentWithTabs, themePicker } from '../clientDocument'
import { begin, classic, comeIn, configured, mila, nameOf, requestsOf } from './waysIn'

// Any request that is sent while signing in or registering may fail once. Pressing the button again must then succeed.

/** Makes the first such request fail. With `isDone`, the server still processes it, and only the response is lost. */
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
      test(`signing in with ${name}: if any request fails once, pressing the button again succeeds`, async ({ app, page }) => {
        test.setTimeout(300_000)
        page.on('dialog', dialog => dialog.accept(mila))
        // Makes each start the app's first one.
        await page.addInitScript(() => localStorage.clear())
        await begin({ app, ...way })
        for (const request of await requestsOf(app, way.steps)) {
          for (const isDone of request.startsWith('GET') ? [false] : [false, true]) {
            await test.step(`${request} ${isDone ? 'is processed, but the response is lost' : 'never reaches the server'}`, async () => {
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
