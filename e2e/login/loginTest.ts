import { de } from '../../extensions/tarvik.auth/app/translations/de'
import { en } from '../../extensions/tarvik.auth/app/translations/en'
import { type App, test as base, classicLogin, expect, type Page } from '../app'
import { documentWithTabs, themePicker } from '../clientDocument'
import { germanOf } from '../texts'

export { expect }

export const german = germanOf('tarvik.auth', de)

/** The languages in which customers read the login. */
export const spoken = [
  { language: 'German', locale: 'de-AT', texts: german },
  { language: 'English', locale: 'en-GB', texts: en },
]

export const samplePassword = 'sternenkaffee'

/** What a customer does on the way into the app, whatever his language. */
class Login {
  private readonly said: string[] = []

  constructor(readonly page: Page) {
    page.on('console', message => this.said.push(message.text()))
    page.on('request', request => request.isNavigationRequest() && this.said.push(request.url()))
  }

  /** The only tab's content: who sees it has come through. */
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
    await this.page.getByTestId('auth.loginButton').click()
    await expect(this.field('password')).toBeVisible()
  }

  /** Answers whatever is asked after the login, form by form, until the app shows. Gives the names of the fields. */
  async answerQuestions(): Promise<string[]> {
    const asked: string[] = []
    const next = this.page.getByTestId('button.submit').filter({ visible: true })
    const content = this.app.filter({ visible: true })
    for (;;) {
      await expect(next.or(content).first()).toBeVisible()
      if (await this.app.isVisible()) return asked
      const form = this.page.getByTestId('screen.register').filter({ visible: true })
      for (const input of await form.getByRole('textbox').all()) {
        asked.push((await input.getAttribute('data-testid'))?.replace('auth.input.', '') ?? '')
        await input.fill('Kaffee')
      }
      for (const box of await form.getByRole('checkbox').all()) await box.click()
      const answered = form.getByRole('textbox').or(form.getByRole('checkbox')).first()
      const testID = (await answered.getAttribute('data-testid')) ?? ''
      await next.click()
      await expect(this.page.getByTestId(testID).filter({ visible: true })).toHaveCount(0)
    }
  }

  /** Reads the alert and closes it. */
  async answerAlert(text: string, button = 'OK') {
    await expect(this.alert).toContainText(text)
    await this.alert.getByRole('button', { name: button, exact: true }).click()
    await expect(this.alert).toBeHidden()
  }

  /** Passwords and codes must not stay anywhere: not in the address, the log or the browser's storage. */
  async expectNoTraceOf(secret: string) {
    const kept = await this.page.evaluate(() =>
      JSON.stringify([location.href, history.state, { ...localStorage }, { ...sessionStorage }]),
    )
    expect([kept, ...this.said].filter(text => text.includes(secret))).toEqual([])
  }
}

/** What the server answered each time it was asked, such as "POST /users/token/". */
export async function answersTo(app: App, request: string): Promise<number[]> {
  const requests = await app.requests()
  return requests.filter(({ method, path }) => `${method} ${path}`.replace('/api/v1', '') === request).map(({ status }) => status)
}

export const test = base.extend<{ login: Login }>({
  serverOptions: [{ document: documentWithTabs([themePicker()]) }, { scope: 'test' }],
  build: [classicLogin, { scope: 'test' }],
  login: async ({ page }, use) => use(new Login(page)),
})
