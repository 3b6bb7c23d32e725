import type { Locator, Request } from '@playwright/test'
import { cardLogin } from '../../dev/api/features/controls/cardLogin'
import { type App, classicLogin, expect, type Page, test } from '../app'
import { documentWithTabs, themePicker } from '../clientDocument'
import { clients } from '../clients'
import { german, samplePassword } from '../login/loginTest'

// Whatever a way into the app asks the server for may fail once: the next press leads on.

interface Step {
  /** By its test id, or by its name. */
  button: string
  /** By the test ids of the fields. Boxes are ticked. */
  typed?: Record<string, string>
  /** The last digit of a code sends it. */
  sendsItself?: true
}
const step = (button: string, typed?: Step['typed']): Step => ({ button, typed })
const code = (button: string, field: string): Step => ({ button, typed: { [field]: '123456' }, sendsItself: true })

const mila = 'mila@dorva.example'
const ida = 'ida@dorva.example'
const password = 'kaffee-mit-milch'

const fields = (place: string, texts: Record<string, string>) =>
  Object.fromEntries(Object.entries(texts).map(([name, text]) => [`${place}.input.${name}`, text]))
const auth = (texts: Record<string, string>) => fields('auth', texts)
const person = auth({ firstName: 'Ida', lastName: 'Kern', city: 'Linz' })
const newAccount = { ...auth({ email: ida, emailRepeat: ida, password }), ...person }
const questions = step('button.submit', person)

const byPhone = (button: string) => [
  step(button),
  step('firebase-phone-auth.nextButton', { 'input.phonenumber': '06601234567' }),
  code('firebase-phone-auth.confirmButton', 'input.otp'),
]
const byCard = (number: string) => step('cardLogin.submit', { 'cardLogin.number': number, 'cardLogin.birthday': '1990-05-17' })
const newCard = [byCard('77009999'), step('cardLogin.register')]

const classic: Record<string, Way> = {
  'an e-mail address': {
    steps: [
      step('auth.loginButton'),
      step('auth.input.login', auth({ email: mila, password: samplePassword })),
      step('button.submit', auth({ tosCheckbox: 'ticked' })),
    ],
  },
  'a code by mail': {
    steps: [step('auth.otpButton'), step('otp.request', auth({ email: ida })), code('otp.submit', 'auth.input.code'), questions],
  },
  'a code by SMS': { steps: [...byPhone('auth.phoneButton'), questions] },
  Google: { steps: [step('Mit Google anmelden')] },
  'a new account': { steps: [step('auth.registerButton'), step('button.submit', newAccount)] },
  'a card': { settings: cardLogin, steps: [byCard('77001122')] },
  'a new card': { settings: cardLogin, steps: [...newCard, step('button.submit', newAccount)] },
  'a new card, with a phone number': {
    settings: cardLogin,
    steps: [...byPhone('Mit SMS anmelden'), step('cardLogin.register'), step('button.submit', newAccount)],
  },
}

const next = 'Weiter'
const identify = (identifier: string) => [
  step('login_screen_0.button.main'),
  step(next, fields('login_screen_1', { identifier })),
]
const names = { first_name: 'Ida', last_name: 'Kern' }
const terms = step(next, { [german.groupedRegisterScreen.tosDescription]: 'ticked' })

const configured: Record<string, Way> = {
  'an e-mail address': {
    steps: [...identify(mila), step(next, fields('login_screen_2', { password: samplePassword })), terms],
  },
  'a code by mail': { steps: [...identify('nora@dorva.example'), code('otp.submit', 'auth.input.code'), terms] },
  'a code by SMS': {
    steps: [
      ...identify('06601234567'),
      code(next, 'phone_auth_confirmation.input.code'),
      step(next, fields('register_screen_0', names)),
      step(next, fields('register_screen_1', { city: 'Linz' })),
    ],
  },
  Google: { steps: [step('Mit Google anmelden')] },
  'a new account': {
    steps: [
      ...identify(ida),
      step(next, fields('register_screen_0', { ...names, password })),
      step(next, fields('register_screen_1', { city: 'Linz' })),
      terms,
    ],
  },
  "steps of the client's own": {
    settings: { navigation: { screens: clients.ownStepsWithoutGender.screens } },
    steps: [
      step('Zur Anmeldung'),
      step(next, fields('login_screen_1', { identifier: ida })),
      step(next, fields('own', names)),
      step(next, fields('own', { password, city: 'Linz' })),
    ],
  },
}

interface Way {
  steps: Step[]
  settings?: object
}

const find = (page: Page, name: string): Locator =>
  page
    .getByTestId(name)
    .or(page.getByRole('button', { name, exact: true }))
    .or(page.getByRole('checkbox', { name }))
    .filter({ visible: true })
    .first()

