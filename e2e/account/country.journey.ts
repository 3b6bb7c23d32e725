import { expect, openToAll, test } from './accountTest'

const setup_screen = { enabled: true, allowed_country_codes: ['AT'], countries_config: { AT: { locales: ['de'] } } }

test.describe('with Austria as the only country', () => {
  test.use({ locale: 'en-GB', serverOptions: { document: openToAll, settings: { auth: { setup_screen } } } })

  test('the first start selects the only country, and restarts the app once in its language', async ({ app, page }) => {
    const german = page.getByRole('radio', { name: 'Deutsch', checked: true })
    let starts = 0
    page.on('load', () => starts++)
    await app.open()
    await expect(german).toBeVisible()
    expect(starts).toBe(2)

    await page.reload()
    await expect(german).toBeVisible()
    // Waits for a fixed time, because the request for push messages stays open and the network is never idle.
    await page.waitForTimeout(1000)
    expect(starts).toBe(3)
    const headers = (await app.requests()).filter(({ path }) => path.includes('/extensions')).map(request => request.headers)
    expect(headers.at(-1)).toMatchObject({ 'accept-language': 'de', 'vrelmont-country-code': 'AT' })
  })
})
