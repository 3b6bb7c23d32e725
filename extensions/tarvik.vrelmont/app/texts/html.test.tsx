import { dev } from '@app/device/dev'
import { getImageSize, registerHtmlElement } from '@app/kit'
import * as library from '@app/kit/htmlLibrary'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { setLocale } from 'brivola.i18n/app/state'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { startStore } from 'tarvik.auth/test/startStore'
import { createHtmlDrawing } from './htmlDrawing'
import type { HtmlDrawingProps } from './htmlRenderers'
import { cutHtml } from './ToggleHtml'
import { openHtmlLink } from './VrelHtml'

jest.mock('@app/kit', () => ({ ...jest.requireActual('@app/kit'), getImageSize: jest.fn(() => new Promise(() => {})) }))

startStore()
const openStack = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()

const HtmlDrawing = createHtmlDrawing(library)
registerHtmlElement('attachment', () => null)
const entry = {
  baseFontStyle: { fontSize: 16, color: '#343434' },
  tags: { p: { color: '#343434' }, a: { textDecorationLine: 'none' } },
  lightboxImage: { flex: 1, resizeMode: 'contain' },
}
const openLink = jest.fn()

const draw = (html: string, props: Partial<HtmlDrawingProps> = {}) =>
  render(
    <HtmlDrawing
      {...{ html, entry, openLink, contentWidth: 335, baseStyle: entry.baseFontStyle, customTagStyles: {} }}
      allowUnderlinedLinks={false}
      {...props}
    />,
  )
const drawn = () => JSON.stringify(screen.toJSON() ?? '')

beforeEach(() => {
  dev.reset()
  jest.clearAllMocks()
})

test.each([
  ['a script', '<script>evil()</script>'],
  ['an attribute that runs a script', '<b onclick="evil()">bold</b>'],
  ['a frame', '<iframe src="https://evil.example"></iframe>'],
  ['a link that runs a script', '<a href="javascript:evil()">link</a>'],
  ['a picture that runs a script', '<img src="file:///evil.png"><img src=x onerror="evil()">'],
  ['tags that never close', '<table><tr><td><a href="'],
  ['a broken style', '<b style="color:;;:;width:evil;font-size:-1e999px">bold</b>'],
  ['a picture with an invalid size', '<img width="NaN" height="-5"><b width="100%">bold</b>'],
  ['a tag called "constructor"', '<constructor>a</constructor><__proto__>b</__proto__>'],
])('a text can safely contain %s', (_, hostile) => {
  draw(`<p>before</p>${hostile}`)
  expect(screen.getByText('before')).toBeTruthy()
  expect(drawn()).not.toMatch(/evil/)
})

test("a text that is nested too deeply doesn't break the screen", () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  expect(() => draw('<div>'.repeat(20000))).not.toThrow()
})

test('a text leaves out the first copy of a picture that is shown above the text', () => {
  const attachments = [1, 2].map(id => ({ id, src: `https://shop.example/${id}.png` }))
  const html = [1, 1, 2, 3].map(id => `<p>a</p><attachment id="${id}" type="image" width="9" height="9"></attachment>`).join('')
  const pictures = () => drawn().match(/"uri":"[^"]*/g)
  draw(html, { attachments, leadId: 1 })
  const first = pictures()
  expect(first).toEqual(['"uri":"https://shop.example/1.png', '"uri":"https://shop.example/2.png'])
  screen.rerender(
    <HtmlDrawing
      {...{ html, entry, openLink, attachments, contentWidth: 335, baseStyle: {}, customTagStyles: { p: { color: 'red' } } }}
      leadId={1}
      allowUnderlinedLinks
    />,
  )
  expect(pictures()).toEqual(first)
})

test.each([
  ['a picture in a text has the width from its attributes', 'width="200" height="100"', 200],
  ['a picture in a text can be half as wide as the text', 'width="200" height="100" style="width:50%;height:2.5cm"', 167.5],
  ['a picture in a text is never wider than its maximum width', 'width="200" height="100" style="max-width:80px"', 80],
  ['a picture in a text gets narrower if it is too high', 'width="200" height="100" style="max-width:80px;max-height:30px"', 60],
  [
    "a small picture in a text isn't enlarged to the full width",
    'width="200" height="100" style="max-width:100%;height:auto"',
    200,
  ],
])('%s', (_, attributes, width) => {
  draw(`<p>a</p><img src="https://shop.example/1.png" ${attributes}>`)
  expect(drawn()).toContain(`"width":${width},"height":"auto"`)
})

