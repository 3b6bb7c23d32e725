import type { App } from '../app'
import { expect, linkTo, test } from './accountTest'

const congratulate = (app: App, how: string, title: string) =>
  app.control('POST', 'push', { how, message: { data: { open_type: 'congrats_modal', title, body: 'Danke!' } } })

test('several congratulations appear one after the other', async ({ app, page }) => {
  const title = page.getByTestId('congrats.title')
  const next = page.getByTestId('congrats.next')
  await congratulate(app, 'initial', 'Erster Kaffee')
  await app.signIn('mila')
  await app.open()
  await expect(title).toHaveText(['Erster Kaffee'])

  await congratulate(app, 'foreground', 'Zweiter Kaffee')
  await expect(title).toHaveText(['Erster Kaffee'])
  await next.dblclick()
  await expect(title).toHaveText(['Zweiter Kaffee'])
  await next.click()
  await expect(title).toHaveCount(0)
})

test('an alert stays on top of a dialog that opens later', async ({ app, page }) => {
  const alert = page.getByRole('alertdialog')
  await app.signIn('mila')
  await app.open(linkTo({ open_type: 'coupon_redeem', coupon_code: 'NOCODE' }))
  await expect(alert).toBeVisible()
  await congratulate(app, 'foreground', 'Erster Kaffee')
  await expect(page.getByTestId('congrats.title')).toBeVisible()
  await expect(alert.getByRole('button')).toBeFocused()
  await alert.getByRole('button').click()
  await expect(alert).toHaveCount(0)
  await page.getByTestId('congrats.next').click()
  await expect(page.getByTestId('congrats.title')).toHaveCount(0)
})
