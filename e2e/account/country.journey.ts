import { threeCountries } from '../../dev/api/features/controls/samples'
import { documentWithTabs, entry, themePicker, withSettings } from '../clientDocument'
import { expect, openToAll, test } from './accountTest'

const setup_screen = { enabled: true, allowed_country_codes: ['AT'], countries_config: { AT: { locales: ['de'] } } }

test.describe('with Austria as the only country', () => {
  test.use({ locale: 'en-GB', serverOptions: { document: openToAll, settings: { auth: { setup_screen } } } })

  test("if the client only serves one country, the first start switches the app to that country's language", async ({
    app,
    page,
  }) => {
    const german = page.getByRole('radio', { name: 'Deutsch', checked: true })
    let starts = 0
    page.on('load', () => starts++)
    await app.open()
    await expect(german).toBeVisible()
    expect(starts).toBe(2)

    await page.reload()
    await expect(german).toBeVisible()
    // Leaves time for another restart, which must not happen. Waiting for an idle network would take forever, because the request
    // for push messages stays open.
    await page.waitForTimeout(1000)
    expect(starts).toBe(3)
    const headers = (await app.requests()).filter(({ path }) => path.includes('/extensions')).map(request => request.headers)
    expect(headers.at(-1)).toMatchObject({ 'accept-language': 'de', 'vrelmont-country-code': 'AT' })
  })
})

test.describe('with a tab for the country', () => {
  const document = documentWithTabs([themePicker(), entry('Land', 'tarvik.auth.SetupScreen')])
  const open = withSettings(document, 'tarvik.auth', { allScreensProtected: false })
  test.use({ serverOptions: { document: open, settings: { auth: { setup_screen: threeCountries } } } })

  test('customers can change their country several times', async ({ app, page, account }) => {
    await app.open()
    for (const [name, code] of [
      ['Österreich', 'AT'],
      ['Schweiz', 'CH'],
      ['Deutschland', 'DE'],
    ]) {
      await page.getByRole('checkbox', { name }).click()
      await page.getByTestId('setup.confirm').click()
      await expect(account.content).toBeVisible()
      const loaded = (await app.requests()).filter(({ path }) => path.includes('/extensions'))
      expect(loaded.at(-1)?.headers).toMatchObject({ 'vrelmont-country-code': code })
      await account.tab('Land').click()
    }
  })
})
