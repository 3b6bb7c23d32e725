import { expect, openToAll, test } from './accountTest'

const setup_screen = { enabled: true, allowed_country_codes: ['AT'], countries_config: { AT: { locales: ['de'] } } }

test.describe('with Austria as the only country', () => {
  test.use({ locale: 'en-GB', serverOptions: { document: openToAll, settings: { auth: { setup_screen } } } })

  test('the app starts anew in its language, once', async ({ app, page }) => {
    const german = page.getByRole('radio', { name: 'Deutsch', checked: true })
    let starts = 0
    page.on('load', () => starts++)
    await app.open()
    await expect(german).toBeVisible()
    expect(starts).toBe(2)

    await page.reload()
    await expect(german).toBeVisible()
    // The device keeps one request for push messages open: the network never rests.
    await page.waitForTimeout(1000)
    expect(starts).toBe(3)
    const headers = (await app.requests()).filter(({ path }) => path.includes('/extensions')).map(request => request.headers)
    expect(headers.at(-1)).toMatchObject({ 'accept-language': 'de', 'vrelmont-country-code': 'AT' })
  })
})
