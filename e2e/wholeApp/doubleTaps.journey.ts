import type { Locator } from '@playwright/test'
import { groupedRegistration } from '../../dev/api/features/controls/samples'
import { type App, classicLogin, expect, type Page, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'
import { openEntry } from './showcase'

/** Taps several times, as fast as a customer can. Between two taps, another element may already have moved under the finger. */
async function tapQuickly(button: Locator, count: number) {
  const { mouse } = button.page()
  // `click` waits until the button has stopped moving and nothing covers it. The mouse events below don't wait.
  await button.click()
  for (const clickCount of [2, 3].slice(0, count - 1)) {
    await button.page().waitForTimeout(180)
    await mouse.down({ clickCount })
    await mouse.up({ clickCount })
  }
}

const shown = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true }).last()
const next = (page: Page) => page.getByRole('button', { name: 'Weiter', exact: true }).filter({ visible: true })
const alert = (page: Page) => page.getByRole('alertdialog')

interface Tap {
  customer?: string
  build?: Record<string, unknown>
  serverOptions?: Parameters<typeof test.use>[0]['serverOptions']
  /** Opens a screen, and returns the button to tap. */
  button(page: Page, app: App): Promise<Locator>
  /** Expects the result of a single tap. */
  outcome(page: Page): Promise<unknown>
}

const registration = async (page: Page, app: App) => {
  await app.control('PATCH', 'settings', groupedRegistration)
  await app.open()
  await page.getByText('Registrieren').click()
  await page.getByTestId('auth.input.email').fill('nora.neu@dorva.example')
  await page.getByTestId('auth.input.password').fill('sternenkaffee')
}

const taps: Record<string, Tap> = {
  "the configured registration (steps from the client's settings) advances by only one step": {
    async button(page, app) {
      await app.open()
      await page.getByTestId('login_screen_0.button.main').click()
      await shown(page, 'login_screen_1.input.identifier').fill('nora.neu@dorva.example')
      return next(page)
    },
    outcome: page => expect(shown(page, 'register_screen_0.input.first_name')).toBeVisible(),
  },
  'the classic registration advances by only one step': {
    build: classicLogin,
    async button(page, app) {
      await registration(page, app)
      return page.getByTestId('button.next')
    },
    outcome: page => expect(page.getByText('Schritt 2/', { exact: false })).toBeVisible(),
  },
  'the header button of the classic registration advances by only one step': {
    build: classicLogin,
    async button(page, app) {
      await registration(page, app)
      return page.getByTestId('navbar.button.next')
    },
    outcome: page => expect(page.getByText('Schritt 2/', { exact: false })).toBeVisible(),
  },
  'a coupon on the classic home screen is redeemed without an error': {
    customer: 'mila',
    serverOptions: { document: 'classic' },
    async button(page, app) {
      await app.open()
      await page.getByTestId('loyalty.input.couponCode').fill('STERN5')
      return page.getByTestId('loyalty.input.redeemButton')
    },
    outcome: page => page.getByTestId('congrats.next').click(),
  },
  'a coupon is redeemed without an error': {
    customer: 'mila',
    serverOptions: { document: 'showcase' },
    async button(page, app) {
      await app.open()
      await openEntry(page, 'Alle Bausteine')
      await shown(page, 'input.couponCode').fill('STERN5')
      return shown(page, 'button.redeem')
    },
    outcome: page => page.getByTestId('congrats.next').click(),
  },
  'an activated reward stays active': {
    customer: 'mila',
    serverOptions: { document: 'classic' },
    async button(page, app) {
      await app.open()
      await page.getByTestId('bountyList.rewards').getByRole('button', { name: 'Leselampe' }).first().click()
      return page.getByRole('button', { name: 'Aktivieren', exact: true })
    },
    outcome: page => expect(page.getByRole('button', { name: 'Deaktivieren' })).toBeEnabled(),
  },
  "an alert is closed, but the button behind it isn't pressed": {
    build: classicLogin,
    async button(page, app) {
      await app.open()
      await page.getByText('Google').click()
      await page.getByTestId('tosModal.acceptButton').click()
      const ok = alert(page).getByRole('button')
      // Alerts ignore presses for a moment, so that nobody answers them before reading.
      await page.waitForTimeout(500)
      return ok
    },
    outcome: page => expect(page.getByTestId('tosModal.acceptButton')).toBeVisible(),
  },
  'a message is deleted without opening the next one, which moves into its place': {
    customer: 'mila',
    serverOptions: { document: documentWithTabs([entry('Nachrichten', 'tarvik.messaging-center.MessageList'), themePicker()]) },
    async button(page, app) {
      await app.open()
      return page.getByRole('button', { name: /^Löschen: / }).first()
    },
    outcome: page => expect(page.getByTestId('messages.screen')).toBeVisible(),
  },
}

for (const [count, often] of [
  [2, 'a double'],
  [3, 'a triple'],
] as const) {
  for (const [name, { customer, build = {}, serverOptions = {}, button, outcome }] of Object.entries(taps)) {
    test.describe('tapping quickly', () => {
      test.use({ build, serverOptions })

      test(`after ${often} tap, ${name}`, async ({ app, page }) => {
        if (customer) await app.signIn(customer)
        const pressed = await button(page, app)
        await expect(pressed).toBeVisible()
        await tapQuickly(pressed, count)
        // The second tap may take a moment to have an effect.
        await page.waitForTimeout(1500)
        await outcome(page)
        await expect(alert(page)).toHaveCount(0)
      })
    })
  }
}
