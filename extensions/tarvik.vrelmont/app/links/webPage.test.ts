import { dev } from '@app/device/dev'
import { loaded } from '@app/resources'
import { DASHBOARD_BASE_URL } from '@app/settings'
import { SHORTCUTS_SCHEMA } from 'brivola.application/app/names'
import { startStore } from 'tarvik.auth/test/startStore'
import { markAs, type NamedBy } from './fromOutside'
import { webPage } from './webPage'

// The client admits his club to the customer's token. A tab of his opens his shop.
const shop = 'https://www.shop.example/start'
const shortcut = { type: SHORTCUTS_SCHEMA, id: '7', attributes: { screen: 'a.b.C', settings: { url: shop } } }

const store = startStore({})
store.dispatch(loaded(SHORTCUTS_SCHEMA, { data: [shortcut] }))
store.setSettings({ loyalty: { link_token_whitelist: 'https://club\\.example/' } })

const { settings, texts, anybody } = { settings: 'settings', texts: 'texts', anybody: 'anybody' } as const
const wishes = { title: 'Anmelden', requireCameraPermission: true, requireGeolocationPermission: true }

/** What a page has that asks for everything. */
function given(source: NamedBy, url: string, params: object = {}) {
  const { opens, address, mayKnowCustomer, rights, bar } = webPage(markAs(source, { ...wishes, url, ...params }))
  const has = { customer: mayKnowCustomer, ...rights }
  const names = Object.entries(has).flatMap(([name, isGiven]) => (isGiven ? [name] : []))
  return [opens, address, names.join(' '), bar.title]
}

beforeEach(() => dev.reset())

const all = 'customer camera place storage'

test.each<[NamedBy, string, string, string, string, string]>([
  // Who has named it  Address                          Opens      As                             May have   The bar says
  [settings, 'https://bakery.example/a', 'inside', 'https://bakery.example/a', all, 'Anmelden'],
  [settings, 'www.bakery.example', 'inside', 'https://www.bakery.example', all, 'Anmelden'],
  [settings, 'http://bakery.example/', 'inside', 'http://bakery.example/', all, 'Anmelden'],
  [settings, '{{customUserField.shop}}/a', 'inside', '{{customUserField.shop}}/a', all, 'Anmelden'],
  [settings, 'https://a.example/?t={{externalToken}}', 'inside', 'https://a.example/?t={{externalToken}}', all, 'Anmelden'],
  [settings, 'whatsapp://send?text=Hi', 'outside', 'whatsapp://send?text=Hi', all, 'Anmelden'],

  [texts, 'https://club.example/a', 'inside', 'https://club.example/a', all, 'Anmelden'],
  [texts, 'https://shop.example/a', 'inside', 'https://shop.example/a', 'storage', 'Anmelden'],
  [texts, 'http://menu.shop.example/', 'inside', 'http://menu.shop.example/', 'storage', 'Anmelden'],
  [texts, 'www.bakery.example/a', 'inside', 'https://www.bakery.example/a', '', 'bakery.example'],
  [texts, 'https://a.example/?t={{externalToken}}&b=1', 'inside', 'https://a.example/?b=1', '', 'a.example'],
  [texts, 'hallo@bakery.example', 'outside', 'mailto:hallo@bakery.example', '', ''],
  [texts, 'whatsapp://send?text=Hi', 'outside', 'whatsapp://send?text=Hi', '', ''],
  [texts, '#unten', 'nowhere', '', '', ''],
  [texts, '-', 'nowhere', '', '', ''],

  [anybody, 'https://club.example/a', 'inside', 'https://club.example/a', 'customer camera place', 'club.example'],
  [anybody, 'https://shop.example/a', 'inside', 'https://shop.example/a', '', 'shop.example'],
  [anybody, shop, 'inside', shop, '', 'shop.example'],
  [anybody, 'https://stranger.example/', 'inside', 'https://stranger.example/', '', 'stranger.example'],
  [anybody, 'https://club.example@stranger.example/', 'inside', 'https://club.example@stranger.example/', '', 'stranger.example'],
  [anybody, '{{customUserField.shop}}/a', 'nowhere', '', '', ''],
  [anybody, 'tel:+436601', 'outside', 'tel:+436601', '', ''],
  [anybody, 'whatsapp://send?text=Hi', 'nowhere', '', '', ''],
  [anybody, 'javascript:alert(1)', 'nowhere', '', '', ''],
])('%s: %s opens %s', (source, url, ...expected) => expect(given(source, url)).toEqual(expected))

test("a shortcut's own page is named by the settings, another one in its place is not", () => {
  const [own, other] = [shop, 'https://stranger.example/'].map(url =>
    given(anybody, url, { shortcut: { settings: { url: shop } } }),
  )
  expect([own, other]).toEqual([
    ['inside', shop, all, 'Anmelden'],
    ['inside', 'https://stranger.example/', '', 'stranger.example'],
  ])
})

test('a page that asks for nothing has neither camera nor place; the dashboard of the staff always has the camera', () => {
  const rightsOf = (url: string) => webPage(markAs(settings, { url })).rights
  expect(rightsOf(shop)).toEqual({ camera: false, place: false, storage: true })
  expect(rightsOf(`${DASHBOARD_BASE_URL}/#/a`)).toEqual({ camera: true, place: false, storage: true })
})

test('Android gives every page the camera: there a page that anybody has named leaves the app, unless it may know the customer', () => {
  globalThis.devDevice = { platform: { os: 'android', browser: false } }
  const urls = ['https://stranger.example/', 'https://shop.example/', 'https://club.example/']
  expect(urls.map(url => given(anybody, url)[0])).toEqual(['outside', 'outside', 'inside'])
  expect(urls.map(url => given(texts, url)[0])).toEqual(['inside', 'inside', 'inside'])
})
