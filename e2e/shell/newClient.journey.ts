import { settings } from '../../dev/api/features/settings/settings'
import { World } from '../../dev/api/server/world'
import { configuration } from '../../templates/client/document'
import { change } from '../../templates/client/server'
import { expect, test } from '../app'

const world = new World()
change(world)
test.use({ serverOptions: { document: configuration, settings: settings.of(world) } })

test('a new client begins with an app whose tabs all hold something, the card among them', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  for (const [tab, content] of [
    ['Club', page.getByText('Hallo Mila')],
    ['Karte', page.getByTestId('customerCard')],
    ['Filialen', page.getByText('Castellezgasse 7, 1020 Wien')],
    ['Nachrichten', page.getByText('Deine Melange wartet')],
    ['Mehr', page.getByRole('button', { name: 'Mein Konto' })],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click()
    await expect(content).toBeVisible()
    await expect(page.getByRole('heading', { name: tab }).filter({ visible: true })).toHaveText(tab)
  }
})
