import { classicLogin, type Page, test } from '../app'
import { documentWithTabs, themePicker } from '../clientDocument'
import { classic, configured, mila, nameOf, openLogin, recordRequests, signIn } from './loginMethods'

// Any request that is sent while signing in or registering may fail once. Pressing the button again must then succeed.

/** Makes the given request fail once. With `isProcessed`, the server still processes it, and only the response is lost. */
async function failOnce(page: Page, request: string, isProcessed: boolean) {
  let hasFailed = false
  await page.route(
    url => !hasFailed && request.endsWith(` ${url.pathname}`),
    async route => {
      if (hasFailed || nameOf(route.request()) !== request) return route.fallback()
      hasFailed = true
      if (isProcessed) await route.fetch()
      await route.abort()
    },
  )
}

for (const [design, build, methods] of [
  ['classic', classicLogin, classic],
  ['configured', {}, configured],
] as const) {
  test.describe(`${design} login`, () => {
    test.use({ build, serverOptions: { document: documentWithTabs([themePicker()]) } })

    for (const [name, method] of Object.entries(methods)) {
      test(`if any request fails once while signing in with ${name}, pressing the button again succeeds`, async ({
        app,
        page,
      }) => {
        test.setTimeout(300_000)
        page.on('dialog', dialog => dialog.accept(mila))
        // Clears the storage, so that every start counts as the app's first.
        await page.addInitScript(() => localStorage.clear())
        await openLogin({ app, ...method })
        for (const request of await recordRequests(app, method.steps)) {
          for (const isProcessed of request.startsWith('GET') ? [false] : [false, true]) {
            await test.step(`${request} ${isProcessed ? 'is processed, but the response is lost' : 'never reaches the server'}`, async () => {
              await openLogin({ app, ...method })
              await failOnce(page, request, isProcessed)
              await signIn(page, method.steps)
            })
          }
        }
      })
    }
  })
}
