import { documentWithTabs, entry, languages } from '../clientDocument'
import { expect, test } from './accountTest'

const inbox = 'tarvik.messaging-center.MessageList'
const news = entry('Nachrichten', inbox)
// This tab doesn't open the default inbox, but must still show a dot for new messages.
news.attributes.screens = [{ canonicalType: inbox, canonicalName: 'brivola.theme.ThemePickerScreen', settings: {} }]

test.use({ serverOptions: { document: documentWithTabs([languages(), news]) } })

test('a tab with a new message has a dot until the customer opens the tab', async ({ app, page, account }) => {
  const dot = account.tab('Nachrichten').getByTestId('navigationItem.badge')
  const start = async (open: () => Promise<unknown>) => {
    const response = page.waitForResponse('**/resources-updates/**')
    await open()
    await response
    await expect(account.tab('Nachrichten')).toBeVisible()
  }
  await app.signIn('mila')
  await start(() => app.open())
  await expect(dot).toBeHidden()

  const message = { notification: { title: 'Neu', body: 'Der Winterkaffee ist da' } }
  await app.control('POST', 'push', { user: 'mila', message, inbox: true })
  await start(() => page.reload())
  await expect(dot).toBeVisible()
  await account.tab('Nachrichten').click()
  await expect(account.content).toBeVisible()
  await expect(dot).toBeHidden()
  await start(() => page.reload())
  await expect(dot).toBeHidden()
})

test('a tab also loses its dot if a message opens its screen', async ({ app, page, account }) => {
  const dot = account.tab('Nachrichten').getByTestId('navigationItem.badge')
  const open = () => Promise.all([page.waitForResponse('**/resources-updates/**'), app.open()])
  await app.signIn('mila')
  await open()
  const message = { notification: { title: 'Neu', body: 'Der Winterkaffee ist da' } }
  await app.control('POST', 'push', { user: 'mila', message, inbox: true })
  await open()
  await expect(dot).toBeVisible()
  await app.control('POST', 'push', { how: 'foreground', message })
  await page.getByRole('alertdialog').getByRole('button', { name: 'Anzeigen' }).click()
  await expect(page.getByTestId('messages.screen')).toBeVisible()
  await page.goBack()
  await expect(dot).toBeHidden()
})
