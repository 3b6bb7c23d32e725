import { createRequire } from 'node:module'
import { expect, type Page, test } from '../app'
import { inVienna } from '../places/placesTest'
import { entryOf, openEntry, screens } from './showcase'

const axe = createRequire(__filename).resolve('axe-core')

/** Rules that are left out, and why. */
const exceptions = {
  // Colours are each client's own: the look's tests hold what stands on buttons and marks.
  'color-contrast': { enabled: false },
}
/** Off by itself, as it is still being tried out: who speaks to his device says what he reads. */
const further = { 'label-content-name-mismatch': { enabled: true } }

/** What axe finds wrong on the shown page: the rule, and the elements. */
async function faultsOf(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in globalThis))) await page.addScriptTag({ path: axe })
  const { violations } = await page.evaluate(rules => (globalThis as any).axe.run(document, { rules }), {
    ...exceptions,
    ...further,
  })
  return violations.flatMap(({ id, nodes }: any) => nodes.map(({ html }: any) => `${id}: ${html}`))
}

/** Nothing is on its way any more. */
async function settle(page: Page) {
  await expect(page.getByRole('progressbar', { name: 'Wird geladen' }).filter({ visible: true })).toHaveCount(0)
}

/** This one asks a question and leaves. */
const isScreen = ({ title }: (typeof screens)[number]) => title !== 'Abmelden'

// Else the maps would ask for his position, and the question would lie over them.
test.use({ serverOptions: { document: 'showcase' }, permissions: ['geolocation'], geolocation: inVienna })

for (const tab of new Set(screens.map(screen => screen.tab))) {
  test(`every screen of ${tab} says what it is and what it holds`, async ({ app, page }) => {
    test.setTimeout(180_000)
    await app.signIn('mila')
    await app.open()
    for (const { title } of screens.filter(screen => screen.tab === tab).filter(isScreen)) {
      await page.getByRole('tab', { name: tab }).click()
      await entryOf(page, title).click()
      await expect.soft(page.getByRole('heading', { level: 1 }).filter({ visible: true }), title).toHaveCount(1)
      await settle(page)
      await expect.soft(page).toHaveTitle(/. – Dorva/)
      expect.soft(await faultsOf(page), title).toEqual([])
      await page.getByRole('button', { name: 'Zurück' }).filter({ visible: true }).first().click()
      await expect(entryOf(page, title)).toBeVisible()
    }
  })
}

test('filter and order of a list are dialogs', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await openEntry(page, 'Liste')
  await settle(page)
  for (const name of ['Filter', 'Sortierung']) {
    await page.getByRole('button', { name }).click()
    const sheet = page.getByRole('dialog', { name })
    await expect(sheet.getByRole('checkbox').first()).toBeInViewport()
    expect.soft(await faultsOf(page), name).toEqual([])
    await sheet.getByRole('button', { name: 'Schließen' }).click()
    await expect(sheet).toHaveCount(0)
  }
})

test('a list says how many rows it has, its header and footer left out', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await openEntry(page, 'Sterne senden')
  const screen = page.getByTestId('screen.sendPoints')
  await expect(screen.getByRole('list').getByRole('listitem')).toHaveCount(3)
  await expect(screen.getByRole('list').getByRole('heading')).toHaveCount(0)
})
