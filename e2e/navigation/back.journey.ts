import { appUrl, expect, test } from '../app'
import { documentWithTabs, folder, languages, themePicker } from '../clientDocument'

const entries = [themePicker('Design')]
const tabs = [folder('Einstellungen', entries), languages('Sprache')]

test.describe("the browser's back button", () => {
  test.use({ serverOptions: { document: documentWithTabs(tabs, entries) } })

  test('goes from screen to screen, and asks before it leaves the app', async ({ app, page }) => {
    const design = page.getByRole('button', { name: 'Design' })
    const question = page.getByText('Den Zurück-Button doppelt klicken')
    await app.signIn('mila')
    await app.open()
    await page.getByRole('tab', { name: 'Sprache' }).click()
    await page.getByRole('tab', { name: 'Einstellungen' }).click()
    await design.click()
    await expect(page.getByTestId('screen.themePicker')).toBeVisible()

    await page.goBack()
    await expect(design).toBeVisible()
    await page.goBack()
    await expect(question).toBeVisible()
    await expect(design).toBeVisible()
    await page.goBack()
    await expect(page).toHaveURL('about:blank')
  })
})

test.describe('without a menu', () => {
  test.use({ serverOptions: { document: 'no-menu' } })

  test('it leads from a screen to the list it was opened from', async ({ app, page }) => {
    const entry = page.getByRole('button', { name: 'Verlauf' })
    await app.signIn('mila')
    await app.open()
    await entry.click()
    await expect(entry).toBeHidden()
    await page.goBack()
    await expect(entry).toBeVisible()
  })
})

test('the address never tells what is shown, nor who is signed in', async ({ app, page }) => {
  await app.signIn('greta')
  await app.open()
  await page.getByTestId('fab').click()
  await page.getByRole('button', { name: 'Neue Prämie' }).click()
  await expect(page.getByRole('button', { name: 'Neue Prämie' })).toHaveCount(0)
  await expect(page).toHaveURL(`${appUrl}/`)
  const remembered = await page.evaluate(() => JSON.stringify([history.state, document.title]))
  expect(remembered).not.toMatch(/tok-|token|greta/i)
})
