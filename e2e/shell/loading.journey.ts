import { expect, test } from '../app'
import { documentWithTabs, themePicker } from '../clientDocument'

test.use({ serverOptions: { document: documentWithTabs([themePicker()]) } })

test('a screen that the connection lost on its way comes with the next try', async ({ app, page }) => {
  const screenFile = '**/ThemePickerScreen*.js'
  await page.route(screenFile, route => route.abort())
  await app.signIn('mila')
  await app.open()
  await expect(page.getByText('Keine Internetverbindung')).toBeVisible()
  await page.unroute(screenFile)
  await page.getByRole('button', { name: 'Erneut versuchen' }).click()
  await expect(page.getByTestId('screen.themePicker')).toBeVisible()
})
