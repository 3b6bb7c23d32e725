import { api } from '@app/settings/build/addresses'
import { letters } from '../../dev/api/features/inbox/letters'
import { expect, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

const inbox = entry('Nachrichten', 'tarvik.messaging-center.MessageList')

test.use({ serverOptions: { document: documentWithTabs([inbox, themePicker()]) } })

test.beforeEach(async ({ app }) => {
  await app.signIn('mila')
})

test('customers can delete messages, and scroll to older ones', async ({ app, page }) => {
  const rows = page.getByTestId(/^message\.\w+$/)
  await app.open()
  await expect(rows.first()).toBeVisible()
  const title = (await rows.first().innerText()).split('\n')[0]!
  const remove = rows.first().locator('xpath=ancestor::*[2]').getByRole('button', { name: 'Löschen' })
  await remove.focus()
  await remove.press('Enter')
  await expect(rows.first()).not.toContainText(title)
  await page.reload()
  await expect(rows.first()).toBeVisible()
  await expect(rows.first()).not.toContainText(title)

  // Scrolls to load this message, because the first page only contains 30 messages.
  const last = page.getByTestId(`message.${letters.at(-1)!.id}`)
  await expect(async () => {
    await page.getByTestId('messages.list').evaluate(element => element.scroll(0, element.scrollHeight))
    await expect(last).toBeVisible({ timeout: 500 })
  }).toPass()
})

test('a button in a message opens the screen that the client has chosen', async ({ app, page }) => {
  const data = { open_type: 'reward_details', reward_id: '101' }
  const notification = { title: 'Neue Prämie', body: `Schau vorbei: ${api}/pages/site.html` }
  await app.control('POST', 'push', { how: 'foreground', inbox: true, message: { notification, data } })
  await app.open()
  await page.getByText('Neue Prämie', { exact: true }).click()
  await page.getByTestId('message.open').click()
  await expect(page.getByTestId('reward.details')).toBeVisible()
})

test('a push message opens its own text from the inbox, even if the server has a problem', async ({ app, page }) => {
  const notification = { title: 'Frisch geröstet', body: 'Heute aus Huehuetenango' }
  // Another message's entry in the inbox has the same number as this message.
  const data = { open_type: 'message_details', server_message_id: String(letters[0]!.id) }
  await app.open()
  await expect(page.getByTestId(`message.${letters[0]!.id}`)).toBeVisible()
  await app.control('POST', 'rules', { match: 'GET messaging/*', status: 500 })
  await app.control('POST', 'push', { how: 'foreground', inbox: true, message: { notification, data } })
  await expect(page.getByTestId(/^message\.\w+$/).first()).toContainText('Frisch geröstet')
  await page.getByRole('alertdialog').getByRole('button', { name: 'Anzeigen' }).click()
  await expect(page.getByTestId('message.screen')).toContainText('Heute aus Huehuetenango')
})

test('if no app opens for an email address in a message, the address appears', async ({ app, page }) => {
  const notification = { title: 'Deine Meinung', body: 'Schreib an hallo@dorva.example!' }
  await app.control('POST', 'push', { how: 'foreground', inbox: true, message: { notification, data: {} } })
  await app.open()
  await page.getByText('Deine Meinung', { exact: true }).click()
  // On a busy machine, the app may think that the customer has been away.
  await expect(async () => {
    await page.getByRole('link', { name: 'hallo@dorva.example' }).click()
    await expect(page.locator('#notice')).toHaveText('hallo@dorva.example', { timeout: 3000 })
  }).toPass()
})

test('if deleting a message fails, it appears in the list again', async ({ app, page }) => {
  await app.control('POST', 'rules', { match: 'PATCH messaging/*', status: 500 })
  const rows = page.getByTestId(/^message\.\w+$/)
  await app.open()
  await expect(rows.first()).toBeVisible()
  const text = await rows.first().innerText()
  // Drags the row aside with the mouse.
  const { x, y } = (await rows.first().boundingBox())!
  await page.mouse.move(x + 200, y + 10)
  await page.mouse.down()
  await page.mouse.move(x + 120, y + 10, { steps: 5 })
  await page.mouse.up()
  const remove = rows.first().locator('xpath=ancestor::*[2]').getByRole('button', { name: 'Löschen' })
  await expect(remove).toBeInViewport({ ratio: 0.9 })
  await remove.click()
  await expect(page.getByRole('alertdialog')).toContainText('Beim Löschen der Nachricht')
  await page.getByRole('alertdialog').getByRole('button').click()
  await expect(rows.first()).toHaveText(text, { useInnerText: true })
})

test("opening or receiving a message doesn't change the scroll position of the list", async ({ app, page }) => {
  const requests: string[] = []
  page.on('request', request => {
    if (request.url().includes('/messaging/?')) requests.push(request.url())
  })
  const older = page.getByTestId(`message.${letters.at(-1)!.id}`)
  await app.open()
  await expect(async () => {
    await page.getByTestId('messages.list').evaluate(element => element.scroll(0, element.scrollHeight))
    await expect(older).toBeVisible({ timeout: 500 })
  }).toPass()
  const before = requests.length
  await older.click()
  await expect(page.getByTestId('message.screen')).toBeVisible()

  const response = page.waitForResponse(/messaging\/\?limit/)
  await page.getByRole('button', { name: 'Zurück' }).click()
  await (await response).finished()
  await expect(older).toBeInViewport()
  expect(requests.slice(before).filter(address => address.includes('offset'))).toEqual([])

  const notification = { title: 'Frisch geröstet', body: 'Heute aus Huehuetenango' }
  await app.control('POST', 'push', { how: 'foreground', inbox: true, message: { notification, data: {} } })
  await page.getByRole('alertdialog').getByRole('button', { name: 'Schließen' }).click()
  await expect(older).toBeInViewport()
  await page.getByTestId('messages.list').evaluate(element => element.scroll(0, 0))
  await expect(page.getByTestId(/^message\.\w+$/).first()).toContainText('Frisch geröstet')
})
