import { de } from '../../extensions/tarvik.auth/app/translations/de'
import { en } from '../../extensions/tarvik.auth/app/translations/en'
import { type App, test as base, classicLogin, expect, type Page } from '../app'
import { documentWithTabs, themePicker } from '../clientDocument'
import { germanOf } from '../texts'

export { expect }

export const german = germanOf('tarvik.auth', de)

export const testedLanguages = [
  { language: 'German', locale: 'de-AT', texts: german },
  { language: 'English', locale: 'en-GB', texts: en },
]

export const samplePassword = 'sternenkaffee'

/** Reads and fills in the screens of the classic login. */
export class Login {
  private readonly logged: string[] = []

  constructor(readonly page: Page) {
    page.on('console', message => this.logged.push(message.text()))
    page.on('request', request => {
      if (request.isNavigationRequest()) this.logged.push(request.url())
    })
  }

  /** The content of the first tab, which is visible after a successful login. */
  get app() {
    return this.page.getByTestId('screen.themePicker')
  }

  get alert() {
    return this.page.getByRole('alertdialog')
  }

  field(name: string) {
    return this.page.getByTestId(`auth.input.${name}`).filter({ visible: true })
  }

  async fill(texts: Record<string, string>) {
    for (const [name, text] of Object.entries(texts)) await this.field(name).fill(text)
  }

  async expectFilled(texts: Record<string, string>) {
    for (const [name, text] of Object.entries(texts)) await expect(this.field(name)).toHaveValue(text)
  }

  async acceptTerms() {
    const accept = this.page.getByTestId('tosModal.acceptButton')
    await expect(accept).toBeVisible()
    for (const box of await this.page.getByTestId(/^tosModal\.checkbox/).all()) await box.click()
    await accept.click()
  }

  async openEmailLogin() {
    await this.page.getByTestId(/^auth\.(loginButton|emailLoginButton)$/).click()
    await expect(this.field('password')).toBeVisible()
  }

  /**
   * Fills in all forms and accepts the terms until the app opens. Returns the names of the filled fields, and "optional
   * questions" for each skipped form. `chosen` contains the answers to pick from a list, by field.
   */
  async answerQuestions(typed: Record<string, string> = {}, chosen: Record<string, string> = {}): Promise<string[]> {
    const asked: string[] = []
    const next = this.page.getByTestId(/^button\.(submit|next)$/).filter({ visible: true })
    const terms = this.page.getByTestId('tosModal.acceptButton')
    for (;;) {
      await expect(next.or(this.app.filter({ visible: true })).first()).toBeVisible()
      if (await this.app.isVisible()) return asked
      const form = this.page.getByTestId('screen.register').filter({ visible: true })
      const before = asked.length
      const boxes = await form.getByRole('checkbox').all()
      // Ticks the boxes first, because this may show another field.
      for (const box of boxes) await box.click()
      for (const input of await form.getByRole('textbox').all()) {
        const name = (await input.getAttribute('data-testid'))?.replace('auth.input.', '') ?? ''
        asked.push(name)
        await input.fill(typed[name] ?? 'Kaffee')
      }
      for (const [name, answer] of Object.entries(chosen)) {
        const list = form.getByTestId(`auth.input.${name}`)
        const choice = form.getByRole('radio', { name: answer })
        if (await list.isVisible()) {
          await list.click()
          await this.page.getByText(answer, { exact: true }).click()
        } else if (await choice.isVisible()) await choice.click()
        else continue
        asked.push(name)
      }
      if (asked.length === before && !boxes.length) asked.push('optional questions')
      const step = await next.elementHandle()
      await next.click()
      await expect.poll(async () => (await terms.isVisible()) || !(await step?.isVisible())).toBe(true)
      if (!(await terms.isVisible())) continue
      await this.acceptTerms()
      await expect(terms).toHaveCount(0)
    }
  }

  /** Expects an alert with this text, and closes it. */
  async answerAlert(text: string, button = 'OK') {
    await expect(this.alert).toContainText(text)
    await this.alert.getByRole('button', { name: button, exact: true }).click()
    await expect(this.alert).toBeHidden()
  }

  /** Expects a password or code to be nowhere in the address, the log or the browser's storage. */
  async expectNoTraceOf(secret: string) {
    const kept = await this.page.evaluate(() =>
      JSON.stringify([location.href, history.state, { ...localStorage }, { ...sessionStorage }]),
    )
    expect([kept, ...this.logged].filter(text => text.includes(secret))).toEqual([])
  }
}

/** Returns the status of each response to a request such as "POST /users/token/". */
export async function statusesOf(app: App, request: string): Promise<number[]> {
  const requests = await app.requests()
  return requests.filter(({ method, path }) => `${method} ${path}`.replace('/api/v1', '') === request).map(({ status }) => status)
}

export const test = base.extend<{ login: Login }>({
  serverOptions: [{ document: documentWithTabs([themePicker()]) }, { scope: 'test' }],
  build: [classicLogin, { scope: 'test' }],
  login: async ({ page }, use) => use(new Login(page)),
})
