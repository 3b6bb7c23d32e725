import { dev } from '@app/device/dev'
import { loaded } from '@app/resources'
import { BASE_URL, DASHBOARD_BASE_URL } from '@app/settings'
import { SHORTCUTS_SCHEMA } from 'brivola.application/app/names'
import { startStore } from 'tarvik.auth/test/startStore'
import { withBothParsers } from '../../../../test/parsers'
import { type AddressSource, markAsFrom } from './fromOutside'
import { hostAfter, webPage } from './webPage'

// The whitelist lets pages on club.example have the customer's token. One of the client's shortcuts opens a page on shop.example.
const shop = 'https://www.shop.example/start'
const shortcut = { type: SHORTCUTS_SCHEMA, id: '7', attributes: { screen: 'a.b.C', settings: { url: shop } } }

const store = startStore({})
store.dispatch(loaded(SHORTCUTS_SCHEMA, { data: [shortcut] }))
store.setSettings({ loyalty: { link_token_whitelist: 'https://club\\.example/' } })

// Where a page's address comes from: the client's settings, the client's texts, or an untrusted source such as a link.
const { settings, texts, anybody } = { settings: 'settings', texts: 'texts', anybody: 'anybody' } as const
const requested = { title: 'Anmelden', requireCameraPermission: true, requireGeolocationPermission: true }

/** Opens a page that requests all rights. Returns how it opens, its address, its rights, and the title in the header. */
function resultOf(source: AddressSource, url: string, params: object = {}) {
  const { opens, address, mayKnowCustomer, rights, bar } = webPage(markAsFrom(source, { ...requested, url, ...params }))
  const granted = { customer: mayKnowCustomer, ...rights }
  const names = Object.entries(granted).flatMap(([name, isGiven]) => (isGiven ? [name] : []))
  return [opens, address, names.join(' '), bar.title]
}

beforeEach(() => dev.reset())

const known = 'customer camera place storage pdf'
const all = `${known} apps`

withBothParsers(() => {
  test.each<[string, AddressSource, string, string, string, string, string]>([
    // Title, source, address, where it opens, opened address, rights of the page, title in the header
    [
      "a page from the settings may use the camera, the position and the customer's data",
      settings,
      'https://bakery.example/a',
      'inside',
      'https://bakery.example/a',
      all,
      'Anmelden',
    ],
    [
      'an address in the settings needs no "https://"',
      settings,
      'www.bakery.example',
      'inside',
      'https://www.bakery.example',
      all,
      'Anmelden',
    ],
    [
      'an address in the settings can begin with "http://"',
      settings,
      'http://bakery.example/',
      'inside',
      'http://bakery.example/',
      all,
      'Anmelden',
    ],
    [
      'an address in the settings can begin with a placeholder',
      settings,
      '{{customUserField.shop}}/a',
      'inside',
      '{{customUserField.shop}}/a',
      all,
      'Anmelden',
    ],
    [
      "a page from the settings can get the customer's token",
      settings,
      'https://a.example/?t={{externalToken}}',
      'inside',
      'https://a.example/?t={{externalToken}}',
      all,
      'Anmelden',
    ],
    [
      'a WhatsApp address in the settings opens outside the app',
      settings,
      'whatsapp://send?text=Hi',
      'outside',
      'whatsapp://send?text=Hi',
      all,
      'Anmelden',
    ],

    [
      "a whitelisted page, opened from a text, may use the camera, the position and the customer's data",
      texts,
      'https://club.example/a',
      'inside',
      'https://club.example/a',
      known,
      'Anmelden',
    ],
    [
      "a page on the API's host, opened from a text, may get the customer's token",
      texts,
      `${BASE_URL}/a?t={{externalToken}}`,
      'inside',
      `${BASE_URL}/a?t={{externalToken}}`,
      known,
      'Anmelden',
    ],
    [
      "a page on the client's host, opened from a text, can store data but doesn't know the customer",
      texts,
      'https://shop.example/a',
      'inside',
      'https://shop.example/a',
      'storage pdf',
      'Anmelden',
    ],
    [
      "a page on a subdomain of the client's host, opened from a text, can store data",
      texts,
      'http://menu.shop.example/',
      'inside',
      'http://menu.shop.example/',
      'storage pdf',
      'Anmelden',
    ],
    [
      'a foreign page in a text opens with its host in the header',
      texts,
      'www.bakery.example/a',
      'inside',
      'https://www.bakery.example/a',
      'pdf',
      'bakery.example',
    ],
    [
      "a foreign page in a text doesn't get the customer's token",
      texts,
      'https://a.example/?t={{externalToken}}&b=1',
      'inside',
      'https://a.example/?b=1',
      'pdf',
      'a.example',
    ],
    [
      'an email address in a text opens outside the app',
      texts,
      'hallo@bakery.example',
      'outside',
      'mailto:hallo@bakery.example',
      'pdf',
      '',
    ],
    [
      'a WhatsApp address in a text opens outside the app',
      texts,
      'whatsapp://send?text=Hi',
      'outside',
      'whatsapp://send?text=Hi',
      'pdf',
      '',
    ],
    ['a link in a text to another part of the same page opens nothing', texts, '#unten', 'nowhere', '', 'pdf', ''],
    ['an invalid address in a text opens nothing', texts, '-', 'nowhere', '', 'pdf', ''],

    [
      'a whitelisted page from a link may know the customer',
      anybody,
      'https://club.example/a',
      'inside',
      'https://club.example/a',
      'customer camera place pdf',
      'club.example',
    ],
    [
      "a page on the API's host gets neither the customer's token nor permissions if a link opens it",
      anybody,
      `${BASE_URL}/media/uploads/1?t={{externalToken}}`,
      'inside',
      `${BASE_URL}/media/uploads/1`,
      '',
      new URL(BASE_URL).host,
    ],
    [
      "a page on the client's host gets no permissions if a link opens it",
      anybody,
      'https://shop.example/a',
      'inside',
      'https://shop.example/a',
      '',
      'shop.example',
    ],
    ["a link to a menu entry's page gives that page no permissions", anybody, shop, 'inside', shop, '', 'shop.example'],
    [
      'a foreign page from a link gets no permissions',
      anybody,
      'https://stranger.example/',
      'inside',
      'https://stranger.example/',
      '',
      'stranger.example',
    ],
    [
      "a link can't hide its host behind a user name",
      anybody,
      'https://club.example@stranger.example/',
      'inside',
      'https://club.example@stranger.example/',
      '',
      'stranger.example',
    ],
    [
      "a link can't hide its host behind a backslash",
      anybody,
      'https://shop.example\\@stranger.example/',
      'inside',
      'https://shop.example\\@stranger.example/',
      '',
      'shop.example',
    ],
    [
      'a link whose port is a placeholder opens nothing',
      anybody,
      'https://stranger.example:{{customUserField.shop}}/',
      'nowhere',
      '',
      '',
      '',
    ],
    ['a link that begins with a placeholder opens nothing', anybody, '{{customUserField.shop}}/a', 'nowhere', '', '', ''],
    ['a phone number from a link opens outside the app', anybody, 'tel:+436601', 'outside', 'tel:+436601', '', ''],
    ['a WhatsApp address from a link opens nothing', anybody, 'whatsapp://send?text=Hi', 'nowhere', '', '', ''],
    ['a script address from a link opens nothing', anybody, 'javascript:alert(1)', 'nowhere', '', '', ''],
  ])('%s', (_, source, url, ...expected) => expect(resultOf(source, url)).toEqual(expected))
})

