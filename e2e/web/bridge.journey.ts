import { linkTo } from '../account/accountTest'
import { expect, test } from './webTest'

test("the client's web page can store values in the app until the customer logs out", async ({ app, page, web }) => {
  await app.open()
  await web.tab('Brücke').click()
  await web.ask('User')
  await expect(web.reply).toContainText('Mila')
  await web.ask('Save value')
  await expect(web.reply).toContainText('setAsyncStorage')
  await page.reload()
  await web.tab('Brücke').click()
  await web.ask('Read value')
  await expect(web.reply).toContainText('"data": "green"')

  await web.tab('Abmelden').click()
  await expect(page.getByTestId('genericAuthScreen.login_screen_0')).toBeVisible()
  expect(await page.evaluate(() => Object.keys(localStorage).filter(key => key.includes('WEB_VIEW_API')))).toEqual([])
})

test("pressing a reward on the client's web page shows the reward in the app", async ({ app, page, web }) => {
  await app.open()
  await web.tab('Brücke').click()
  await web.ask('Rewards')
  await expect(web.reply).toContainText('"success": true')
  await web.content.locator('#rewards button').first().click()
  await expect(page.getByTestId('reward.details')).toBeVisible()
})

test.describe('on another host', () => {
  const everywhere = { application: { default_webview_settings: [{ settings: { injectUserAccessToken: true } }] } }

  for (const { target, host } of [
    { target: 'a third-party page', host: 'outsideUrl' },
    { target: "a page on the API's host that a link has opened", host: 'url' },
  ] as const) {
    test(`${target} never gets the customer's data or token, even if the client's settings allow tokens for all pages`, async ({
      app,
      web,
      server,
    }) => {
      await app.control('PATCH', 'settings', everywhere)
      await app.open()
      await web.tab('Brücke').click()
      await web.ask('Save value')
      await expect(web.reply).toContainText('setAsyncStorage')

      const url = `${server[host]}/pages/bridge.html`
      await app.open(linkTo({ open_type: 'app_screen', screen: 'tarvik.web-view.WebViewScreen', props: { url } }))
      await web.ask('Access token')
      await expect(web.reply).toContainText('Not allowed to receive access token.')
      await web.ask('User')
      await expect(web.reply).toContainText('Not allowed to receive user details.')
      await web.ask('Read value')
      await expect(web.reply).toContainText('"data": null')
    })
  }
})