test("a picture that couldn't be loaded has its full size once the connection is back", async () => {
  jest.mocked(getImageSize).mockRejectedValueOnce(new Error()).mockResolvedValueOnce({ width: 300, height: 150 })
  draw('<img src="https://shop.example/1.png" alt="Cake">')
  await act(async () => dev.network.set({ isConnected: false, isInternetReachable: false }))
  await act(async () => dev.network.set({ isConnected: true, isInternetReachable: true }))
  expect(drawn()).toContain('"width":300')
})

test.each(['figure', 'strong'])('pressing a picture in a link opens the link, even if it is inside <%s>', tag => {
  draw(
    `<a href="https://shop.example/a"><${tag}><img src="https://shop.example/1.png" alt="Cake" width="9" height="9"></${tag}></a>`,
  )
  fireEvent.press(screen.getByLabelText('Cake'))
  expect(openLink).toHaveBeenCalledWith('https://shop.example/a')
})

test('a line after a line break begins without a space', () => {
  draw('<p>Café Dorva<br />\nRing 1</p>')
  expect(screen.getByText('Ring 1', { normalizer: text => text })).toBeTruthy()
})

test('an empty line between two line breaks keeps its height', () => {
  draw('<p>Café Dorva<br />\n<br />\nRing 1</p>')
  expect(screen.getByText(' ', { normalizer: text => text })).toBeTruthy()
})

test("the line under a link has the link's colour", () => {
  const tags = { ...entry.tags, a: { color: '#f0f0ea', textDecorationLine: 'none' } }
  draw('<p><a href="https://shop.example">Regeln</a></p>', { entry: { ...entry, tags }, allowUnderlinedLinks: true })
  expect(screen.getByText('Regeln')).toHaveStyle({ textDecorationLine: 'underline', textDecorationColor: '#f0f0ea' })
})

test('pressing a link opens the address exactly as written in the text', () => {
  draw('<p>See <a href="shop.example/a?b=c">this page</a></p>')
  fireEvent.press(screen.getByText('this page'))
  expect(openLink).toHaveBeenCalledWith('shop.example/a?b=c')
})

test.each([
  ['an address without "https://" opens the page inside the app', 'telekom.example', ['app https://telekom.example']],
  ['a link to a web page opens the page inside the app', 'https://shop.example/a', ['app https://shop.example/a']],
  ["an email address opens the phone's mail app", 'MAILTO:help@shop.example', ['phone MAILTO:help@shop.example']],
  ['a phone number starts a call', 'tel:+43 (0) 660 1', ['phone tel:+436601']],
  [
    "a link to a foreign page doesn't pass on the customer's token",
    'https://evil.example/?token={{externalToken}}&a=1',
    ['app https://evil.example/?a=1'],
  ],
  ['a link to another part of the same text opens nothing', '#contents', []],
])('pressing %s', (_, href, where) => {
  openHtmlLink(href, { disableInternalLinking: false })
  const inApp = openStack.mock.calls.map(([, params]) => `app ${(params as any).url}`)
  expect([...inApp, ...dev.links.opened.map(url => `phone ${url}`)]).toEqual(where)
})

test('links that open outside the app contain no customer data', () => {
  openHtmlLink('https://shop.example/{{languageCode}}/{{customUserField.size}}?a=1', { disableInternalLinking: true })
  expect(dev.links.opened).toEqual([expect.stringMatching(/^https:\/\/shop.example\/(de)?\/\?a=1$/)])
})

test("links that a screen opens itself, such as those in the terms' check boxes, contain the app's language", () => {
  startStore().dispatch(setLocale('hu'))
  const customHandleLinkPress = jest.fn()
  openHtmlLink('https://shop.example/terms-{{languageCode}}.pdf', { customHandleLinkPress, disableInternalLinking: false })
  expect(customHandleLinkPress).toHaveBeenCalledWith('https://shop.example/terms-hu.pdf')
})

test.each([
  ['a long text is cut to the given number of characters', 'abcdef', 4, 'abcd'],
  ['a long text can be cut after a "<" that starts no tag', '5 < 6 & 7', 6, '5 < 6 '],
  ['a long text is never cut inside a tag', 'ab<b title="x>y">cd</b>', 14, 'ab'],
  ['a long text is never cut inside "&amp;"', 'ab&amp;cd', 4, 'ab'],
  ['a long text is never cut inside an emoji', 'ab😀cd', 3, 'ab'],
])('%s', (_, html, limit, cut) => expect(cutHtml(html, limit)).toBe(cut))
