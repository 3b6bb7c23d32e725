import { expect, test } from '../app'
import { documentWithTabs, folder, languages, themePicker } from '../clientDocument'

test('the app opens with its tabs, the first one selected', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab')).toHaveText(['Treueclub', 'Social Media', 'Speisekarte', 'Nachrichten', 'Kontakt'])
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Treueclub')
})

test('a tab that the client hides is gone after the next start', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab')).toHaveCount(5)
  await app.control('PATCH', 'settings', { navigation: { hidden_shortcuts: { a588f1c368544ffebb89febd: true } } })
  await page.reload()
  await expect(page.getByRole('tab')).toHaveText(['Treueclub', 'Social Media', 'Speisekarte', 'Nachrichten'])
})

test.describe('with a folder', () => {
  const entries = [themePicker(), languages()]
  const tabs = [folder('Einstellungen', entries), languages('Sprache')]
  test.use({ serverOptions: { document: documentWithTabs(tabs, entries) } })

  test('a customer opens an entry of it, goes back, and finds the list again after another tab', async ({ app, page }) => {
    const first = page.getByRole('button', { name: 'Design' })
    await app.signIn('mila')
    await app.open()
    await first.click()
    await expect(page.getByTestId('screen.themePicker')).toBeVisible()
    await page.getByRole('button', { name: 'Zurück' }).click()
    await expect(first).toBeVisible()

    await page.getByRole('tab', { name: 'Sprache' }).click()
    await expect(first).toBeHidden()
    await page.getByRole('tab', { name: 'Einstellungen' }).click()
    await expect(first).toBeVisible()
  })
})

test.describe('of a client without any screen', () => {
  test.use({ serverOptions: { document: 'empty-root' } })

  test('the app says that it has nothing to open', async ({ app, page }) => {
    await app.open()
    await expect(page.getByText('Die App weist leider keine Screens auf')).toBeVisible()
  })
})
