import { linkTo, openApp, openToAll } from '../account/accountTest'
import { expect, samplePassword, test } from './flowTest'

test.use({ serverOptions: { document: openToAll } })

test('visitors have to sign in before they can open a protected tab', async ({ app, page, flow }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Verlauf' }).click()
  await expect(flow.screen('login_screen_0')).toBeVisible()
  await page.getByRole('tab', { name: 'Sprache' }).click()
  await expect(flow.screen('login_screen_0')).toHaveCount(0)
  await page.getByRole('tab', { name: 'Verlauf' }).click()
  await flow.identify('mila@dorva.example')
  await expect(flow.screen('login_screen_2')).toBeVisible()
  await flow.back.click()
  await expect(flow.screen('login_screen_1')).toBeVisible()
  await flow.back.click()
  // Without this pause, the app would ignore the press as part of a double tap.
  await page.waitForTimeout(500)
  await flow.identify('mila@dorva.example')
  await flow.input('login_screen_2.password').fill(samplePassword)
  await flow.next().click()
  await expect(flow.app).toBeVisible()
  await expect(page.getByRole('tab', { name: 'Verlauf' })).toBeVisible()
})

test('visitors whose login link has expired can sign in with a code by email instead', async ({ app, page, flow }) => {
  await app.open(linkTo({ token: 'magic-nobody', email: 'mila@dorva.example' }))
  await page.getByTestId('tosModal.checkbox').click()
  await page.getByTestId('tosModal.acceptButton').click()
  await page.getByTestId('otp.request').click()
  await page.getByTestId('auth.input.code').fill('123456')
  await expect(page.getByTestId('auth.input.code')).toHaveCount(0)
  await page.getByRole('tab', { name: 'Verlauf' }).click()
  await expect(flow.app).toBeVisible()
})

test.describe('with a drawer', () => {
  test.use({ serverOptions: { document: openApp('Drawer') } })

  test('visitors can leave the login through the menu', async ({ app, page, flow }) => {
    await app.open()
    await expect(flow.screen('login_screen_0')).toBeVisible()
    await page.getByRole('button', { name: 'Menü' }).click()
    await page.getByRole('menuitemradio', { name: 'Sprache' }).click()
    await expect(page.getByText('Deutsch')).toBeVisible()
  })
})

test.describe('with a grid of icons', () => {
  test.use({ serverOptions: { document: openApp('IconGrid') } })

  test('visitors can go back from the login, and sign in later', async ({ app, page, flow }) => {
    await app.open()
    const history = page.getByRole('button', { name: 'Verlauf' })
    await history.click()
    await expect(flow.screen('login_screen_0')).toBeVisible()
    await flow.back.click()
    await expect(flow.screen('login_screen_0')).toBeHidden()
    await history.click()
    await flow.identify('mila@dorva.example')
    await flow.input('login_screen_2.password').fill(samplePassword)
    await flow.next().click()
    await expect(flow.app).toBeVisible()
  })
})

test.describe('without a menu', () => {
  test.use({ serverOptions: { document: openApp('None') } })

  test('visitors can sign in', async ({ app, flow }) => {
    await app.open()
    await flow.identify('mila@dorva.example')
    await flow.input('login_screen_2.password').fill(samplePassword)
    await flow.next().click()
    await expect(flow.app).toBeVisible()
  })
})
