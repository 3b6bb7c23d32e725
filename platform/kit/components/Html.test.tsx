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
    ['an unknown element such as <constructor>', '<constructor title="evil"></constructor><valueOf>a</valueOf>'],
    ['an element that changes the address of all links', '<base href="https://evil.example"><a href="page">link</a>'],
  ])('%s is removed from a text, but the words around it stay', (_, hostile) => {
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

  test("a line height doesn't apply to the headings inside", () => {
    render(<Html body={'<div style="line-height: 20px"><h1>Title</h1></div>'} />)
    expect(drawn()).toMatch(/Title/)
    expect(drawn()).not.toMatch(/"lineHeight":20\b/)
  })

  test('a text that the server has cut off is shown up to that point', () => {
    render(<Html body={'<p>before</p><p>after <a href="https://evil.exa'} />)
    expect(screen.getByText('before')).toBeTruthy()
  })

  test.each([
    ['a link to a script opens nothing', 'javascript:evil()', undefined],
    ['a link to a script opens nothing, even if it contains a line break', 'java\nscript:evil()', undefined],
    ['a link to a script opens nothing, even if it begins with a space', ' JavaScript:evil()', undefined],
    ['a link that contains HTML opens nothing', 'data:text/html,evil', undefined],
    ['a link to another app opens nothing', 'intent://evil#Intent;end', undefined],
    ['a link to a web page opens that page', 'https://shop.example/a?b=c', 'https://shop.example/a?b=c'],
    ['a link to an email address opens the email app', 'mailto:help@shop.example', 'mailto:help@shop.example'],
  ])('%s', (_, href, opened) => {
    dev.reset()
    render(<Html body={`<p>See <a href="${href}">this page</a> here</p>`} />)
    fireEvent.press(screen.getByText('this page'))
    expect(dev.links.opened).toEqual(opened ? [opened] : [])
  })
})

test.each([
  ['lacks "https:"', '//shop.example/a.jpg'],
  ['has spaces around it', '\n https://shop.example/a.jpg '],
])('a picture in a text is shown, even if its address %s', (_, src) => {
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
  [
    'an embedded YouTube video',
    '<iframe src="https://www.youtube.com/embed/a1?rel=0"></iframe>',
    'youtube.com',
    'https://www.youtube.com/watch?v=a1',
  ],
  [
    'an embedded Google map',
    '<iframe src="https://www.google.com/maps/embed?pb=!1m18!1d2658.9!2d16.3721!3d48.2085!2m3!1f0"></iframe>',
    'google.com',
    'https://www.google.com/maps?q=48.2085,16.3721',
  ],
  [
    'an embedded video from another website',
    '<iframe src="//films.example/player/7" allowfullscreen></iframe>',
    'films.example',
    'https://films.example/player/7',
  ],
  [
    'an embedded Vimeo video',
    '<figure><oembed url="https://vimeo.com/76979871"></oembed></figure>',
    'vimeo.com',
    'https://vimeo.com/76979871',
  ],
  [
    'an embedded video file',
    '<video><source src="https://shop.example/a.mp4">Too old</video>',
    'shop.example',
    'https://shop.example/a.mp4',
  ],
])('%s becomes a link that opens it', (_, html, host, address) => {
  dev.reset()
  render(<Html body={`<p>before</p>${html}<p>after</p>`} />)
  fireEvent.press(screen.getByText(`View on ${host}`))
  expect(dev.links.opened).toEqual([address])
})

test.each([
  ['a <font> element', '<font color="#c00">now</font>'],
  ['a <center> element', '<center>now</center>'],
  ['a <nobr> element', '<nobr>now</nobr>'],
  ['a <label> element', '<label>now</label>'],
  ['a <summary> element', '<details><summary>now</summary></details>'],
  ['a <legend> element', '<fieldset><legend>now</legend></fieldset>'],
  ['the caption of a table', '<table><caption>now</caption></table>'],
  ['an element that only Microsoft Word knows', '<o:p>now</o:p>'],
])('words in %s are shown', (_, html) => {
  render(<Html body={`<p>before</p>${html}`} />)
  expect(screen.getByText('now')).toBeTruthy()
})

/** Adapts nested elements to the width and colours of a page, and returns the attributes of the innermost element. */
function fitToPage(isDark: boolean, ...elements: Record<string, string>[]) {
  const nested = elements.reduceRight<object[]>((children, attribs) => [{ type: 'tag', name: 'td', attribs, children }], [])
  const [background, text] = isDark ? ['#211914', '#f0e0d0'] : ['#ffffff', '#302010']
  setVariables({ backgroundColor: background })
  fitHtml({ children: nested } as any, { width: 335, baseStyle: { color: text }, tagsStyles: { td: { color: text } } })
  return elements.at(-1)
}

