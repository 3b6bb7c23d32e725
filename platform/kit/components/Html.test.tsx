import { dev } from '@app/device/dev'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { setVariables } from '../style/variables'
import { BvAttachment } from './attachments'
import { fitHtml, limitHtml } from './fittingHtml'
import { registerHtmlElement } from './Html'
import { HtmlView as Html } from './HtmlView'

const drawn = () => JSON.stringify(screen.toJSON() ?? '')

describe('HTML from a server', () => {
  test.each([
    ['a script', '<script>evil()</script>'],
    ['a script in an SVG', '<svg><script>evil()</script></svg>'],
    ['a style sheet', '<style>p { color: evil }</style>'],
    ['a frame', '<iframe src="https://evil.example"></iframe>'],
    ['a plug-in', '<object data="https://evil.example"><embed src="https://evil.example"></object>'],
    ['an event attribute', '<b onclick="evil()" ONMOUSEOVER="evil()">bold</b>'],
    ['an image with an unsafe address', '<img src="javascript:evil()"><img src="file:///evil.png">'],
    ['an image with an error handler', '<img src=x onerror="evil()">'],
    ['an element named like an inherited member', '<constructor title="evil"></constructor><valueOf>a</valueOf>'],
    ['another base address for links', '<base href="https://evil.example"><a href="page">link</a>'],
  ])('removes %s from a text, and keeps the words around it', (_, hostile) => {
    const seen: unknown[] = []
    render(<Html body={`<p>before</p>${hostile}<p>after</p>`} renderElement={element => void seen.push(element)} />)
    expect(screen.getByText('before')).toBeTruthy()
    expect(screen.getByText('after')).toBeTruthy()
    expect(drawn() + JSON.stringify(seen)).not.toMatch(/evil/)
  })

  test("a text can't use its style to cover the app's own buttons", () => {
    render(<Html body={'<p style="transform: translateY(-300px); color: red">Log in again</p>'} />)
    expect(drawn()).toMatch(/red/)
    expect(drawn()).not.toMatch(/translateY/)
  })

  test('a text that the server has cut off is shown up to that point', () => {
    render(<Html body={'<p>before</p><p>after <a href="https://evil.exa'} />)
    expect(screen.getByText('before')).toBeTruthy()
  })

  test.each([
    ['javascript:evil()', undefined],
    ['java\nscript:evil()', undefined],
    [' JavaScript:evil()', undefined],
    ['data:text/html,evil', undefined],
    ['intent://evil#Intent;end', undefined],
    ['https://shop.example/a?b=c', 'https://shop.example/a?b=c'],
    ['mailto:help@shop.example', 'mailto:help@shop.example'],
  ])('a link to %j opens %s', (href, opened) => {
    dev.reset()
    render(<Html body={`<p>See <a href="${href}">this page</a> here</p>`} />)
    fireEvent.press(screen.getByText('this page'))
    expect(dev.links.opened).toEqual(opened ? [opened] : [])
  })
})

test.each([
  ['//shop.example/a.jpg', 'without a scheme'],
  ['\n https://shop.example/a.jpg ', 'with blanks around it'],
])('shows a picture whose address is %j (%s)', src => {
  render(
    <Html
      body={`<p>before</p><img src="${src}">`}
      renderElement={({ attributes }) => attributes.src && <Text>{attributes.src}</Text>}
    />,
  )
  expect(screen.getByText('https://shop.example/a.jpg')).toBeTruthy()
})

test('an emoji that the server sends as a picture is shown as a character within its line', () => {
  render(<Html body={'<p>Hello <img class="wp-smiley" alt="🙂" src="https://emoji.example/1f642.png"> there</p>'} />)
  expect(screen.getByText('🙂')).toBeTruthy()
  expect(drawn()).not.toContain('1f642.png')
})

test.each([
  ['<iframe src="https://www.youtube.com/embed/a1?rel=0"></iframe>', 'youtube.com', 'https://www.youtube.com/watch?v=a1'],
  ['<iframe src="//films.example/player/7" allowfullscreen></iframe>', 'films.example', 'https://films.example/player/7'],
  ['<figure><oembed url="https://vimeo.com/76979871"></oembed></figure>', 'vimeo.com', 'https://vimeo.com/76979871'],
  ['<video><source src="https://shop.example/a.mp4">Too old</video>', 'shop.example', 'https://shop.example/a.mp4'],
])('%s becomes the link "View on %s"', (html, host, address) => {
  dev.reset()
  render(<Html body={`<p>before</p>${html}<p>after</p>`} />)
  fireEvent.press(screen.getByText(`View on ${host}`))
  expect(dev.links.opened).toEqual([address])
})

test.each([
  '<font color="#c00">now</font>',
  '<center>now</center>',
  '<nobr>now</nobr>',
  '<label>now</label>',
  '<details><summary>now</summary></details>',
  '<fieldset><legend>now</legend></fieldset>',
  '<table><caption>now</caption></table>',
  '<o:p>now</o:p>',
])('shows the word inside %s', html => {
  render(<Html body={`<p>before</p>${html}`} />)
  expect(screen.getByText('now')).toBeTruthy()
})

