import { safeUrl, withHttps } from '@app/device/links'
import {
  type CSSPropertyNameList,
  type Document,
  defaultHTMLElementModels,
  type Element,
  isDomElement,
  type Node,
  Text,
} from '@native-html/render'
import { linkToFilm } from './embeddedFilms'
import { fitHtml, type HtmlPage, limitHtml } from './fittingHtml'
import { htmlElements } from './Html'

/** Elements that can run code, change the page's style, load other pages or redirect links, and those that can't be drawn. */
const droppedTags = 'script style frame frameset object embed applet link meta base template svg'.split(' ')

const blocks = 'caption center details dialog fieldset form legend summary'.split(' ')
const parts = 'button label output'.split(' ')

/** The library leaves out unknown elements and controls, including their text. This draws their text like any other. */
function drawnAs(tag: string): string {
  if (blocks.includes(tag)) return 'div'
  const isKnown = Object.hasOwn(defaultHTMLElementModels, tag) || htmlElements.has(tag)
  return isKnown && !parts.includes(tag) ? tag : 'span'
}

const isPicture = (source: string) => /^(https?:\/\/|data:image\/)/i.test(source)

/** Text before the first slash that ends in a colon is a scheme, even if it contains spaces or line breaks. */
const isHostileLink = (address: string) => /^[^/?#]*:/.test(address) && !safeUrl(address, true)

/** WordPress sends each emoji as a picture that is described by the character itself. Pictures would break the line. */
function drawEmojiAsText(element: Element): void {
  const { name, attribs } = element
  if (name !== 'img' || !attribs.alt || !/(^|\s)(emoji|wp-smiley)(\s|$)/.test(attribs.class ?? '')) return
  Object.assign(element, { name: 'span', attribs: {}, children: [new Text(attribs.alt)] })
}

function cleanElement(element: Element): void {
  // If a text ends inside a tag, the library passes an element without attributes.
  if (!element.attribs) return
  linkToFilm(element)
  drawEmojiAsText(element)
  const { attribs } = element
  if (element.name === 'center') attribs.align = 'center'
  element.name = drawnAs(element.name)
  if (attribs.src) attribs.src = withHttps(attribs.src)
  // The library counts up to the start number, so a huge one would freeze the app.
  if (attribs.start && !/^-?\d{1,6}$/.test(attribs.start)) delete attribs.start
  for (const name of Object.keys(attribs)) {
    if (/^on/i.test(name) || (name === 'href' && isHostileLink(attribs[name]))) delete attribs[name]
  }
}

const atLevel = (level: number) => ({ reactNativeProps: { native: { 'aria-level': level } as object } })
const { h1, h2, h3, h4, h5, h6 } = defaultHTMLElementModels

/** Level 1 is the screen's title. */
export const headingModels = {
  h1: h1.extend(atLevel(2)),
  h2: h2.extend(atLevel(3)),
  h3: h3.extend(atLevel(4)),
  h4: h4.extend(atLevel(5)),
  h5: h5.extend(atLevel(6)),
  h6: h6.extend(atLevel(6)),
}

/** Settings for `@native-html/render` that make HTML from a server safe, and adapt it to the page. */
export const serverHtmlProps = (page: HtmlPage) => ({
  // Moved text could cover the app's own bars.
  ignoredStyles: ['transform'] as CSSPropertyNameList,
  ignoredDomTags: droppedTags,
  ignoreDomNode: (node: Node) => isDomElement(node) && node.name === 'img' && !isPicture(withHttps(node.attribs.src ?? '')),
  domVisitors: {
    onElement: cleanElement,
    onDocument: (root: Document) => {
      limitHtml(root)
      fitHtml(root, page)
    },
  },
})
