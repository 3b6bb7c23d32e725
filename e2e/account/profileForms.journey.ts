import { documentWithTabs, entry } from '../clientDocument'
import { clubTab, intercept } from '../loyalty/loyaltyTest'
import { expect, german, test } from './accountScreens'

test.beforeEach(({ app }) => app.signIn('mila'))

for (const [form, design, timezoneId] of [
  ['the classic design of the profile form', 'Klassisch', 'Pacific/Auckland'],
  ['the new design of the profile form', 'Neu', 'America/Los_Angeles'],
] as const) {
  test.describe(`with ${form}`, () => {
    test.use({ timezoneId })

    test("saving the profile form doesn't overwrite changes made on another device", async ({ app, page, account }) => {
      await app.open()
      await expect(page.getByTestId('account.city')).toContainText('Wien')
      const changedInShop = { last_name: 'Huber', address: { street: 'Ringstraße' } }
      await app.control('PATCH', 'users/mila', { profile: changedInShop })
      await account.tab(design).click()
      await expect(page.getByTestId('input.street')).toHaveValue('Ringstraße')
      await page.getByTestId('input.city').fill('Graz')
      // While the form is open, the customer unsubscribes from the newsletter on another device.
      const custom_fields = [{ key: 'newsletter', value: false }]
      // In another browser tab, the customer changes the door number.
      const address = { street_number: '7/12' }
      const before = await app.control('PATCH', 'users/mila', {
        profile: { first_name: 'Milena', name: 'Milena Huber', custom_fields, address },
      })
      await page.getByTestId('button.save').filter({ visible: true }).click()
      await expect(page.getByText('Deine Daten sind gespeichert')).toBeVisible()
      await account.tab('Konto').click()
      await expect(page.getByTestId('account.city')).toContainText('Graz')
      await expect(page.getByTestId('account.birthday')).toContainText('17.05.1990')
      const after = await app.control('PATCH', 'users/mila', {})
      expect(after).toEqual({ ...before, address: { ...before.address, city: 'Graz' } })
      expect(after).toMatchObject({ first_name: 'Milena', ...changedInShop })
    })

    test("the account screen shows saved changes, even if the server's response is empty", async ({ app, page, account }) => {
      await page.route(/users\/profile/, async route => {
        if (route.request().method() !== 'PATCH') return route.fallback()
        const response = await route.fetch()
        await route.fulfill({ response, status: 204, body: '' })
      })
      await app.open()
      await account.tab(design).click()
      await page.getByTestId('input.city').fill('Graz')
      await page.getByTestId('button.save').filter({ visible: true }).click()
      await account.tab('Konto').click()
      await expect(page.getByTestId('account.city')).toContainText('Graz')
    })

    test('customers who save their profile too often are told how long to wait', async ({ app, page, account }) => {
      await app.open()
      await account.tab(design).click()
      await page.getByTestId('input.city').fill('Graz')
      const body = { detail: 'Request was throttled. Expected available in 30 seconds.' }
      await app.control('POST', 'rules', { match: 'PATCH users/profile', status: 429, body, times: 1 })
      await page.getByTestId('button.save').filter({ visible: true }).click()
      await expect(page.getByRole('alertdialog')).toContainText('in 30 Sekunden')
      await page.getByRole('alertdialog').getByRole('button').click()
      await expect(page.getByTestId('input.city')).toHaveValue('Graz')
    })

    test('the profile form saves the correct birthday, even if the year was typed with two digits', async ({
      app,
      page,
      account,
    }) => {
      await app.open()
      await account.tab(design).click()
      await page.getByTestId('input.birthday').click()
      // Browsers turn a typed "31.03.94" into this date.
      await page.locator('input[type=date]').fill('0094-03-31')
      await page.getByTestId('datePicker.confirm').click()
      await expect(page.getByTestId('input.birthday')).toContainText('31.03.1994')
      await page.getByTestId('button.save').filter({ visible: true }).click()
      await expect.poll(async () => (await app.control('PATCH', 'users/mila', {})).birthday).toBe('1994-03-31')
    })

    test('customers can remove their birthday if it is optional', async ({ app, page, account }) => {
      await app.control('PATCH', 'settings', { auth: { attributes: { birthday: { required: false } } } })
      await app.open()
      await account.tab(design).click()
      await page.getByTestId('input.birthday').click()
      await page.getByTestId('datePicker.input').fill('')
      await page.getByTestId('datePicker.confirm').click()
      await expect(page.getByTestId('input.birthday')).not.toContainText('1990')
      await page.getByTestId('button.save').filter({ visible: true }).click()
      await expect.poll(async () => (await app.control('PATCH', 'users/mila', {})).birthday).toBeNull()
    })

    test('the profile form marks missing and invalid fields', async ({ app, page, account }) => {
      await app.open()
      await account.tab(design).click()
      await app.control('DELETE', 'requests')
      const city = page.getByTestId('input.city')
      const save = page.getByTestId('button.save').filter({ visible: true })
      await city.fill('')
      await save.click()
      await account.answerAlert(german.cityMissingText)
      await expect(page.getByRole('alert').getByText(german.cityMissingText)).toBeVisible()
      expect((await app.requests()).filter(({ method }) => method === 'PATCH')).toEqual([])

      await city.fill('Graz')
      await page.getByTestId('input.city_code').fill('xyz')
      await save.click()
      await account.answerAlert('gültige Postleitzahl')
      await expect(page.getByTestId('input.city_code')).toHaveAttribute('aria-invalid', 'true')
      await expect(city).toHaveValue('Graz')
    })
  })
}