/** Adapts nested elements to the width and colours of a page, and returns the attributes of the innermost element. */
function fit(isDark: boolean, ...elements: Record<string, string>[]) {
  const nested = elements.reduceRight<object[]>((children, attribs) => [{ type: 'tag', name: 'td', attribs, children }], [])
  const [background, text] = isDark ? ['#211914', '#f0e0d0'] : ['#ffffff', '#302010']
  setVariables({ backgroundColor: background })
  fitHtml({ children: nested } as any, { width: 335, baseStyle: { color: text }, tagsStyles: { td: { color: text } } })
  return elements.at(-1)
}

test.each([
  [
    { width: '1000', height: '500' },
    { width: '335', height: '168' },
  ],
  [
    { width: '300', height: '150' },
    { width: '300', height: '150' },
  ],
  [
    { width: '100%', height: '50' },
    { width: '100%', height: '50' },
  ],
  [
    { width: '0', height: '50' },
    { width: '0', height: '50' },
  ],
  [{ style: 'WIDTH: 600px; height:20px;min-width:600px' }, { style: 'width:600px;max-width:100%;min-height:20px;' }],
  [{ style: 'height:15.0pt;max-height:20pt;flex:1;flex-basis:0;aspect-ratio:2' }, { style: 'min-height:15.0pt;' }],
  [{ align: 'RIGHT' }, { align: 'RIGHT', style: 'text-align:right;' }],
  [{ style: 'padding:2cm 5mm' }, { style: 'padding:76px 19px;' }],
  [{ style: 'color:;font-weight: bold' }, { style: 'font-weight:bold;' }],
])('on a page that is 335 wide, the attributes %j become %j', (attributes, fitted) =>
  expect(fit(false, { ...attributes } as any)).toEqual(fitted),
)

test.each<[string, boolean, string[], string]>([
  ['a red word on a light page', false, ['color:red'], 'color:red;'],
  ['a white word on a light page', false, ['color:white'], 'color:#302010;'],
  ['a black word on a dark page', true, ['color: rgb(26, 26, 26)'], 'color:#f0e0d0;'],
  ['a dark red word on a dark page', true, ['color:#cc0000'], 'color:rgb(226, 134, 125);'],
  ['a highlighted word on a dark page', true, ['background-color:#ffff00'], 'background-color:#ffff00;color:#000000;'],
  ['text in a white box on a dark page', true, ['background:#fff', ''], 'color:#000000;'],
  ['black text in a white box on a dark page', true, ['background:#fff', 'color:#000'], 'color:#000;'],
  ['a column in a row', false, ['flex-direction:row', 'flex:1'], 'flex:1;'],
])('%s stays readable', (_, isDark, styles, expected) => {
  expect(fit(isDark, ...styles.map(style => ({ style })))).toEqual({ style: expected })
})

test('cuts off very long texts, but shows all words of very deeply nested ones', () => {
  const text = () => ({ type: 'text', data: 'word' })
  const paragraph = () => ({ type: 'tag', name: 'p', attribs: {}, children: [text()] })
  const endless = { children: [{ ...paragraph(), children: Array.from({ length: 20_000 }, paragraph) }, paragraph()] }
  limitHtml(endless as any)
  const words = endless.children.flatMap(({ children }: any) =>
    children.flatMap((one: any) => one.children.map(({ data }: any) => data)),
  )
  expect([words.length, words[0], words.at(-1)]).toEqual([2999, 'word', 'word …'])

  render(<Html body={`<p>before</p>${'<div>'.repeat(1500)}<p>deep</p>${'</div>'.repeat(1500)}<p>after</p>`} />)
  for (const word of ['before', /deep/, 'after']) expect(screen.getByText(word)).toBeTruthy()
})

it('lets the screen replace an element, leave it out, or keep its default look', () => {
  const body = '<h1>Title</h1><p>Text</p><blockquote>Quote</blockquote>'
  const renderElement = ({ tag }: { tag: string }) => ({ h1: <Text>own title</Text>, p: null })[tag]
  render(<Html body={body} renderElement={renderElement} />)
  expect(screen.queryByText('Title')).toBeNull()
  expect(screen.getByText('own title')).toBeTruthy()
  expect(screen.queryByText('Text')).toBeNull()
  expect(screen.getByText('Quote')).toBeTruthy()
})

it("draws registered elements such as attachments, but leaves out attachments that the record doesn't contain", () => {
  const resource = { imageAttachments: [{ id: 7, src: 'https://shop.example/7.png' }] }
  registerHtmlElement('attachment', props => <BvAttachment {...props} resource={resource} />)
  render(<Html body={'<p>a</p><attachment id="7" type="image"></attachment><attachment id="8"></attachment>'} />)
  expect(drawn().match(/shop\.example\/\d\.png/g)).toEqual(['shop.example/7.png'])
})
