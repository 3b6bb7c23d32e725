import { configuration } from '../../templates/client/document'
import { change } from '../../templates/client/server'
import { expect, type Page, test } from '../app'

test.use({ serverOptions: { document: configuration, change } })

/** The till can't read a code that is cut off, or that covers the number below it. */
const expectReadableCard = (page: Page) =>
  expect(async () => {
    const card = page.getByTestId('customerCard')
    const parts = [card, card.getByRole('img', { name: 'QR code' }), card.getByText('1000123').first()]
    const [ground, code, number] = await Promise.all(parts.map(async part => (await part.boundingBox({ timeout: 1000 }))!))
    expect(code!.width).toBeGreaterThan(110)
    expect(code!.x).toBeGreaterThan(ground!.x)
    expect(code!.x + code!.width).toBeLessThan(ground!.x + ground!.width)
    expect(code!.y).toBeGreaterThan(ground!.y)
    expect(code!.y + code!.height).toBeLessThan(number!.y)
  }).toPass({ timeout: 20_000 })

test("a new client's app has content on every tab, and customers find their promo codes again", async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  for (const [tab, content] of [
    ['Prämien', page.getByTestId('reward.item.101')],
    ['Club', page.getByText('Hallo Mila')],
    ['Filialen', page.getByText('Castellezgasse 7, 1020 Wien')],
    ['Postfach', page.getByText('Deine Melange wartet')],
    ['Mehr', page.getByRole('button', { name: 'Mein Konto' })],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click()
    await expect(content).toBeVisible()
    await expect(page.getByRole('heading', { name: tab, exact: true }).filter({ visible: true })).toHaveText(tab)
    if (tab !== 'Club') continue
    await expectReadableCard(page)
    await expect(page.getByTestId('help.text')).toContainText('Punkte sammeln')
  }
  await page.getByRole('button', { name: 'Gutscheincodes' }).click()
  await expect(page.getByRole('button', { name: '10 % im Webshop' })).toBeVisible()
})

test("in a new client's app, the tip for a friend's invitation code comes first", async ({ app, page }) => {
  await app.control('PATCH', 'settings', { firebase: { enable_custom_permission_dialogue: true } })
  await app.signIn('jonas')
  await app.open()
  await page.getByTestId('pushDialog.later').click()
  await page.getByRole('tab', { name: 'Club' }).click()
  await expect(page.getByTestId('SLIDE-TITLE')).toHaveText([/eingeladen/, /Benachrichtigungen/])
})

test.describe('without an internet connection', () => {
  /** Only pretends to be offline, because the app still has to load the new client's tabs. */
  async function restartOffline(page: Page) {
    await expect(page.getByTestId('reward.item.101')).toBeVisible()
    await page.addInitScript(() => Object.defineProperty(Navigator.prototype, 'onLine', { get: () => false }))
    await page.route(/\/api\/(?!v1\/app_editor\/)/, route => route.abort())
    await page.reload()
  }
  const notice = (page: Page) => page.getByTestId('screen.offline').filter({ visible: true })

  test("a new client's app opens the customer's card, and the other tabs say what is missing", async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await restartOffline(page)
    await expectReadableCard(page)
    await expect(page.getByRole('tab', { selected: true })).toHaveText('Club')
    for (const tab of ['Prämien', 'Filialen', 'Postfach']) {
      await page.getByRole('tab', { name: tab }).click()
      await expect(notice(page)).toContainText('Internetverbindung benötigt')
    }
    await page.getByRole('tab', { name: 'Mehr' }).click()
    await expect(page.getByRole('button', { name: 'Mein Konto' })).toBeVisible()
  })

  test("visitors of a new client's app read that they need one", async ({ app, page }) => {
    await app.open()
    await restartOffline(page)
    await expect(notice(page)).toContainText('Internetverbindung benötigt')
  })
})

test('visitors see the rewards first, can read news without signing in, and return from the login to where they were', async ({
  app,
  page,
}) => {
  await app.open()
  await expect(page.getByTestId('list.explanation')).toContainText('Punkte sammeln')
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
  await page.getByRole('tab', { name: 'Filialen' }).click()
  await expect(page.getByText('Castellezgasse 7, 1020 Wien')).toBeVisible()
  for (const tab of ['Club', 'Postfach']) {
    await page.getByRole('tab', { name: tab }).click()
    await expect(login).toBeVisible()
    await expect(back).toBeHidden()
  }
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
