import { de } from '../../extensions/tarvik.auth/app/translations/de'
import { test as base, classicLogin, expect, type Page } from '../app'
import { documentWithTabs, entry, languages, themePicker, withMainNavigation, withSettings } from '../clientDocument'
import { germanOf } from '../texts'

export { expect, type Page }

export const texts = germanOf('tarvik.auth', de)

export const samplePassword = 'sternenkaffee'

const forCustomers = { settings: { brivolaAuth: { protected: true } } }
const tabs = [
  languages('Sprache'),
  entry('Verlauf', 'brivola.theme.ThemePickerScreen', forCustomers),
  entry('Abmelden', 'brivola.theme.ThemePickerScreen', { action: 'tarvik.auth.logoutAction' }),
]

/** An app with a tab for everybody, one for signed-in customers, and one that signs out. */
export const openToAll = withSettings(documentWithTabs(tabs), 'tarvik.auth', { allScreensProtected: false })
/** Makes an app with a main navigation such as "Drawer", one screen for signed-in customers, and one for everybody. */
export function openApp(mainNavigation: string) {
  const history = entry('Verlauf', 'brivola.theme.ThemePickerScreen', { settings: { brivolaAuth: { protected: true } } })
  const document = withMainNavigation(`brivola.navigation.${mainNavigation}`, [history, languages()])
  return withSettings(document, 'tarvik.auth', { allScreensProtected: false })
}

/** Returns the path that opens the app as if the customer had tapped a link with this payload. */
export const linkTo = (payload: object) => `/?data=${encodeURIComponent(JSON.stringify(payload))}`

/** An app that visitors can't use, so it starts with the login. */
export const forCustomersOnly = documentWithTabs([themePicker()])

class Account {
  constructor(readonly page: Page) {}

  /** A screen that only signed-in customers can see. */
  get content() {
    return this.page.getByTestId('screen.themePicker').filter({ visible: true })
  }

  get login() {
    return this.page.getByTestId('auth.loginButton')
  }

  get alert() {
    return this.page.getByRole('alertdialog')
  }

  tab(name: string) {
    return this.page.getByRole('tab', { name })
  }

  field(name: string) {
    return this.page.getByTestId(`auth.input.${name}`).filter({ visible: true })
  }

  async typeLogin(password = samplePassword) {
    await this.login.click()
    await this.field('email').fill('mila@dorva.example')
    await this.field('password').fill(password)
    await this.field('login').click()
  }

  async answerAlert(text: string, button = 'OK') {
    await expect(this.alert).toContainText(text)
    await this.alert.getByRole('button', { name: button, exact: true }).click()
  }

  /** Returns all entries of `localStorage` that may contain a session. */
  storedSessions() {
    return this.page.evaluate(() =>
      Object.entries({ ...localStorage }).filter(entry => /session|access_token|tok-/.test(entry.join())),
    )
  }
}

export const test = base.extend<{ account: Account }>({
  build: [classicLogin, { scope: 'test' }],
  account: async ({ page }, use) => use(new Account(page)),
})