async function type(page: Page, typed: Record<string, string>) {
  for (const [name, text] of Object.entries(typed)) {
    const field = find(page, name)
    await field.click()
    if (name === 'cardLogin.birthday') {
      await page.locator('input[type=date]').fill(text)
      await find(page, 'Bestätigen').click()
    } else if (text !== 'ticked') await field.fill(text)
  }
}

/** Ticks the box for the terms on a form. It is there too if the server has missed the consent that came with the login. */
async function tickTerms(page: Page) {
  const box = termsBox(page)
  if (await box.isVisible()) await box.click()
}
const termsBox = (page: Page) =>
  page
    .getByTestId('auth.input.tosCheckbox')
    .or(page.getByRole('checkbox', { name: german.groupedRegisterScreen.tosDescription }))
    .and(page.getByRole('checkbox', { checked: false }))
    .filter({ visible: true })

/** What follows a press: the next step, or an alert. The terms are accepted on the way. */
async function outcome(page: Page, following: Locator): Promise<'next' | 'alert'> {
  const alert = page.getByRole('alertdialog')
  const accept = page.getByTestId('tosModal.acceptButton')
  await expect(following.or(alert).or(accept).or(termsBox(page)).filter({ visible: true }).first()).toBeVisible()
  if (await accept.isVisible()) {
    for (const box of await page.getByTestId(/^tosModal\.checkbox/).all()) if (!(await box.isChecked())) await box.click()
    await accept.click()
    await expect(accept).toHaveCount(0)
    return outcome(page, following)
  }
  if (await alert.isVisible()) return 'alert'
  if (await following.isVisible()) return 'next'
  await tickTerms(page)
  await find(page, 'button.submit').or(find(page, next)).click()
  return outcome(page, following)
}

/** After an alert he presses once more, without typing anything anew. Gives how often that was needed. */
async function comeIn(page: Page, steps: Step[]): Promise<number> {
  let alerts = 0
  for (const [index, { button, typed = {}, sendsItself }] of steps.entries()) {
    const { button: name = 'screen.themePicker', typed: first = {} } = steps[index + 1] ?? {}
    const following = find(page, Object.keys(first)[0] ?? name)
    await type(page, typed)
    await tickTerms(page)
    if (!sendsItself) await find(page, button).click()
    if ((await outcome(page, following)) === 'next') continue
    alerts++
    const alert = page.getByRole('alertdialog')
    const words = await alert.innerText()
    await alert.getByRole('button').last().click()
    await expect(alert).toHaveCount(0)
    await find(page, button).click()
    expect(await outcome(page, following), `after "${words}" and another press`).toBe('next')
  }
  return alerts
}

const nameOf = (request: Request) => `${request.method()} ${new URL(request.url()).pathname}`

/** The requests of an undisturbed run. */
async function requestsOf(app: App, steps: Step[]): Promise<string[]> {
  const sent = new Set<string>()
  const note = (request: Request) => request.url().startsWith(`${app.server.url}/api/`) && sent.add(nameOf(request))
  app.page.on('request', note)
  expect(await comeIn(app.page, steps)).toBe(0)
  app.page.off('request', note)
  return [...sent]
}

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

async function begin({ app, page, settings, steps }: { app: App; page: Page } & Required<Way>) {
  await page.unrouteAll({ behavior: 'ignoreErrors' })
  await app.control('POST', 'reset')
  // Nobody has agreed to these yet.
  await app.control('PATCH', 'settings', { auth: { current_tos_version: 3 } })
  await app.control('PATCH', 'settings', settings)
  await app.open()
  await expect(find(page, steps[0]!.button)).toBeVisible()
}

for (const [design, build, ways] of [
  ['classic', classicLogin, classic],
  ['configured', {}, configured],
] as const) {
  test.describe(design, () => {
    test.use({ build, serverOptions: { document: documentWithTabs([themePicker()]) } })

    for (const [name, { steps, settings = {} }] of Object.entries(ways)) {
      test(`${name}: whichever request fails once, the next press leads on`, async ({ app, page }) => {
        test.setTimeout(300_000)
        page.on('dialog', dialog => dialog.accept(mila))
        // Each start is the first one.
        await page.addInitScript(() => localStorage.clear())
        const way = { app, page, steps, settings }
        await begin(way)
        for (const request of await requestsOf(app, steps)) {
          for (const isDone of request.startsWith('GET') ? [false] : [false, true]) {
            await test.step(`${request} ${isDone ? 'is done, and nobody hears of it' : 'never arrives'}`, async () => {
              await begin(way)
              await breakOnce(page, request, isDone)
              await comeIn(page, steps)
            })
          }
        }
      })
    }
  })
}
