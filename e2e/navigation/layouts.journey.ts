import { expect, test } from '../app'
import { documentWithTabs, entry, languages } from '../clientDocument'

test.describe('with folders', () => {
  test.use({ serverOptions: { document: 'layouts' } })

  for (const layout of ['Karten', 'Symbole', 'Liste', 'Kacheln', 'Gruppen']) {
    test(`an entry of a folder with the layout "${layout}" opens its screen, and the back button returns to the folder`, async ({
      app,
      page,
    }) => {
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

  test('in a folder inside another folder, the back button returns to the outer one', async ({ app, page }) => {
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

test.describe('with a background picture', () => {
  const layouts = ['TileGrid', 'CardList']
  const entries = Array.from({ length: 14 }, (_, i) => languages(`Eintrag ${i + 1}`))
  const picture = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'
  const screenSettings = { itemText: 'middleCenter', itemGutter: 'small', cardHeight: 'medium', backgroundImage: picture }
  const tabs = layouts.map(layout => entry(layout, `brivola.sub-navigation.${layout}`, { children: entries, screenSettings }))
  test.use({ serverOptions: { document: documentWithTabs(tabs, entries) } })

  for (const layout of layouts) {
    test(`in the layout "${layout}", customers can scroll to the last entry`, async ({ app, page }) => {
      await app.signIn('mila')
      await app.open()
      await page.getByRole('tab', { name: layout }).click()
      await page.getByRole('button', { name: 'Eintrag 1', exact: true }).hover()
      await page.mouse.wheel(0, 3000)
      await expect(page.getByRole('button', { name: 'Eintrag 14' })).toBeInViewport()
    })
  }
})
