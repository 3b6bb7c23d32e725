import { dev } from '@app/device/dev'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { startStore } from 'tarvik.auth/test/startStore'
import { markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { middleware, openURL, openUrlInExternalBrowser } from './openURL'

const store = startStore()
const open = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()
beforeEach(() => {
  dev.reset()
  open.mockClear()
})

const bakery = 'https://bakery.example/'

test.each([
  ['a page shows its host as the title if its address comes from a text', () => openURL(bakery, 'Anmelden'), 'bakery.example'],
  [
    'a web page from the settings has the title from the settings',
    () => openURL(bakery, 'AGB', true, false, {}, markAsFromSettings({})),
    'AGB',
  ],
  [
    "a page that a shortcut opens shows the shortcut's title",
    () => openURL({ id: '1', canonicalName: 'a.b', title: 'Brot', settings: { url: bakery } }),
    'Brot',
  ],
])('%s', (_, press, title) => {
  press()
  const params = expect.objectContaining({ url: bakery, title })
  expect(open).toHaveBeenCalledWith(NAV_APP_SCREENS_STACK, params, 'brivola.web-view.WebViewWithShareScreen')
})

test('openURL opens the mail app for a mail address, and a page with a message for an invalid address', () => {
  openURL('hallo@bakery.example')
  expect([dev.links.opened, open.mock.calls.length]).toEqual([['mailto:hallo@bakery.example'], 0])
  openURL('-')
  expect(open.mock.calls[0]![1]).toMatchObject({ url: '' })
})

test("an address for the phone's browser contains the app's language and the customer's data", () => {
  store.signIn({ email: 'mila@dorva.example' })
  const url = `${bakery}?lang={{languageCode}}&email={{email}}`
  const getState = () => ({ ...store.getState(), 'brivola.i18n': { selectedLocale: 'en' } })
  middleware[0]!({ getState, dispatch: jest.fn() })(jest.fn())(openUrlInExternalBrowser({ settings: { url } }))
  expect(dev.links.opened).toEqual([`${bakery}?lang=en&email=mila%40dorva.example`])
})