test.describe('with the points on another tab', () => {
  const form = entry('Neu', 'tarvik.loyalty.MaterialEditProfileScreen')
  test.use({ serverOptions: { document: documentWithTabs([clubTab, form]) } })

  test('customers see the points that they get for completing their profile', async ({ app, page, account }) => {
    await app.open()
    const points = page.getByTestId('profile.points')
    await expect(points).toHaveText('350 Sterne')
    await account.tab('Neu').click()
    await page.getByTestId('input.city').fill('Graz')
    await app.control('PATCH', 'users/mila', { relationship: { points: 400 } })
    await page.getByTestId('button.save').click()
    await expect(page.getByText('Deine Daten sind gespeichert')).toBeVisible()
    await account.tab('Treueclub').click()
    await expect(points).toHaveText('400 Sterne')
  })
})

test("customers without an account aren't promised points for their address", async ({ app, page, account }) => {
  await app.control('PATCH', 'settings', { auth: { enabled_anonymous_users: true } })
  await app.control('PATCH', 'users/mila', { profile: { is_device_user: true, address: { city: '' } } })
  await app.open()
  await account.tab('Neu').click()
  await expect(page.getByText(german.materialEditProfileScreen.addressInfoText.zero)).toBeVisible()
})

test("a late response doesn't close a reopened profile form", async ({ app, page }) => {
  const edit = page.getByRole('button', { name: 'Bearbeiten', exact: true })
  await app.open()
  await edit.click()
  await page.getByTestId('input.first_name').fill('Milena')
  const request = await intercept(page, 'PATCH', /users\/profile/)
  await page.getByTestId('button.save').click()
  await request.isSent()
  await page.getByRole('button', { name: 'Schließen' }).click()
  // Without this pause, the app would ignore the press as part of a double tap.
  await page.waitForTimeout(400)
  await edit.click()
  await page.getByTestId('input.city').fill('Graz')
  await request.pass()
  await expect(page.getByTestId('input.first_name')).toHaveValue('Milena')
  await expect(page.getByTestId('input.city')).toHaveValue('Graz')
})

test('the profile form scrolls to the marked field after every failed attempt to save', async ({ app, page, account }) => {
  await app.open()
  await account.tab('Neu').click()
  const firstName = page.getByTestId('input.first_name')
  await firstName.fill('')
  for (const _ of ['first', 'again']) {
    await page.getByTestId('button.save').filter({ visible: true }).click()
    await account.answerAlert(german.nameMissingText)
    await expect(firstName).toBeInViewport({ ratio: 1 })
  }
})

test('customers who sign in with Google have to confirm that they want to change their email address', async ({
  app,
  page,
  account,
}) => {
  const texts = german.baseEditProfileScreen
  await app.control('PATCH', 'users/mila', { profile: { is_logged_in_with_google: true } })
  await app.open()
  await account.tab('Klassisch').click()
  const email = page.getByTestId('input.email')
  const save = page.getByTestId('button.save').filter({ visible: true })
  await email.fill('jonas@dorva.example')
  await save.click()
  await account.answerAlert('Google', texts.changeSocialMediaEmailAlertCancel)
  await save.click()
  await account.answerAlert('Google', texts.changeSocialMediaEmailAlertConfirm)
  await account.alert.getByRole('button').click()
  await expect(email).toHaveAttribute('aria-invalid', 'true')

  await email.fill('berger@dorva.example')
  await save.click()
  await account.answerAlert('Google', texts.changeSocialMediaEmailAlertConfirm)
  await account.answerAlert('berger@dorva.example')
  expect((await app.requests()).filter(({ method, path }) => method === 'PATCH' && path.includes('profile'))).toHaveLength(2)
})
