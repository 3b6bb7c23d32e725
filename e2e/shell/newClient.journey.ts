import { settings } from '../../dev/api/features/settings/settings'
import { World } from '../../dev/api/server/world'
import { configuration } from '../../templates/client/document'
import { change } from '../../templates/client/server'
import { expect, test } from '../app'

const world = new World()
change(world)
test.use({ serverOptions: { document: configuration, settings: settings.of(world) } })

test("a new client's app has content on every tab, and customers find their promo codes again", async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  for (const [tab, content] of [
    ['Prämien', page.getByTestId('reward.item.101')],
    ['Club', page.getByText('Hallo Mila')],
    ['Filialen', page.getByText('Castellezgasse 7, 1020 Wien')],
    ['Nachrichten', page.getByText('Deine Melange wartet')],
    ['Mehr', page.getByRole('button', { name: 'Mein Konto' })],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click()
    await expect(content).toBeVisible()
    await expect(page.getByRole('heading', { name: tab, exact: true }).filter({ visible: true })).toHaveText(tab)
  }
  await page.getByRole('button', { name: 'Meine Codes' }).click()
  await expect(page.getByRole('button', { name: '10 % im Webshop' })).toBeVisible()
})

test("customers invited by a friend see the tip for the friend's code first, and can also type the code into the field for coupons", async ({
  app,
  page,
}) => {
  await app.control('PATCH', 'settings', { firebase: { enable_custom_permission_dialogue: true } })
  await app.signIn('jonas')
  await app.open()
  await page.getByTestId('pushDialog.later').click()
  await page.getByRole('tab', { name: 'Club' }).click()
  await expect(page.getByTestId('SLIDE-TITLE')).toHaveText([/eingeladen/, /Benachrichtigungen/])
  await page.getByTestId('input.couponCode').fill('mila77')
  await page.getByTestId('button.redeem').click()
  await expect(page.getByTestId('friendInviteRedeem.text')).toContainText('10 Punkte')
  await page.getByTestId('friendInviteRedeem.button').click()
  await expect(page.getByTestId('SLIDE-TITLE')).toHaveText([/Benachrichtigungen/])
  await expect(page.getByTestId('input.couponCode')).toHaveValue('')
})

test("without an internet connection, a new client's app still shows the customer's card", async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByTestId('reward.item.101')).toBeVisible()
  // Only pretends to be offline, because the app still has to load the new client's tabs.
  await page.addInitScript(() => Object.defineProperty(Navigator.prototype, 'onLine', { get: () => false }))
  await page.reload()
  await page.getByRole('tab', { name: 'Club' }).click()
  await expect(page.getByTestId('customerCard')).toBeVisible()
})

test('visitors see the rewards first, can read news without signing in, and return from the login to where they were', async ({
  app,
  page,
}) => {
  await app.open()
  const reward = page.getByTestId('reward.item.101')
  const login = page.getByRole('button', { name: 'Mit E-Mail anmelden' })
  const back = page.getByRole('button', { name: 'Zurück' }).filter({ visible: true })
  for (const leave of [() => page.goBack(), () => back.click()]) {
    await reward.click()
    await expect(login).toBeVisible()
    await leave()
    await expect(reward).toBeVisible()
  }
  const more = page.getByRole('tab', { name: 'Mehr' })
  await more.click()
  await page.getByRole('button', { name: 'Neuigkeiten' }).click()
  await expect(page.getByText('Neue Ernte aus Huehuetenango')).toBeVisible()
  await page.goBack()
  for (const leave of [() => back.click(), () => more.click()]) {
    await page.getByRole('button', { name: 'Mein Konto' }).click()
    await expect(login).toBeVisible()
    await expect(page.getByRole('tab', { selected: true })).toHaveText('Mehr')
    await leave()
    await expect(page.getByRole('button', { name: 'Lizenzen', exact: true })).toBeVisible()
  }
  await page.getByRole('tab', { name: 'Club' }).click()
  await expect(login).toBeVisible()
  await expect(back).toBeHidden()
})

test.describe('on a phone that is dark at the first start', () => {
  test.use({ colorScheme: 'dark' })

  test("visitors of a new client's app can change to the light theme", async ({ app, page }) => {
    await app.open()
    await page.getByRole('tab', { name: 'Mehr' }).click()
    await page.getByRole('button', { name: 'Design' }).click()
    const screen = page.getByTestId('screen.themePicker')
    await expect(screen).toHaveCSS('background-color', 'rgb(22, 25, 19)')
    await page.getByRole('radio', { checked: false }).click()
    const restarted = page.waitForEvent('load')
    await page.getByRole('alertdialog').getByRole('button').click()
    await restarted
    await expect(page.getByTestId('screen.bountyList')).toHaveCSS('background-color', 'rgb(247, 246, 242)')
  })
})
