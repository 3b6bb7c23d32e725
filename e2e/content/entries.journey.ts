import { linkTo } from '../account/accountTest'
import { expect, test } from '../app'
import { documentWithTabs, entry, languages, themePicker } from '../clientDocument'

const list = (title: string, cmsModelKey: string, settings = {}) =>
  entry(title, 'tarvik.cms.GenericListScreen', { settings: { cmsModelKey, ...settings } })

const byTopic = JSON.stringify({
  filters: [
    {
      attribute: 'topic',
      type: 'multi-select',
      label: 'Bereich',
      options: [
        { value: 'order', name: 'Bestellung' },
        { value: 'cafe', name: 'Filiale' },
      ],
    },
  ],
})

test.use({
  serverOptions: {
    document: documentWithTabs([
      list('Anfragen', 'tickets', { filterDefinition: byTopic }),
      list('Bestellungen', 'orders'),
      themePicker(),
      languages(),
    ]),
  },
})

test.beforeEach(({ app }) => app.signIn('mila'))

test('customers can add an entry to a list, send it again after an error, and delete it', async ({ app, page }) => {
  const alert = page.getByRole('alertdialog')
  const send = page.getByTestId('button.submit')
  await app.open()
  await page.getByTestId('cms.create').click()
  await send.click()
  await alert.getByRole('button').click()
  await expect(page.getByText('Bitte ausfüllen.')).toBeVisible()

  await page.getByTestId('cms.input.subject').fill('Hafermilch im Abo?')
  await app.control('POST', 'rules', { match: 'POST cms/*', status: 503, times: 1 })
  await send.click()
  await alert.getByRole('button').click()
  await expect(page.getByTestId('cms.input.subject')).toHaveValue('Hafermilch im Abo?')
  await send.dblclick()
  const written = page.getByRole('button', { name: /Hafermilch im Abo/ }).filter({ visible: true })
  await expect(written).toBeVisible()
  const writes = (await app.requests()).filter(({ method, path }) => method === 'POST' && path.includes('/cms/'))
  expect(writes.map(({ status }) => status)).toEqual([503, 201])

  // Filters the list first, because deleting the entry must also work in a filtered list.
  await page.getByTestId('iconNode.filter_icon').click()
  await page.getByText('Bestellung', { exact: true }).first().click()
  await expect(page.getByText('Tisch für acht am Sonntag')).toBeHidden()
  await written.click()
  await page.getByTestId('cms.delete').click()
  await alert.getByRole('button', { name: 'Löschen' }).click()
  await expect(page.getByTestId('screen.cmsList').filter({ visible: true })).toBeVisible()
  await expect(written).toHaveCount(0)
})

test('if the customer opens another tab while a form is being sent, the form is closed when they return', async ({
  app,
  page,
}) => {
  await app.open()
  await page.getByTestId('cms.create').click()
  await page.getByTestId('cms.input.subject').fill('Hafermilch im Abo?')
  await app.control('POST', 'rules', { match: 'POST cms/*', delay: 1500, times: 1 })
  await page.getByTestId('button.submit').click()
  await page.getByRole('tab', { name: 'Bestellungen' }).click()
  await expect
    .poll(async () => (await app.requests()).some(({ method, status }) => method === 'POST' && status === 201))
    .toBe(true)
  await page.getByRole('tab', { name: 'Anfragen' }).click()
  await expect(page.getByRole('button', { name: /Hafermilch im Abo/ }).filter({ visible: true })).toBeVisible()
})

