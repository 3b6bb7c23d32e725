import { safeUrl } from '@app/device/links'
import { withBothParsers } from '../../../test/parsers'
import { frameRights, readReport } from './frame'
import { fallbackPage, isSameSite, mayLoad, postScript, withoutIntent } from './pages'

describe('frameRights', () => {
  const page = (host: string) => ({ uri: `https://${host}/` })
  beforeEach(() => void Object.assign(globalThis, { location: new URL('https://club.dorva.example/app') }))
  afterEach(() => void Reflect.deleteProperty(globalThis, 'location'))

  test.each([
    ["a page on the app's own host can't read the app's data", page('club.dorva.example'), {}, false],
    [
      "a page on the app's own host can't read the app's data, even if its address has no https",
      { uri: 'http://club.dorva.example/' },
      {},
      false,
    ],
    [`a page with ":443" in its URL can't read the app's data`, page('club.dorva.example:443'), {}, false],
    ["a page on the app's own host can be allowed to use storage", page('club.dorva.example'), { storage: true }, true],
    ['a page on another host can use its own storage', page('dorva.example'), {}, true],
    ["a page that was created from HTML can't use storage", { html: '<p>Hi</p>' }, { storage: true }, false],
    ["a page without an address can't use storage", { uri: '' }, {}, false],
  ])('%s', (_, source, rights, hasOrigin) => {
    expect(frameRights(source, rights).sandbox.includes('allow-same-origin')).toBe(hasOrigin)
  })

  test.each([
    ["a new tab opened by the client's page isn't sandboxed", { pdf: true }, true],
    ["a new tab opened by a video player isn't sandboxed", undefined, true],
    ['a new tab opened by a page from a link is sandboxed', { pdf: false }, false],
  ])('%s', (_, rights, isFree) => {
    expect(frameRights(page('dorva.example'), rights).sandbox.includes('allow-popups-to-escape-sandbox')).toBe(isFree)
  })

  test('a frame may only use camera and position if the page has the rights for them', () => {
    expect(frameRights(page('dorva.example')).allow).toBe('fullscreen')
    expect(frameRights(page('dorva.example'), { camera: true, place: true }).allow).toBe('fullscreen; camera; geolocation')
  })
})

withBothParsers(() => {
  const stranger = 'https://stranger.example'
  test.each([
    ['a page in a frame can report its address to the app', 'https://stranger.example/a', stranger, 'https://stranger.example/a'],
    [
      "a page in a frame can't disguise its URL with a backslash",
      'https://stranger.example\\@dorva.example/',
      stranger,
      'https://stranger.example/@dorva.example/',
    ],
    [
      'the app ignores the address that a page reports if it belongs to another website',
      'https://dorva.example/',
      stranger,
      undefined,
    ],
    ['the app ignores the address that a page reports if it is a script', 'javascript:alert(1)', 'null', undefined],
    ['the app ignores the address that a page reports if it is a "data:" address', 'data:text/html,Hi', 'null', undefined],
    ['the app ignores the address that a page reports if it is "about:blank"', 'about:blank', 'null', undefined],
    [
      'the app ignores the address that a page reports if it is an object instead of a string',
      { href: stranger },
      stranger,
      undefined,
    ],
  ])('%s', (_, url, origin, address) => {
    expect(readReport({ data: { page: { url } }, origin } as MessageEvent)).toEqual(
      address ? { page: { url: address, title: '' } } : null,
    )
  })
})

test.each([
  ['a web view loads pages with https', 'https://dorva.example', true, true],
  ["a web view doesn't load pages with http", 'http://dorva.example', true, false],
  ["a web view on Android doesn't load pages with http", 'http://dorva.example', undefined, false],
  ['a frame in a web page may load pages with http', 'http://dorva.example', false, true],
  ['a web view loads pages with http from the local network', 'http://192.168.0.7:8080/pages/site.html', true, true],
  ['a web view loads "about:blank"', 'about:blank', true, true],
  ["a web view doesn't load HTML in a data URL", 'data:text/html,hi', true, false],
  ['a frame in a web page may load HTML in a data URL', 'data:text/html,hi', false, true],
  ['a frame in a web page may load a file that the page has created', 'blob:https://dorva.example/1', false, true],
  ['a web page on Android may load a file that it has created', 'blob:https://dorva.example/1', undefined, true],
  ["a frame in a web page can't load a script as its address", 'javascript:alert(1)', false, false],
  ["a web view doesn't load links to other apps", 'intent://scan/#Intent;end', true, false],
  ["a web view doesn't load phone numbers", 'tel:+43660', true, false],
  ['on Android, a link to a WhatsApp chat opens WhatsApp', 'https://wa.me/43660', undefined, false],
])('%s', (_, url, isTopFrame, loads) => expect(mayLoad(url, isTopFrame)).toBe(loads))

test.each([
  [
    "Android's link to a map opens the map",
    'intent://maps.example/?q=Ring#Intent;scheme=https;package=example.maps;S.browser_fallback_url=https%3A%2F%2Fa.example;end',
    'https://maps.example/?q=Ring',
  ],
  [
    "Android's link to a chat opens the chat",
    'intent://send?text=Hi#Intent;package=a.b;scheme=whatsapp;end',
    'whatsapp://send?text=Hi',
  ],
  ["Android's link can't contain a script", 'intent:alert(1)#Intent;scheme=javascript;end', null],
  ["Android's link can't contain an encoded script", 'intent:alert(1)#Intent;scheme=java%73cript;end', null],
  ["Android's link can't contain another one", 'intent://a#Intent;scheme=intent;end', null],
  ["Android's link can't open a file of the app", 'intent:///data/data/app/a#Intent;scheme=file;end', null],
  ["Android's link can't name a part of another app", 'intent:#Intent;component=a.b/.C;end', null],
])('%s', (_, url, address) => expect(safeUrl(withoutIntent(url), true)).toBe(address))

test.each([
  ['a web page', 'https%3A%2F%2Fbank.example%2Fpay%3Fa%3D1%26b', 'https://bank.example/pay?a=1&b'],
  ['a script', 'javascript%3Aalert(1)%2F%2Fhttps%3A%2F%2Fbank.example', ''],
  ['a text with a wrong code', '100%', ''],
])("Android's link can name %s for phones without the app, but only web pages are used", (_, page, address) => {
  expect(fallbackPage(`intent://pay#Intent;scheme=bank;S.browser_fallback_url=${page};end`)).toBe(address)
})

test.each([
  ['a page is on its own website', 'https://dorva.example/b', true],
  ['a page on a subdomain is on the same website', 'https://shop.dorva.example/', true],
  ['a page on another host is on another website', 'https://stranger.example/?dorva.example', false],
  ['a page whose host only ends with the same letters is on another website', 'https://notdorva.example/', false],
  ['a page without a host is on another website', 'about:blank', false],
])('%s', (_, page, isSame) => expect(isSameSite(page, 'https://www.dorva.example/a')).toBe(isSame))

test("a message is only sent to pages with the given origin, and can't run code there", () => {
  const posted = jest.fn()
  const run = (origin: string) =>
    new Function('location', 'window', postScript({ text: `"); steal("` }, 'https://dorva.example'))(
      { origin },
      { postMessage: posted },
    )
  run('https://evil.example')
  expect(posted).not.toHaveBeenCalled()
  run('https://dorva.example')
  expect(posted).toHaveBeenCalledWith({ text: `"); steal("` }, 'https://dorva.example')
})
