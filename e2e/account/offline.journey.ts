import { de } from '../../extensions/tarvik.vrelmont/app/translations/de'
import { documentWithTabs, folder, themePicker } from '../clientDocument'
import { expect, test, texts } from './accountTest'

const { onlineAlert } = de

const design = themePicker()
test.use({ serverOptions: { document: documentWithTabs([folder('Einstellungen', [design])], [design]) } })

test('an app that was started offline offers to restart when the connection is back', async ({ app, page, account }) => {
  const entry = page.getByRole('button', { name: 'Design' })
  await app.signIn('mila')
  // Only pretends to be offline, because the browser still has to load the app.
  await page.addInitScript(() => {
    const isOnline = () => sessionStorage.getItem('isOnline') === 'yes'
    Object.defineProperty(Navigator.prototype, 'onLine', { get: isOnline })
  })
  await app.open()
  await entry.click()
  await expect(page.getByTestId('screen.offline')).toContainText(texts.loginScreen.offlineModeTitle)

  await page.evaluate(() => {
    sessionStorage.setItem('isOnline', 'yes')
    dispatchEvent(new Event('online'))
  })
  const restarted = page.waitForEvent('load')
  await account.answerAlert(onlineAlert.message, onlineAlert.yesButtonLabel)
  await restarted
  await entry.click()
  await expect(account.content).toBeVisible()
})
