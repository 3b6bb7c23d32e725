import { api } from '@app/settings/build/addresses'
import { test as base, expect, type Page } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

export { expect }

export const webPage = (title: string, page: string, settings: object = {}) =>
  entry(title, 'tarvik.web-view.WebViewScreen', { settings: { url: `${api}/pages/${page}`, ...settings } })

const tabs = [
  themePicker(),
  webPage('Café', 'site.html', { showNavigationToolbar: true }),
  webPage('Brücke', 'bridge.html', { injectUserAccessToken: true }),
  webPage('Shop', 'landing.html?token={{externalToken}}'),
  entry('Abmelden', 'brivola.theme.ThemePickerScreen', { action: 'tarvik.auth.logoutAction' }),
]

/** The customer's actions on the client's web pages. */
export class Web {
  constructor(readonly page: Page) {}

  tab(name: string) {
    return this.page.getByRole('tab', { name })
  }
  /** The content of the web page inside the app. */
  get content() {
    return this.page.getByTestId('webview').filter({ visible: true }).contentFrame()
  }
  get reply() {
    return this.content.getByTestId('reply')
  }
  /** Presses a button on the page "Brücke", which sends a request to the app. */
  ask(name: string) {
    return this.content.getByRole('button', { name, exact: true }).click()
  }
}

export const test = base.extend<{ web: Web }>({
  serverOptions: [{ document: documentWithTabs(tabs) }, { scope: 'test' }],
  web: [
    async ({ app, page }, use) => {
      await app.signIn('mila')
      await use(new Web(page))
    },
    { auto: true },
  ],
})
