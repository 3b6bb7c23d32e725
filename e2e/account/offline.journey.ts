import { de } from '../../extensions/tarvik.vrelmont/app/translations/de'
import { appUrl } from '../app'
import { documentWithTabs, folder, themePicker } from '../clientDocument'
import { expect, linkTo, type Page, test, texts } from './accountTest'

const { onlineAlert } = de

const design = themePicker()
test.use({ serverOptions: { document: documentWithTabs([folder('Einstellungen', [design])], [design]) } })

const target = { open_type: 'app_screen', screen: 'tarvik.loyalty.FriendInviteScreen' }
const invitation = (page: Page) => page.getByTestId('screen.friendInvite')

test.beforeEach(async ({ app, page }) => {
  await app.signIn('mila')
  // Only pretends to be offline, because the browser still has to load the app.
  await page.addInitScript(() => {
    const isOnline = () => sessionStorage.getItem('isOnline') === 'yes'
    Object.defineProperty(Navigator.prototype, 'onLine', { get: isOnline })
  })
})

for (const opener of ['link', 'push message']) {
  test(`an app that was started offline offers to restart when the connection is back, then opens the ${opener} that started it`, async ({
    app,
    page,
    account,
  }) => {
    if (opener === 'push message') await app.control('POST', 'push', { how: 'initial', message: { data: target } })
    await app.open(opener === 'link' ? linkTo(target) : '/')
    await page.getByRole('button', { name: 'Design' }).click()
    await expect(page.getByTestId('screen.offline')).toContainText(texts.loginScreen.offlineModeTitle)

    await page.evaluate(() => {
      sessionStorage.setItem('isOnline', 'yes')
      dispatchEvent(new Event('online'))
    })
    await account.answerAlert(onlineAlert.message, onlineAlert.yesButtonLabel)
    await expect(invitation(page)).toBeVisible()
  })
}

test("a link that waits for a connection doesn't open for the next customer", async ({ app, page, context }) => {
  await app.open(linkTo(target))
  const entry = page.getByRole('button', { name: 'Design' })
  await expect(entry).toBeVisible()
  await page.evaluate(() => sessionStorage.setItem('isOnline', 'yes'))
  const otherTab = await context.newPage()
  await otherTab.goto(`${appUrl}/none.txt`)
  const restarted = page.waitForEvent('load')
  await otherTab.evaluate(() => localStorage.setItem('app-20417:tarvik.auth.session', '{"access_token":"tok-jonas"}'))
  await restarted
  await expect(entry).toBeVisible()
  await page.waitForTimeout(1000)
  await expect(invitation(page)).toHaveCount(0)
})
