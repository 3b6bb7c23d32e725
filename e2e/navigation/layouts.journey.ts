import { expect, test } from '../app'

test.describe('in every layout of a folder', () => {
  test.use({ serverOptions: { document: 'layouts' } })

  for (const layout of ['Karten', 'Symbole', 'Liste', 'Kacheln', 'Gruppen']) {
    test(`${layout}: an entry opens its screen, and back leads to the folder`, async ({ app, page }) => {
      const entry = page.getByRole('button', { name: 'Spracheinstellungen' })
      await app.signIn('mila')
      await app.open()
      await page.getByRole('tab', { name: layout }).click()
      await entry.click()
      await expect(page.getByTestId('screen.selectLanguage')).toBeVisible()
      await page.getByRole('button', { name: 'Zurück' }).click()
      await expect(entry).toBeInViewport()
    })
  }

  test('a folder inside a folder leads back step by step', async ({ app, page }) => {
    const inner = page.getByRole('button', { name: 'Ein einziger Eintrag' })
    const back = page.getByRole('button', { name: 'Zurück' })
    await app.signIn('mila')
    await app.open()
    await page.getByRole('tab', { name: 'Liste' }).click()
    await inner.click()
    await page.getByRole('button', { name: 'Treueclub' }).click()
    await back.click()
    await expect(page.getByRole('button', { name: 'Treueclub' })).toBeVisible()
    await expect(inner).toBeHidden()
    await back.click()
    await expect(inner).toBeVisible()
    await expect(back).toHaveCount(0)
  })
})
