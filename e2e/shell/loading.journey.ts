import { appUrl, expect, type Page, test } from '../app'
import { documentWithTabs, themePicker } from '../clientDocument'
import { test as loginTest } from '../login/loginTest'
import { entryOf, openEntry } from '../wholeApp/showcase'

test.describe('in an app with a single tab', () => {
  test.use({ serverOptions: { document: documentWithTabs([themePicker()]) } })

  test('a screen whose code failed to load opens on retry', async ({ app, page }) => {
    const screenFile = '**/ThemePickerScreen*.js'
    await page.route(screenFile, route => route.abort())
    await app.signIn('mila')
    await app.open()
    await expect(page.getByText('Keine Internetverbindung')).toBeVisible()
    await page.unroute(screenFile)
    await page.getByRole('button', { name: 'Erneut versuchen' }).click()
    await expect(page.getByTestId('screen.themePicker')).toBeVisible()
  })
})

/** Simulates a new release. Until the page is reloaded, requests for the app's old code fail. */
async function releaseNewVersion(page: Page) {
  let isNewVersionOpen = false
  await page.route('**/_expo/**', route => (isNewVersionOpen ? route.continue() : route.fulfill({ status: 404 })))
  await page.route(`${appUrl}/`, async route => {
    isNewVersionOpen ||= route.request().resourceType() === 'document'
    if (isNewVersionOpen) return route.continue()
    const response = await route.fetch()
    return route.fulfill({ response, body: (await response.text()).replaceAll('/index-', '/index-of-the-new-version-') })
  })
}

test.describe('after a new release', () => {
  test.use({ serverOptions: { document: 'showcase' } })

  const opened: Record<string, (page: Page) => Promise<unknown>> = {
    'a screen': page => openEntry(page, 'Profil neu'),
    async 'a part of a screen'(page) {
      await openEntry(page, 'Rechnung einreichen')
      await page.getByTestId('receipt.scan').click()
    },
    async 'a bottom sheet'(page) {
      await openEntry(page, 'Liste')
      await page.getByRole('button', { name: 'Filter' }).click()
    },
    async 'a dialog'(page) {
      await openEntry(page, 'Treueclub')
      await page.getByTestId('loyalty.input.couponCode').fill('STERN5')
      await page.getByTestId('loyalty.input.redeemButton').click()
    },
  }
  /** The screen to open before the new release, so that its own code is already loaded. */
  const openedBefore: Record<string, string> = {
    'a part of a screen': 'Rechnung einreichen',
    'a bottom sheet': 'Liste',
    'a dialog': 'Treueclub',
  }

  for (const [what, open] of Object.entries(opened)) {
    test(`if the JavaScript of ${what} is missing, the app asks the customer to restart`, async ({ app, page }) => {
      await app.signIn('mila')
      await app.open()
      await expect(entryOf(page, 'Treueclub')).toBeVisible()
      if (openedBefore[what]) {
        await openEntry(page, openedBefore[what])
        await page.getByRole('button', { name: 'Zurück' }).filter({ visible: true }).click()
      }
      await releaseNewVersion(page)
      await open(page)
      await expect(page.getByText('Es gibt eine neue Version.')).toBeVisible()
      // Long enough to notice if the app restarted without being asked.
      await page.waitForTimeout(3500)
      const isReloaded = page.waitForEvent('load')
      await page.getByRole('button', { name: 'Neu starten' }).click()
      await isReloaded
      await expect(entryOf(page, 'Treueclub')).toBeVisible()
    })
  }
})

loginTest(
  "if the list of countries for phone numbers can't be loaded, a message says why, and pressing the button again retries",
  async ({ app, page, login }) => {
    await page.route('**/_expo/**/index-*.js', async route => {
      const response = await route.fetch()
      const isList = (await response.text()).includes('Afghanistan')
      return isList ? route.fulfill({ status: 404 }) : route.fulfill({ response })
    })
    await app.open()
    await page.getByTestId('auth.phoneButton').click()
    await login.acceptTerms()
    await page.getByTestId('button.callingCode').click()
    await expect(page.getByRole('alertdialog')).toContainText('Keine Internetverbindung')
    await page.getByRole('button', { name: 'Schließen' }).click()
    await releaseNewVersion(page)
    await page.getByTestId('button.callingCode').click()
    await expect(page.getByRole('alertdialog')).toContainText('Es gibt eine neue Version.')
    await page.getByRole('button', { name: 'Schließen' }).click()
    await page.unrouteAll()
    await page.getByTestId('button.callingCode').click()
    await expect(page.getByTestId('countryList.search')).toBeVisible()
  },
)
