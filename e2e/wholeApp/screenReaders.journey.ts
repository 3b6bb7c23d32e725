import { createRequire } from 'node:module'
import { expect, type Page, test } from '../app'
import { atDorvaMitte } from '../places/placesTest'
import { entryOf, openEntry, screens, settle } from './showcase'

const axe = createRequire(__filename).resolve('axe-core')

const disabledRules = {
  // Other tests check the contrast of each client's colours.
  'color-contrast': { enabled: false },
}
/** Checks that an element's name contains its visible text. Customers who control their device by voice say this text. */
const extraRules = { 'label-content-name-mismatch': { enabled: true } }

/** Returns the accessibility problems of the current page, each with its rule and element. */
async function findProblems(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in globalThis))) await page.addScriptTag({ path: axe })
  const { violations } = await page.evaluate(rules => (globalThis as any).axe.run(document, { rules }), {
    ...disabledRules,
    ...extraRules,
  })
  return violations.flatMap(({ id, nodes }: any) => nodes.map(({ html }: any) => `${id}: ${html}`))
}

/** Excludes the entry for logging out, which shows a question instead of a screen. */
const isScreen = ({ title }: (typeof screens)[number]) => title !== 'Abmelden'

// Without this permission, the maps ask for it, and the question covers them.
test.use({ serverOptions: { document: 'showcase' }, permissions: ['geolocation'], geolocation: atDorvaMitte })
// Otherwise, the page would refuse axe's script.
test.use({ bypassCSP: true })

for (const tab of new Set(screens.map(screen => screen.tab))) {
  test(`every sample screen on the tab "${tab}" has a title and no accessibility problems`, async ({ app, page }) => {
    test.setTimeout(180_000)
    await app.signIn('mila')
    await app.open()
    for (const { title } of screens.filter(screen => screen.tab === tab).filter(isScreen)) {
      await page.getByRole('tab', { name: tab }).click()
      await entryOf(page, title).click()
      await expect.soft(page.getByRole('heading', { level: 1 }).filter({ visible: true }), title).toHaveCount(1)
      await settle(page)
      await expect.soft(page).toHaveTitle(/. – Dorva/)
      expect.soft(await findProblems(page), title).toEqual([])
      await page.getByRole('button', { name: 'Zurück' }).filter({ visible: true }).first().click()
      await expect(entryOf(page, title)).toBeVisible()
    }
  })
}

test('the filter and the sorting of a list are accessible dialogs', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await openEntry(page, 'Liste')
  await settle(page)
  for (const name of ['Filter', 'Sortierung']) {
    await page.getByRole('button', { name }).click()
    const sheet = page.getByRole('dialog', { name })
    await expect(sheet.getByRole('checkbox').first()).toBeInViewport()
    expect.soft(await findProblems(page), name).toEqual([])
    await sheet.getByRole('button', { name: 'Schließen' }).click()
    await expect(sheet).toHaveCount(0)
  }
})

test("a dialog has the name of the button that opened it, even in Safari, which doesn't focus pressed buttons", async ({
  app,
  page,
}) => {
  await page.addInitScript(() => addEventListener('mousedown', event => event.preventDefault()))
  await app.signIn('mila')
  await app.open()
  await openEntry(page, 'Rechnung einreichen')
  await page.getByRole('button', { name: 'Foto auswählen' }).click()
  await expect(page.getByRole('dialog', { name: 'Foto auswählen', exact: true })).toBeVisible()
})

test('a list tells screen readers its number of rows, not counting its header and footer', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await openEntry(page, 'Sterne senden')
  const screen = page.getByTestId('screen.sendPoints')
  await expect(screen.getByRole('list').getByRole('listitem')).toHaveCount(3)
  await expect(screen.getByRole('list').getByRole('heading')).toHaveCount(0)
})
