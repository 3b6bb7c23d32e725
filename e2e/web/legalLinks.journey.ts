import { de } from '../../extensions/tarvik.auth/app/translations/de'
import { classicLogin } from '../app'
import { germanOf } from '../texts'
import { expect, test } from './webTest'

const texts = germanOf('tarvik.auth', de)

test.beforeEach(async ({ app, page }) => {
  await page.addInitScript(() => localStorage.clear())
  await app.open()
})

test('visitors can open the accessibility statement inside the app', async ({ page, web }) => {
  await page.getByRole('link', { name: texts.loginFlow.accessibilityStatementLinkText }).click()
  await expect(web.content.getByRole('heading').first()).toBeVisible()
  await page.getByTestId('button.header.close').filter({ visible: true }).click()
  await expect(page.getByTestId('login_screen_0.button.main')).toBeVisible()
})

test.describe('with the classic login', () => {
  test.use({ build: classicLogin })

  test('the accessibility statement opens inside the app', async ({ page, web }) => {
    await page.getByTestId('auth.accessibilityStatement').first().click()
    await expect(web.content.getByRole('heading').first()).toBeVisible()
  })

  test('the terms open in a new browser tab, not behind the dialog that asks customers to accept them', async ({ page }) => {
    await page.getByRole('button', { name: texts.optButtonText, exact: true }).click()
    const opened = page.context().waitForEvent('page')
    await page
      .getByRole('link', { name: /Nutzungsbedingungen/ })
      .first()
      .click()
    expect((await opened).url()).toContain('/pages/terms.html')
    await expect(page.getByTestId('tosModal.checkbox').first()).toBeVisible()
  })
})
