import { expect, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

test.use({ serverOptions: { document: 'grid' } })

test('a grid of icons with two pages stays on the second page when the window is resized', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  const first = page.getByRole('button', { name: 'Treueclub' })
  const last = page.getByRole('button', { name: 'Alle Bausteine' })
  await expect(first).toBeInViewport()
  await expect(last).not.toBeInViewport()

  await page.mouse.move(300, 600)
  await page.mouse.wheel(375, 0)
  await expect(last).toBeInViewport()
  await expect(first).not.toBeInViewport()

  await page.setViewportSize({ width: 375, height: 780 })
  await expect(last).toBeInViewport()
})

test('in landscape, customers can scroll down to all rows of a grid of icons', async ({ app, page }) => {
  await page.setViewportSize({ width: 812, height: 375 })
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('button', { name: 'Treueclub' })).toBeInViewport({ ratio: 1 })
  await page.mouse.move(400, 200)
  await page.mouse.wheel(0, 5000)
  await expect(page.getByRole('button', { name: 'Alle Bausteine' })).toBeInViewport({ ratio: 1 })
})

test.describe('with one row on each page', () => {
  const screenSettings = { cols: 3, rows: 1, scrolling: 'paged', gridAlignment: 'bottomCenter', showText: true }
  const icons = ['Eins', 'Zwei', 'Drei', 'Vier'].map(title => themePicker(title))
  const grid = entry('Symbole', 'brivola.navigation.IconGrid', { children: icons, screenSettings })
  test.use({ serverOptions: { document: documentWithTabs([grid], icons) } })

  test('in landscape, the row stays at the bottom, and the next page is beside it', async ({ app, page }) => {
    await page.setViewportSize({ width: 812, height: 375 })
    await app.signIn('mila')
    await app.open()
    const boxOf = async (name: string) => (await page.getByRole('button', { name }).boundingBox())!
    const folder = (await page.getByTestId('folder').boundingBox())!
    const [first, fourth] = [await boxOf('Eins'), await boxOf('Vier')]
    expect(first.y + first.height).toBeLessThan(folder.y + folder.height)
    expect(first.y + first.height).toBeGreaterThan(folder.y + folder.height / 2)
    expect(fourth.y).toBe(first.y)
  })
})
