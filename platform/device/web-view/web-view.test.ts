import { withBothParsers } from '../../../test/parsers'
import { frameRights, readReport } from './frame'
import { mayLoad, postScript } from './pages'

describe('frameRights', () => {
  const page = (host: string) => ({ uri: `https://${host}/` })
  beforeEach(() => void Object.assign(globalThis, { location: new URL('https://club.dorva.example/app') }))
  afterEach(() => void Reflect.deleteProperty(globalThis, 'location'))

  test.each([
    ["a page on the app's own host loses its origin", page('club.dorva.example'), {}, false],
    ["a page on the app's own host loses its origin, even with http", { uri: 'http://club.dorva.example/' }, {}, false],
    ["a page on the app's own host loses its origin, even with a port", page('club.dorva.example:443'), {}, false],
    ["a page on the app's own host keeps its origin if it may use storage", page('club.dorva.example'), { storage: true }, true],
    ['a page on another host keeps its origin', page('dorva.example'), {}, true],
    ['a page created from HTML text has no origin', { html: '<p>Hi</p>' }, { storage: true }, false],
    ['a page without an address has no origin', { uri: '' }, {}, false],
  ])('%s', (_, source, rights, hasOrigin) => {
    expect(frameRights(source, rights).sandbox.includes('allow-same-origin')).toBe(hasOrigin)
  })

  test('a frame may only use camera and position if the page has the rights for them', () => {
    expect(frameRights(page('dorva.example')).allow).toBe('fullscreen')
    expect(frameRights(page('dorva.example'), { camera: true, place: true }).allow).toBe('fullscreen; camera; geolocation')
  })
})

withBothParsers(() => {
  const stranger = 'https://stranger.example'
  test.each([
    ['https://stranger.example/a', stranger, 'https://stranger.example/a'],
    ['https://stranger.example\\@dorva.example/', stranger, 'https://stranger.example/@dorva.example/'],
    ['https://dorva.example/', stranger, undefined],
    ['javascript:alert(1)', 'null', undefined],
    ['data:text/html,Hi', 'null', undefined],
    ['about:blank', 'null', undefined],
    [{ href: stranger }, stranger, undefined],
  ])('if a page reports the address %j from the origin %s, the app stores %s', (url, origin, address) => {
    expect(readReport({ data: { page: { url } }, origin } as MessageEvent)).toEqual(
      address ? { page: { url: address, title: '' } } : null,
    )
  })
})

test.each([
  ['https://dorva.example', true, true],
  ['http://dorva.example', true, false],
  ['http://dorva.example', undefined, false],
  ['http://dorva.example', false, true],
  ['http://192.168.0.7:8080/pages/site.html', true, true],
  ['about:blank', true, true],
  ['data:text/html,hi', true, false],
  ['data:text/html,hi', false, true],
  ['blob:https://dorva.example/1', false, true],
  ['blob:https://dorva.example/1', undefined, true],
  ['javascript:alert(1)', false, false],
  ['intent://scan/#Intent;end', true, false],
  ['tel:+43660', true, false],
])('mayLoad(%s, %s) returns %s', (url, isTopFrame, loads) => expect(mayLoad(url, isTopFrame)).toBe(loads))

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
