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
