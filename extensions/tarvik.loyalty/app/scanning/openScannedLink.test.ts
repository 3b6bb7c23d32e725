import { BASE_URL } from '@app/settings'
import { registerResources } from 'tarvik.auth/app/state/resources'
import { answerWith, type Server, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import * as webview from 'tarvik.vrelmont/app/links/openScreen'
import { loadTexts } from '../../test/loadTexts'
import { openScannedLink } from './openScannedLink'

const whitelist = 'https://dorva\\.example/'
const clientPage = 'https://dorva.example/club?table=7'
const foreignPage = 'https://thief.example/?to=https://dorva.example/'
const uploadedFile = `${BASE_URL}/media/uploads/1`

beforeAll(loadTexts)

async function scan(link: string, props: object, answer: Server[string] = answerWith(200, { external_token: 't&1' })) {
  dev.reset()
  serve({ '/external-token/': answer })
  const inApp = jest.spyOn(webview, 'navigateToWebviewScreen').mockImplementation()
  const store = startStore({ 'tarvik.web-view': {} })
  registerResources()
  await store.dispatch(openScannedLink(link, whitelist, props))
  return { inApp: inApp.mock.lastCall?.[0], outside: dev.links.opened, alert: dev.alert.shown }
}

test("of all scanned links, only those to the client's own pages get the customer's token", async () => {
  expect((await scan(clientPage, {})).inApp).toEqual({ url: `${clientPage}&token={{externalToken}}` })
  expect((await scan(foreignPage, {})).inApp).toEqual({ url: foreignPage })
  expect((await scan(uploadedFile, {})).inApp).toEqual({ url: uploadedFile })
  expect((await scan(clientPage, { webViewProps: { url: foreignPage, title: 'T' } })).inApp).toEqual({
    url: foreignPage,
    title: 'T',
  })

  const openInExternalBrowser = true
  expect((await scan(foreignPage, { openInExternalBrowser })).outside).toEqual([foreignPage])
  expect((await scan(clientPage, { openInExternalBrowser })).outside).toEqual([`${clientPage}&token=t%261`])
})

test.each<[string, Server[string], string]>([
  ['the server sends no token', answerWith(200, {}), 'Unexpected error'],
  ['the server refuses a token', answerWith(401, {}), 'Unexpected error'],
  ['the server is down', answerWith(503, '<html>'), 'try again later'],
  ["the server can't be reached", () => Promise.reject(new TypeError('Network request failed')), 'No internet connection'],
])("if %s, the client's page doesn't open, and the customer learns why", async (_, answer, message) => {
  const { outside, alert } = await scan(clientPage, { openInExternalBrowser: true }, answer)
  expect(outside).toEqual([])
  expect(alert?.message).toContain(message)
})