test("only a menu entry's own page gets the permissions of that entry", () => {
  const [shortcutPage, otherPage] = [shop, 'https://stranger.example/'].map(url =>
    resultOf(anybody, url, { shortcut: { settings: { url: shop } } }),
  )
  expect([shortcutPage, otherPage]).toEqual([
    ['inside', shop, all, 'Anmelden'],
    ['inside', 'https://stranger.example/', '', 'stranger.example'],
  ])
})

test(`a menu entry's page keeps its title and permissions even if its URL in the settings has no "https://"`, () => {
  const params = { shortcut: { settings: { url: 'www.bakery.example' } } }
  const address = 'https://www.bakery.example'
  expect(resultOf(anybody, address, params)).toEqual(['inside', address, all, 'Anmelden'])
})

test('the header shows the host of a page if the link in a text has no title', () => {
  expect(webPage(markAsFrom(texts, { url: 'https://www.shop.example/terms' })).bar).toEqual({ title: 'shop.example' })
})

test('the header shows "…" while a page on a new host is loading', () => {
  const [dorva, stranger] = ['https://www.dorva.example/?to=1', 'https://stranger.example/a']
  const steps: [url: string, loading: boolean, host: string][] = [
    [dorva, true, 'dorva.example'],
    [stranger, true, '…'],
    // The host isn't shown yet, because the previous page may still be visible.
    [dorva, true, '…'],
    [stranger, false, 'stranger.example'],
    [dorva, true, '…'],
    [dorva, false, 'dorva.example'],
    ['about:blank', false, '…'],
  ]
  let host = 'dorva.example'
  const shown = steps.map(([url, loading]) => {
    host = hostAfter(host, { url, loading })
    return host
  })
  expect(shown).toEqual(steps.map(([, , expected]) => expected))
})

test("a page from the settings can't use the camera by default", () => {
  const rightsOf = (url: string) => webPage(markAsFrom(settings, { url })).rights
  expect(rightsOf(shop)).toEqual({ camera: false, place: false, storage: true, pdf: true, apps: true })
  expect(rightsOf(`${DASHBOARD_BASE_URL}/#/a`)).toEqual({ camera: true, place: false, storage: true, pdf: true, apps: true })
})

test('on Android, only whitelisted pages from links open inside the app', () => {
  globalThis.devDevice = { platform: { os: 'android', browser: false } }
  const urls = ['https://stranger.example/', 'https://shop.example/', 'https://club.example/']
  expect(urls.map(url => resultOf(anybody, url)[0])).toEqual(['outside', 'outside', 'inside'])
  expect(urls.map(url => resultOf(texts, url)[0])).toEqual(['inside', 'inside', 'inside'])
})
