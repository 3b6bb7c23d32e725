import type { Locator, Request } from '@playwright/test'
import { cardLogin } from '../../dev/api/features/controls/cardLogin'
import { type App, expect, type Page } from '../app'
import { clients } from '../clients'
import { german, samplePassword } from '../login/loginTest'

export interface Step {
  /** The test identifier or the name of the button to press. */
  button: string
  /** The texts to type, by the test identifier or name of their field. Check boxes have the text "ticked". */
  typed?: Record<string, string>
  /** Set for codes: typing the last digit sends the form, so the button isn't pressed. */
  sendsItself?: true
}
const step = (button: string, typed?: Step['typed']): Step => ({ button, typed })
const code = (button: string, field: string): Step => ({ button, typed: { [field]: '123456' }, sendsItself: true })

export const mila = 'mila@dorva.example'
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

export const codeByEmail = (email: string, ...more: Step[]): LoginMethod => ({
  steps: [step('auth.otpButton'), step('otp.request', auth({ email })), code('otp.submit', 'auth.input.code'), ...more],
})

export const classic: Record<string, LoginMethod> = {
  'an email address': {
    steps: [
      step('auth.loginButton'),
      step('auth.input.login', auth({ email: mila, password: samplePassword })),
      step('button.submit', auth({ tosCheckbox: 'ticked' })),
    ],
  },
  'a code by email': codeByEmail(ida, questions),
  'a code by SMS': { steps: [...byPhone('auth.phoneButton'), questions] },
  Google: { steps: [step('Mit Google anmelden')] },
  'a new account': { steps: [step('auth.registerButton'), step('button.submit', newAccount)] },
  'a card': { settings: cardLogin, steps: [byCard('77001122')] },
  'a new card': { settings: cardLogin, steps: [...newCard, step('button.submit', newAccount)] },
  'a phone number and a new card': {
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

export const configured: Record<string, LoginMethod> = {
  'an email address': {
    steps: [...identify(mila), step(next, fields('login_screen_2', { password: samplePassword })), terms],
  },
  'a code by email': { steps: [...identify('nora@dorva.example'), code('otp.submit', 'auth.input.code'), terms] },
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
  "the client's custom steps": {
    settings: { navigation: { screens: clients.customStepsWithoutGender.screens } },
    steps: [
      step('Zur Anmeldung'),
      step(next, fields('login_screen_1', { identifier: ida })),
      step(next, fields('custom', names)),
      step(next, fields('custom', { password, city: 'Linz' })),
    ],
  },
}

export interface LoginMethod {
  steps: Step[]
  settings?: object
}

export const find = (page: Page, name: string): Locator =>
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

/** Ticks the box for the terms if it's visible. After a lost request, the box can appear a second time. */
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

/** The first screen after login: the first tab of the small test clients, or the classic home screen. */
const home = (page: Page) =>
  page
    .getByTestId(/^(screen\.themePicker|profile\.name)$/)
    .filter({ visible: true })
    .first()

/** Finds the first field of a step, or its button if the step has no fields. */
export const startOf = (page: Page, { button, typed = {} }: Step) => find(page, Object.keys(typed)[0] ?? button)

type Outcome = 'next' | 'alert' | 'interrupted'

/** Waits for the next step or an alert, and confirms all questions on the way. Stops when `isInterrupted` returns true. */
async function outcome(page: Page, following: Locator, isInterrupted: () => boolean): Promise<Outcome> {
  const alert = page.getByRole('alertdialog')
  const accept = page.getByTestId('tosModal.acceptButton')
  const confirm = page.getByTestId('globalModal.primary')
  const anything = following.or(alert).or(accept).or(confirm).or(termsBox(page)).filter({ visible: true }).first()
  await expect.poll(async () => isInterrupted() || (await anything.isVisible()), { intervals: [50] }).toBe(true)
  if (isInterrupted()) return 'interrupted'
  if (await accept.isVisible()) {
    for (const box of await page.getByTestId(/^tosModal\.checkbox/).all()) if (!(await box.isChecked())) await box.click()
    await accept.click()
    await expect(accept).toHaveCount(0)
  } else if (await confirm.isVisible()) {
    await confirm.click()
    await expect(confirm).toHaveCount(0)
  } else if (await alert.isVisible()) return 'alert'
  else if (await following.isVisible()) return 'next'
  else {
    await tickTerms(page)
    await find(page, 'button.submit').or(find(page, next)).click()
  }
  return outcome(page, following, isInterrupted)
}

/**
 * Takes all steps until the customer is signed in, or until `isInterrupted` returns true. After an alert, presses the button
 * again without retyping anything. Returns the number of alerts.
 */
export async function signIn(page: Page, steps: Step[], isInterrupted = () => false): Promise<number> {
  let alerts = 0
  for (const [index, { button, typed = {}, sendsItself }] of steps.entries()) {
    const nextStep = steps[index + 1]
    const following = nextStep ? startOf(page, nextStep) : home(page)
    await type(page, typed)
    await tickTerms(page)
    if (!sendsItself) await find(page, button).click()
    const result = await outcome(page, following, isInterrupted)
    if (result === 'interrupted') break
    if (result === 'next') continue
    alerts++
    const alert = page.getByRole('alertdialog')
    const words = await alert.innerText()
    await alert.getByRole('button').last().click()
    await expect(alert).toHaveCount(0)
    await find(page, button).click()
    expect(await outcome(page, following, isInterrupted), `after "${words}" and another press`).toBe('next')
  }
  return alerts
}

export const nameOf = (request: Request) => `${request.method()} ${new URL(request.url()).pathname}`

/** Signs in without any simulated errors, and returns the requests that were sent. */
export async function recordRequests(app: App, steps: Step[]): Promise<string[]> {
  const sent = new Set<string>()
  const note = (request: Request) => request.url().startsWith(`${app.server.url}/api/`) && sent.add(nameOf(request))
  app.page.on('request', note)
  expect(await signIn(app.page, steps)).toBe(0)
  app.page.off('request', note)
  return [...sent]
}

interface Start extends LoginMethod {
  app: App
  /** Opens the login from the app's first screen. Not needed if the app starts with the login. */
  open?: (page: Page) => Promise<unknown>
}

/** Starts the app for the first time, and opens the login. */
export async function openLogin({ app, settings, steps, open }: Start) {
  await app.page.unrouteAll({ behavior: 'ignoreErrors' })
  await app.control('POST', 'reset')
  // No customer has accepted this version of the terms yet.
  await app.control('PATCH', 'settings', { auth: { current_tos_version: 3 } })
  if (settings) await app.control('PATCH', 'settings', settings)
  await app.open()
  await open?.(app.page)
  await expect(startOf(app.page, steps[0]!)).toBeVisible()
}
