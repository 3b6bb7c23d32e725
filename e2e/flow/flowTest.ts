import { de } from '../../extensions/tarvik.auth/app/translations/de'
import { en } from '../../extensions/tarvik.auth/app/translations/en'
import { test as base, expect, type Page } from '../app'
import { documentWithTabs, themePicker } from '../clientDocument'
import { germanOf } from '../texts'

export { samplePassword, statusesOf } from '../login/loginTest'
export { expect }

export const german = germanOf('tarvik.auth', de)
export const testedLanguages = [
  { language: 'German', locale: 'de-AT', texts: german },
  { language: 'English', locale: 'en-GB', texts: en },
]

/** Finds the elements of the configured login (steps from the client's settings), and acts as the customer there. */
export class Flow {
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

  get back() {
    return this.page.getByTestId('button.header.back').filter({ visible: true })
  }

  screen(key: string) {
    return this.page.getByTestId(`genericAuthScreen.${key}`).filter({ visible: true })
  }

  /** Returns the input of a field: "register_screen_0.first_name" is the first name on that screen. */
  input(name: string) {
    return this.page.getByTestId(name.replace('.', '.input.')).filter({ visible: true })
  }

  next(label = german.loginFlow.nextButtonText) {
    return this.page.getByRole('button', { name: label, exact: true }).filter({ visible: true })
  }

  async fill(texts: Record<string, string>) {
    for (const [name, text] of Object.entries(texts)) await this.input(name).fill(text)
  }

  async expectFilled(texts: Record<string, string>) {
    for (const [name, text] of Object.entries(texts)) await expect(this.input(name)).toHaveValue(text)
  }

  /** Starts the login by entering an email address or phone number. */
  async identify(identifier: string) {
    await this.page.getByTestId('login_screen_0.button.main').click()
    await this.input('login_screen_1.identifier').fill(identifier)
    await this.next().click()
  }

  /**
   * Fills in all steps until the app opens. Returns what the steps asked for: the names of the fields, "consent" for each check
   * box, and "optional questions" for each skipped step.
   */
  async answerSteps(answers: Record<string, string> = {}, chosen: Record<string, string> = {}): Promise<string[]> {
    const asked: string[] = []
    const step = this.page
      .getByTestId(/^genericAuthScreen\.(register_screen_|device_login_verification_screen)/)
      .filter({ visible: true })
    for (;;) {
      await expect(step.or(this.app.filter({ visible: true })).first()).toBeVisible()
      if (await this.app.isVisible()) return asked
      const key = (await step.getAttribute('data-testid')) ?? ''
      const before = asked.length
      for (const input of await step.getByRole('textbox').all()) {
        const name = (await input.getAttribute('data-testid'))?.split('.input.')[1] ?? ''
        asked.push(name)
        await input.fill(answers[name] ?? 'Kaffee')
      }
      for (const [name, answer] of Object.entries(chosen)) {
        const choice = step.getByRole('radio', { name: answer })
        if (!(await choice.isVisible())) continue
        asked.push(name)
        await choice.click()
      }
      for (const box of await step.getByRole('checkbox').all()) {
        asked.push('consent')
        await box.click()
      }
      if (asked.length === before) asked.push('optional questions')
      await this.next().click()
      await expect(this.page.getByTestId(key).filter({ visible: true })).toHaveCount(0)
    }
  }

  async answerAlert(text: string, button = 'OK') {
    await expect(this.alert).toContainText(text)
    await this.alert.getByRole('button', { name: button, exact: true }).click()
    await expect(this.alert).toBeHidden()
  }

  /** Expects these texts to be nowhere in the address, the log, the history or the browser's storage. */
  async expectNoTraceOf(...typed: string[]) {
    const kept = await this.page.evaluate(() =>
      JSON.stringify([location.href, history.state, { ...localStorage }, { ...sessionStorage }]),
    )
    expect([kept, ...this.logged].filter(text => typed.some(one => text.includes(one)))).toEqual([])
  }
}

export const test = base.extend<{ flow: Flow }>({
  serverOptions: [{ document: documentWithTabs([themePicker()]) }, { scope: 'test' }],
  flow: async ({ page }, use) => use(new Flow(page)),
})