test.each<[string, object, object]>([
  ['a picture that is wider than the page gets smaller', { width: '1000', height: '500' }, { width: '335', height: '168' }],
  ['a picture that is narrower than the page keeps its size', { width: '300', height: '150' }, { width: '300', height: '150' }],
  ['a picture that is as wide as the page keeps its height', { width: '100%', height: '50' }, { width: '100%', height: '50' }],
  ['a picture with the width 0 keeps its size', { width: '0', height: '50' }, { width: '0', height: '50' }],
  [
    'a box with a fixed width is never wider than the page',
    { style: 'WIDTH: 600px; height:20px;min-width:600px' },
    { style: 'width:600px;max-width:100%;min-height:20px;' },
  ],
  [
    'a box with a fixed height gets higher if its text needs more room',
    { style: 'height:15.0pt;max-height:20pt;flex:1;flex-basis:0;aspect-ratio:2' },
    { style: 'min-height:15.0pt;' },
  ],
  ['a text with the old attribute "align" is aligned', { align: 'RIGHT' }, { align: 'RIGHT', style: 'text-align:right;' }],
  ['a padding in centimetres is converted to pixels', { style: 'padding:2cm 5mm' }, { style: 'padding:76px 19px;' }],
  ['a text size of 0 becomes 1 pixel', { style: 'font-size:0px;line-height:0' }, { style: 'font-size:1px;line-height:0;' }],
  ['a font with the size 0 gets the size 1 pixel', { style: 'font:0/0 a' }, { style: 'font:1px/0 a;' }],
  [
    'a small text size stays',
    { style: 'font-size:0.8em;font:bold 10px Arial' },
    { style: 'font-size:0.8em;font:bold 10px Arial;' },
  ],
  ['a style without a value is ignored', { style: 'color:;font-weight: bold' }, { style: 'font-weight:bold;' }],
])('%s', (_, attributes, fitted) => expect(fitToPage(false, { ...attributes } as any)).toEqual(fitted))

test('a cell that spans two columns is twice as wide as the others', () => {
  expect(fitToPage(false, { style: 'flex-direction:row' }, { colspan: '2' })).toEqual({ colspan: '2', style: 'flex:2;' })
})

test.each([
  ['ignored if its style has a width', 'width:300px;height:auto;', undefined],
  ['ignored if its style has a height', 'height:90px;', undefined],
  ['used if its style only limits the width', 'max-width:100%;height:auto;', '335'],
  ['used if its style has a percentage', 'width:50%;', '335'],
])('the size in the attributes of a picture is %s', (_, style, width) => {
  const attribs: Record<string, string> = { width: '1000', height: '500', style }
  const picture = { type: 'tag', name: 'img', attribs, children: [] }
  fitHtml({ children: [picture] } as any, { width: 335, baseStyle: { color: '#302010' }, tagsStyles: {} })
  expect(attribs).toEqual({ style, ...(width && { width, height: '168' }) })
})

test.each<[string, boolean, string[], string]>([
  ['a red word on a light page stays red', false, ['color:red'], 'color:red;'],
  ['a white word on a light page becomes dark', false, ['color:white'], 'color:#302010;'],
  ['a black word on a dark page becomes light', true, ['color: rgb(26, 26, 26)'], 'color:#f0e0d0;'],
  ['a dark red word on a dark page becomes light red', true, ['color:#cc0000'], 'color:rgb(226, 134, 125);'],
  [
    'a highlighted word on a dark page becomes black',
    true,
    ['background-color:#ffff00'],
    'background-color:#ffff00;color:#000000;',
  ],
  ['text in a white box on a dark page becomes black', true, ['background:#fff', ''], 'color:#000000;'],
  ['black text in a white box on a dark page stays black', true, ['background:#fff', 'color:#000'], 'color:#000;'],
  ['columns that stand side by side keep their widths', false, ['flex-direction:row', 'flex:1'], 'flex:1;'],
])('%s', (_, isDark, styles, expected) => {
  expect(fitToPage(isDark, ...styles.map(style => ({ style })))).toEqual({ style: expected })
})

test.each([
  ['can be broken if all its spaces are non-breaking', 'We\u00a0look\u00a0forward\u00a0to\u00a0you', 'We look forward to you'],
  ['keeps single non-breaking spaces', 'for\u00a010\u00a0€ or\u00a0less\u00a0than\u00a0that', undefined],
])('a line %s', (_, data, expected = data) => {
  const text = { type: 'text', data }
  fitHtml({ children: [text] } as any, { width: 335, baseStyle: { color: '#302010' }, tagsStyles: {} })
  expect(text.data).toBe(expected)
})

test('very long texts are cut off, but very deeply nested ones are shown completely', () => {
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

it('a screen can replace an element of a text, leave it out, or keep it', () => {
  const body = '<h1>Title</h1><p>Text</p><blockquote>Quote</blockquote>'
  const renderElement = ({ tag }: { tag: string }) => ({ h1: <Text>own title</Text>, p: null })[tag]
  render(<Html body={body} renderElement={renderElement} />)
  expect(screen.queryByText('Title')).toBeNull()
  expect(screen.getByText('own title')).toBeTruthy()
  expect(screen.queryByText('Text')).toBeNull()
  expect(screen.getByText('Quote')).toBeTruthy()
})

it("a text leaves out an attachment whose picture the server hasn't sent", () => {
  const resource = { imageAttachments: [{ id: 7, src: 'https://shop.example/7.png' }] }
  registerHtmlElement('attachment', props => <BvAttachment {...props} resource={resource} />)
  render(<Html body={'<p>a</p><attachment id="7" type="image"></attachment><attachment id="8"></attachment>'} />)
  expect(drawn().match(/shop\.example\/\d\.png/g)).toEqual(['shop.example/7.png'])
})
