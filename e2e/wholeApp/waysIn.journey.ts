import type { Locator, Request } from '@playwright/test'
import { cardLogin } from '../../dev/api/features/controls/cardLogin'
import { type App, classicLogin, expect, type Page, test } from '../app'
import { documentWithTabs, themePicker } from '../clientDocument'
import { samplePassword } from '../login/loginTest'

// Whatever a way into the app asks the server for may fail once: the next press leads on.

interface Step {
  /** By its test id, or by its name. */
  button: string
  /** By the test ids of the fields. */
  typed?: Record<string, string>
  /** The last digit of a code sends it. */
  sendsItself?: true
}
const step = (button: string, typed?: Step['typed']): Step => ({ button, typed })
const code = (button: string, field: string): Step => ({ button, typed: { [field]: '123456' }, sendsItself: true })

interface Way {
  steps: Step[]
  build?: object
  settings?: object
}

const find = (page: Page, name: string): Locator =>
  page
    .getByTestId(name)
    .or(page.getByRole('button', { name, exact: true }))
    .filter({ visible: true })
    .first()

const mila = 'mila@dorva.example'
const ida = 'ida@dorva.example'

const auth = (texts: Record<string, string>) =>
  Object.fromEntries(Object.entries(texts).map(([name, text]) => [`auth.input.${name}`, text]))
const person = auth({ firstName: 'Ida', lastName: 'Kern', city: 'Linz' })
const account = auth({ email: ida, emailRepeat: ida, password: 'kaffee-mit-milch' })
const questions = step('button.submit', person)

const byMail = (email: string) => [
  step('auth.otpButton'),
  step('otp.request', auth({ email })),
  code('otp.submit', 'auth.input.code'),
]
const byPhone = (button: string, number: string) => [
  step(button),
  step('firebase-phone-auth.nextButton', { 'input.phonenumber': number }),
  code('firebase-phone-auth.confirmButton', 'input.otp'),
]
const byCard = (number: string) => step('cardLogin.submit', { 'cardLogin.number': number, 'cardLogin.birthday': '1990-05-17' })

const ways: Record<string, Way> = {
  'an e-mail address': {
    steps: [step('auth.loginButton'), step('auth.input.login', auth({ email: mila, password: samplePassword }))],
  },
  'a code by mail': { steps: byMail(mila) },
  'a code by mail, for somebody new': { steps: [...byMail(ida), questions] },
  'a code by SMS': { steps: byPhone('auth.phoneButton', '06601000000') },
  'a code by SMS, for somebody new': { steps: [...byPhone('auth.phoneButton', '06601234567'), questions] },
  Google: { steps: [step('Mit Google anmelden')] },
  'a new account': { steps: [step('auth.registerButton'), step('button.submit', { ...account, ...person })] },
  'a card': { settings: cardLogin, steps: [byCard('77001122')] },
  'a new card': {
    settings: cardLogin,
    steps: [byCard('77009999'), step('cardLogin.register'), step('button.submit', { ...account, ...person })],
  },
  'a new card with a phone number': {
    settings: cardLogin,
    steps: [
      ...byPhone('Mit SMS anmelden', '06601234567'),
      step('cardLogin.register'),
      step('button.submit', { ...account, ...person }),
    ],
  },
}

async function type(page: Page, typed: Record<string, string>) {
  for (const [field, text] of Object.entries(typed)) {
    await find(page, field).click()
    if (!field.endsWith('birthday')) await find(page, field).fill(text)
    else {
      await page.locator('input[type=date]').fill(text)
      await find(page, 'Bestätigen').click()
    }
  }
}

/** What follows a press: the next step, or an alert. The terms are accepted on the way. */
async function outcome(page: Page, next: Locator): Promise<'next' | 'alert'> {
  const alert = page.getByRole('alertdialog')
  const terms = page.getByTestId('tosModal.acceptButton')
  await expect(next.or(alert).or(terms).filter({ visible: true }).first()).toBeVisible()
  if (await terms.isVisible()) {
    for (const box of await page.getByTestId(/^tosModal\.checkbox/).all()) if (!(await box.isChecked())) await box.click()
    await terms.click()
    await expect(terms).toHaveCount(0)
    return outcome(page, next)
  }
  return (await alert.isVisible()) ? 'alert' : 'next'
}

/** Gives what he has read on the way. */
async function comeIn(page: Page, steps: Step[]): Promise<string[]> {
  const read: string[] = []
  for (const [index, { button, typed = {}, sendsItself }] of steps.entries()) {
    const following = steps[index + 1]
    const next = following
      ? find(page, Object.keys(following.typed ?? {})[0] ?? following.button)
      : page.getByTestId('screen.themePicker')
    await type(page, typed)
    if (!sendsItself) await find(page, button).click()
    if ((await outcome(page, next)) === 'next') continue
    const alert = page.getByRole('alertdialog')
    read.push(await alert.innerText())
    await alert.getByRole('button').last().click()
    await expect(alert).toHaveCount(0)
    await find(page, button).click()
    expect(await outcome(page, next), `after "${read}" and another press`).toBe('next')
  }
  return read
}

const nameOf = (request: Request) => `${request.method()} ${new URL(request.url()).pathname}`

/** The requests of an undisturbed run. */
async function requestsOf(app: App, steps: Step[]): Promise<string[]> {
  const sent = new Set<string>()
  const note = (request: Request) => request.url().startsWith(`${app.server.url}/api/`) && sent.add(nameOf(request))
  app.page.on('request', note)
  expect(await comeIn(app.page, steps)).toEqual([])
  app.page.off('request', note)
  return [...sent]
}

async function begin(app: App, settings: object, first: Step) {
  const { page } = app
  await app.open('/icon.svg')
  await page.evaluate(() => {
    localStorage.clear()
    sessionStorage.clear()
  })
  await app.control('POST', 'reset')
  await app.control('PATCH', 'settings', settings)
  await app.open()
  await expect(find(page, first.button)).toBeVisible()
}

for (const [name, { steps, build = classicLogin, settings = {} }] of Object.entries(ways)) {
  test.describe(name, () => {
    test.use({ build: { ...build }, serverOptions: { document: documentWithTabs([themePicker()]) } })

    test('leads into the app when any of its requests fails once', async ({ app, page }) => {
      test.setTimeout(300_000)
      page.on('dialog', dialog => dialog.accept(mila))
      await begin(app, settings, steps[0]!)
      const requests = await requestsOf(app, steps)
      const failures: string[] = []
      for (const request of requests) {
        for (const isDone of [false, true]) {
          await begin(app, settings, steps[0]!)
          let isBroken = false
          const isMeant = (url: URL) => !isBroken && request.endsWith(` ${url.pathname}`)
          await page.route(isMeant, async route => {
            if (nameOf(route.request()) !== request) return route.fallback()
            isBroken = true
            if (isDone) await route.fetch()
            await route.abort()
          })
          const what = `${request}, ${isDone ? 'done but not heard' : 'never arrived'}`
          try {
            await comeIn(page, steps)
          } catch (error) {
            failures.push(`${what}: ${(error as Error).message.slice(0, 300)}`)
          }
          await page.unroute(isMeant)
        }
      }
      expect(failures).toEqual([])
    })
  })
}
