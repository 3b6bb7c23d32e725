import { appUrl, expect, test } from '../app'
import { documentWithTabs, themePicker } from '../clientDocument'

test.use({ serverOptions: { document: documentWithTabs([themePicker()]) } })

const screenFile = '**/ThemePickerScreen*.js'

test('a screen that the connection lost on its way comes with the next try', async ({ app, page }) => {
  await page.route(screenFile, route => route.abort())
  await app.signIn('mila')
  await app.open()
  await expect(page.getByText('Keine Internetverbindung')).toBeVisible()
  await page.unroute(screenFile)
  await page.getByRole('button', { name: 'Erneut versuchen' }).click()
  await expect(page.getByTestId('screen.themePicker')).toBeVisible()
})

test('a screen whose file went with the last version comes with the next try, which starts the new one', async ({
  app,
  page,
}) => {
  await page.route(screenFile, route => route.fulfill({ status: 404 }))
  await app.signIn('mila')
  await app.open()
  const button = page.getByRole('button', { name: 'Erneut versuchen' })
  await expect(button).toBeVisible()

  await page.route(`${appUrl}/`, async route => {
    if (route.request().resourceType() === 'document') {
      await page.unroute(screenFile)
      return route.continue()
    }
    const response = await route.fetch()
    return route.fulfill({ response, body: (await response.text()).replaceAll('/index-', '/index-of-the-new-version-') })
  })
  await button.click()
  await expect(page.getByTestId('screen.themePicker')).toBeVisible()
})
