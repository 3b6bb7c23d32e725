import { dev } from '@app/device/dev'
import { WebView } from '@app/device/web-view'
import { BASE_URL } from '@app/settings'
import { NavigationContext } from '@react-navigation/native'
import { render } from '@testing-library/react-native'
import * as container from 'brivola.navigation/app/routing/container'
import { useRef } from 'react'
import { useBridge } from './useBridge'

const mockDispatch = jest.fn()
jest.mock('brivola.redux/app/store', () => ({
  getStore: () => ({ getState: () => ({}), dispatch: () => mockDispatch() }),
}))
jest.mock('brivola.application/app/state/selectors', () => ({
  ...jest.requireActual('brivola.application/app/state/selectors'),
  getAllShortcuts: () => [
    { settings: { url: 'https://www.dorva.example/start' } },
    { settings: { url: jest.requireActual('@app/settings').BASE_URL } },
    { settings: null },
  ],
}))
jest.mock('brivola.application/app/customer/selectors', () => ({
  ...jest.requireActual('brivola.application/app/customer/selectors'),
  getAccessToken: () => 'tok-mila',
  getUser: () => ({ first_name: 'Mila', birthday: undefined }),
}))

const address = 'https://dorva.example:8443/club?x=1'

const goBack = jest.spyOn(container, 'goBack').mockImplementation()

type Options = Omit<Parameters<typeof useBridge>[0], 'page' | 'address'>

function Page(props: Options) {
  const page = useRef(null)
  const onMessage = useBridge({ page, address, ...props })
  return <WebView ref={page} source={{ uri: address }} onMessage={onMessage} />
}

const allowed: Options = { mayKnowCustomer: true, mayOpenApps: true, injectUserAccessToken: true }
const fromLink = { mayKnowCustomer: false, mayShareStorage: false, injectUserAccessToken: true }

async function ask(sender: string, props = allowed, action: string | object = 'getAccessToken', isInFront = true) {
  dev.webView.posted = []
  render(
    <NavigationContext.Provider value={{ isFocused: () => isInFront } as any}>
      <Page {...props} />
    </NavigationContext.Provider>,
  )
  dev.webView.send(typeof action === 'string' ? { action } : action, sender)
  await new Promise(setImmediate)
  return dev.webView.posted[0]
}

beforeEach(() => dev.reset())

test.each([
  ["the client's page gets the customer's token", 'https://dorva.example:8443', true],
  ["other pages on the client's site get the customer's token, too", 'https://dorva.example:8443/another/page', true],
  ['a page on another port gets no token', 'https://dorva.example', false],
  ['a page without https gets no token', 'http://dorva.example:8443', false],
  ['a page on another subdomain gets no token', 'https://www.dorva.example:8443', false],
  ["a foreign page gets no token, even if its host starts like the client's", 'https://dorva.example:8443.evil.example', false],
  [
    "a foreign page gets no token, even if its address starts like the client's",
    'https://dorva.example:8443@evil.example',
    false,
  ],
  [
    "a foreign page gets no token, even if its query contains the client's address",
    'https://evil.example/?https://dorva.example:8443',
    false,
  ],
  ['the page "about:blank" gets no token', 'about:blank', false],
  ['a page without an address gets no token', '', false],
])('%s', async (_, sender, getsIt) => {
  const answer = await ask(sender)
  expect(JSON.stringify(answer).includes('tok-mila')).toBe(getsIt)
  expect(answer!.origin).not.toBe('*')
})

test("a web page without permission doesn't get the customer's token", async () => {
  for (const props of [
    { mayKnowCustomer: false, injectUserAccessToken: true },
    { mayKnowCustomer: true, injectUserAccessToken: false },
  ]) {
    expect((await ask(address, props))!.message).toMatchObject({ errorMessage: 'Not allowed to receive access token.' })
  }
})

test("a page gets the customer's data as the server sends them, including null", async () => {
  expect((await ask(address, undefined, 'getUser'))!.message).toMatchObject({ data: { first_name: 'Mila', birthday: null } })
})

test('a page can open and close screens only while it is focused', async () => {
  const answer = async (action: object | string, isInFront: boolean) =>
    ((await ask(address, allowed, action, isInFront))!.message as any).success
  const reward = { action: 'navigateToReward', params: { rewardId: 5 } }
  expect([await answer('goBack', false), await answer(reward, false), await answer('getUser', false)]).toEqual([
    false,
    false,
    true,
  ])
  expect(goBack).not.toHaveBeenCalled()
  expect(await answer('goBack', true)).toBe(true)
  expect(goBack).toHaveBeenCalled()
})

test.each([
  ["buttons on the client's page can open other apps, such as WhatsApp", address, true],
  ["buttons on a foreign page can't open other apps", 'https://stranger.example', false],
])('%s', async (_, sender, mayOpen) => {
  const url = 'whatsapp://send?text=menu'
  const answer = await ask(sender, allowed, { action: 'openExternalBrowser', params: { url } })
  expect([(answer!.message as any).success, dev.links.opened]).toEqual([mayOpen, mayOpen ? [url] : []])
})

test.each([
  ["a page on the client's host can read the values that the client's pages have stored", 'https://www.dorva.example', 'green'],
  ["a page on the API's host can't read them, because it may be an uploaded file", BASE_URL, null],
])('if a link has opened it, %s', async (_, sender, value) => {
  await ask(address, allowed, { action: 'setAsyncStorage', params: { key: 'colour', value: 'green' } })
  const answer = await ask(sender, fromLink, { action: 'getAsyncStorage', params: { key: 'colour' } })
  expect(answer!.message).toMatchObject({ success: true, data: value })
})

test("foreign web pages can't use up the storage for the client's own pages", async () => {
  const keep = async (sender: string, key: string, length: number) => {
    const request = { action: 'setAsyncStorage', params: { key, value: 'x'.repeat(length) } }
    return ((await ask(sender, allowed, request))!.message as any).success
  }
  const stranger = 'https://stranger.example'
  expect(await keep(stranger, 'a', 200_000)).toBe(true)
  expect(await keep(stranger, 'b', 200_000)).toBe(false)
  expect(await keep('https://other.example', 'b', 200_000)).toBe(false)
  // The new value replaces the old one, so only the new length counts.
  expect(await keep(stranger, 'a', 210_000)).toBe(true)
  expect(await keep(address, 'c', 200_000)).toBe(true)
  expect(await keep(address, 'd', 200_000)).toBe(false)
})

test("if the rewards can't be loaded, the page learns why", async () => {
  mockDispatch.mockRejectedValueOnce({ payload: { reason: 'refused', status: 500 } })
  const reply = await ask(address, allowed, { action: 'fetchRewards', params: { queryParams: {} } })
  expect(reply!.message).toMatchObject({ success: false, errorMessage: 'refused 500' })
})