test('if the response to a new entry is lost, the app later tells the customer that the entry has arrived', async ({
  app,
  page,
}) => {
  const write = async (subject: string, text: string) => {
    await page.getByTestId('cms.input.subject').fill(subject)
    await page.getByTestId('cms.input.text').fill(text)
    await page.getByTestId('button.submit').click()
  }
  const written = (subject: string) => page.getByRole('button', { name: subject }).filter({ visible: true })
  await app.open()
  await page.getByTestId('cms.create').click()
  await page.route(/cms\/instances/, route => route.abort())
  await app.loseResponse('POST', /cms\/instances/)
  await write('Erste Anfrage', 'Gibt es Hafermilch?')
  await expect(page.getByRole('alertdialog')).toContainText('Keine Internetverbindung')
  await expect(page.getByRole('alertdialog')).toContainText('Vielleicht ist der Eintrag trotzdem angekommen')
  await page.getByRole('alertdialog').getByRole('button').click()
  const back = page.getByTestId('button.header.back').filter({ visible: true })
  await back.click()
  await page.unroute(/cms\/instances/)

  await page.getByTestId('cms.create').click()
  await expect(page.getByRole('alertdialog')).toContainText('Dein letzter Eintrag ist angekommen')
  await page.getByRole('alertdialog').getByRole('button').click()
  await expect(page.getByTestId('cms.input.subject')).toHaveValue('')
  await back.click()
  await expect(written('Erste Anfrage')).toBeVisible()
  await page.getByTestId('cms.create').click()
  await write('Zweite Anfrage', 'Habt ihr am Montag offen?')
  await expect(written('Zweite Anfrage')).toBeVisible()
  await expect(written('Erste Anfrage')).toBeVisible()
})

test('a text keeps its line breaks when the customer changes it', async ({ app, page }) => {
  await app.open()
  const text = page.getByTestId('cms.input.text')
  const entry = page.getByTestId('cms.entry.3201').filter({ visible: true })
  for (const lines of ['Erste Zeile\nZweite Zeile', 'Erste Zeile\nZweite Zeile, länger']) {
    await entry.click()
    await text.fill(lines)
    await page.getByTestId('button.submit').click()
    // The form shows a spinner before it closes.
    await expect(page.getByTestId('button.submit')).toHaveCount(0)
    await expect(entry).toContainText(lines)
    // Without this pause, the app would ignore the press as part of a double tap.
    await page.waitForTimeout(400)
  }
  await entry.click()
  await expect(text).toHaveValue('Erste Zeile\nZweite Zeile, länger')
})

test('if two browser tabs change different fields of an entry, both changes are kept', async ({ app, page, context }) => {
  await app.open()
  const other = await context.newPage()
  for (const tab of [page, other]) {
    await tab.goto(page.url())
    await tab.getByTestId('cms.entry.3201').click()
  }
  const change = async (tab: typeof page, field: string, text: string) => {
    await tab.getByTestId(`cms.input.${field}`).fill(text)
    await tab.getByTestId('button.submit').click()
    await expect(tab.getByTestId('cms.entry.3201').filter({ visible: true })).toContainText(text)
  }
  await change(page, 'subject', 'Mahlgrad für die Presse')
  await change(other, 'text', 'Und für den Filter?')
  await expect(other.getByTestId('cms.entry.3201').filter({ visible: true })).toContainText('Mahlgrad für die Presse')
})

test('if the client shows an entry as a web page, the page can greet the customer by name', async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Bestellungen' }).click()
  const order = page.getByTestId('cms.entry.3301')
  await expect(order.frameLocator('iframe').getByTestId('item')).toHaveText('Röstung Mitte, 2 × 250 g')
  await order.click()
  const details = page.getByTestId('screen.cmsDetails').frameLocator('iframe')
  await expect(details.getByText('Hallo Mila')).toBeVisible()
})

test("entries only appear after the client's settings for them have been loaded", async ({ app, page }) => {
  await app.control('POST', 'rules', { match: 'GET cms/model/*', status: 500 })
  await app.open()
  const retry = page.getByTestId('emptyState.retry').filter({ visible: true })
  await expect(retry).toBeVisible()
  await expect(page.getByTestId('cms.entry.3201')).toHaveCount(0)
  await app.control('DELETE', 'rules')
  await retry.click()
  await expect(page.getByTestId('cms.entry.3201')).toContainText('Bestellung')

  const props = { cmsModelKey: 'products' }
  await app.open(linkTo({ open_type: 'app_screen', screen: 'tarvik.cms.CmsCreateScreen', props }))
  await expect(page.getByText('Hier kann nichts eingetragen werden.')).toBeVisible()
})

test('a list that is already open switches to the new language', async ({ app, page }) => {
  await app.open()
  const first = page.getByTestId('cms.entry.3201')
  await expect(first).toContainText('Bereich: Bestellung')
  await page.getByRole('tab', { name: 'Sprache' }).click()
  await page.getByTestId('language.en').click()
  await page.getByRole('tab').first().click()
  await expect(first).toContainText('Topic: Order')
})
