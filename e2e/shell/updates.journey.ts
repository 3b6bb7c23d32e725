import { expect, test } from '../app'
import { documentWithTabs, entry, languages, themePicker } from '../clientDocument'

test.use({ build: { release: true, application: { configuration_updates: { enabled: true } } } })

const stored = 'app-20417:CONFIG_UPDATE'
/** The storage key that earlier releases used. */
const formerlyStored = 'CONFIG_UPDATE'

test('the app downloads a newly published configuration at its next start, and uses it from the start after that', async ({
  app,
  page,
}) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()

  await app.control('PUT', 'configuration/published', { document: documentWithTabs([themePicker('Farben')]) })
  await page.reload()
  await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()
  await page.waitForFunction(key => localStorage.getItem(key), stored)
  await page.reload()
  await expect(page.getByRole('tab', { name: 'Farben' })).toBeVisible()

  const incompatible = documentWithTabs([entry('Zeitmaschine', 'tarvik.time-machine.StartScreen')])
  await app.control('PUT', 'configuration/published', { document: incompatible })
  const skipped = page.waitForEvent('console', message => message.text().includes('update not compatible'))
  await page.reload()
  await skipped
  await page.reload()
  await expect(page.getByRole('tab', { name: 'Farben' })).toBeVisible()
})

test('staff can switch to the draft of a configuration and back to the published one', async ({ app, page }) => {
  await app.control('PUT', 'configuration/draft', { document: documentWithTabs([languages('Entwurf')]) })
  await app.signIn('greta')
  await app.open()
  await page.getByTestId('fab').click()
  await page.getByTestId('fab.draft-mode').click()
  await expect(page.getByRole('tab', { name: 'Entwurf' })).toBeVisible()

  await page.getByTestId('fab').click()
  await page.getByTestId('fab.exit-draft-mode').click()
  await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()
})

test('a configuration that was stored by an earlier release of the app is still used', async ({ app, page }) => {
  const published = JSON.stringify({ resources: { app_config: documentWithTabs([themePicker('Farben')]) } })
  await app.signIn('mila')
  await app.open()
  await page.evaluate(([key, value]) => localStorage.setItem(key!, value!), [formerlyStored, published])
  for (let start = 0; start < 2; start++) {
    await page.reload()
    await expect(page.getByRole('tab', { name: 'Farben' })).toBeVisible()
  }
  expect(await page.evaluate(key => localStorage.getItem(key), formerlyStored)).toBeNull()
})

for (const [fault, text] of [
  ['incomplete', '{"resources":{"app_config":{"data"'],
  [
    'from another app version',
    JSON.stringify({ resources: { app_config: documentWithTabs([entry('Alt', 'tarvik.gone.Screen')]) } }),
  ],
]) {
  test(`if the stored configuration is ${fault}, the app uses the built-in one`, async ({ app, page }) => {
    await page.addInitScript(([key, value]) => localStorage.setItem(key!, value!), [stored, text])
    await app.signIn('mila')
    await app.open()
    await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()
  })
}
