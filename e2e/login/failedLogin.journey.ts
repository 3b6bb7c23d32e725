import type { App } from '../app'
import { expect, german, samplePassword, test } from './loginTest'

const mila = { email: 'mila@dorva.example', password: samplePassword }
const fail = (app: App, match: string, delay = 0) =>
  app.control('POST', 'rules', { match, status: 503, body: {}, delay, times: 1 })
const tokenOf = (app: App) => app.page.evaluate(() => localStorage.getItem('app-20417:tarvik.auth.session') ?? '')

const points = 'GET customer-relationships/client/*'
for (const [title, request, delay, email] of [
  ["customers can retry signing in if their points can't be loaded", points, 0, mila.email],
  ['customers can retry signing in if the request for their points fails late', points, 1500, mila.email],
  ['customers can retry signing in if the request for the session fails late', 'GET users/validate-session', 1500, mila.email],
  // Lena's profile lacks the required city, so the app asks for it after the login.
  [
    "customers with an incomplete profile can retry signing in if their points can't be loaded",
    points,
    1500,
    'lena@dorva.example',
  ],
] as const) {
  test(title, async ({ app, page, login }) => {
    await app.open()
    await login.openEmailLogin()
    await login.fill({ ...mila, email })
    await fail(app, request, delay)
    await login.field('login').click()
    await login.answerAlert(german.errorMessages.unexpectedError)
    await login.expectFilled({ ...mila, email })
    await login.field('login').click()
    expect(await login.answerQuestions()).toEqual(email === mila.email ? [] : ['city'])
    await page.reload()
    await expect(login.app).toBeVisible()
  })
}

test("a late response to a cancelled login doesn't sign out the next customer", async ({ app, page, login }) => {
  await app.open()
  await login.openEmailLogin()
  await login.fill(mila)
  let releaseFirst = () => {}
  const isReleased = new Promise<void>(resolve => {
    releaseFirst = resolve
  })
  await page.route(/users\/token/, route => isReleased.then(() => route.fallback()), { times: 1 })
  await login.field('login').click()
  await page.goBack()
  await expect(page.getByTestId('screen.login.email')).toHaveCount(0)
  // Without this pause, the app would ignore the press as part of a double tap.
  await page.waitForTimeout(400)
  await login.openEmailLogin()
  await login.fill({ email: 'jonas@dorva.example', password: samplePassword })
  await login.field('login').click()
  await expect(login.app).toBeVisible()
  const token = await tokenOf(app)
  const late = page.waitForResponse(/customer-relationships\/client/)
  releaseFirst()
  await late
  await page.waitForTimeout(500)
  expect(await tokenOf(app)).toBe(token)
  await expect(login.app).toBeVisible()
})
