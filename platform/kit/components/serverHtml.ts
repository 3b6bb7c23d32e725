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
import { replaceVideoWithLink } from './embeddedVideos'
import { fitHtml, type HtmlPage, limitHtml } from './fittingHtml'
import { htmlElements } from './Html'
import { keysThatPress } from './keysThatPress'
import { textDefaults } from './Text'

/** Elements that are removed, because they are unsafe or the HTML library can't draw them. */
const droppedTags = 'script style frame frameset object embed applet link meta base template svg'.split(' ')

const blocks = 'caption center details dialog fieldset form legend summary'.split(' ')
const parts = 'button label output'.split(' ')

/**
 * Returns the tag with which an element is drawn. The HTML library would leave out unknown elements and form controls, including
 * the text inside them.
 */
function drawnAs(tag: string): string {
  if (blocks.includes(tag)) return 'div'
  const isKnown = Object.hasOwn(defaultHTMLElementModels, tag) || htmlElements.has(tag)
  return isKnown && !parts.includes(tag) ? tag : 'span'
}

const isPicture = (source: string) => /^(https?:\/\/|data:image\/)/i.test(source)

/** Returns whether a link has an unsafe scheme, such as "javascript:". Spaces and line breaks in the scheme don't matter. */
const isHostileLink = (address: string) => /^[^/?#]*:/.test(address) && !safeUrl(address, true)

/** WordPress sends each emoji as a picture, with the character as its `alt` text. A picture would break the line. */
function drawEmojiAsText(element: Element): void {
  const { name, attribs } = element
  if (name !== 'img' || !attribs.alt || !/(^|\s)(emoji|wp-smiley)(\s|$)/.test(attribs.class ?? '')) return
  Object.assign(element, { name: 'span', attribs: {}, children: [new Text(attribs.alt)] })
}

function cleanElement(element: Element): void {
  // If the HTML ends in the middle of a tag, the library passes an element without attributes.
  if (!element.attribs) return
  replaceVideoWithLink(element)
  drawEmojiAsText(element)
  const { attribs } = element
  if (element.name === 'center') attribs.align = 'center'
  element.name = drawnAs(element.name)
  if (attribs.src) attribs.src = withHttps(attribs.src)
  // Removes huge start numbers of lists: the library counts up to them, which would freeze the app.
  if (attribs.start && !/^-?\d{1,6}$/.test(attribs.start)) delete attribs.start
  for (const name of Object.keys(attribs)) {
    if (/^on/i.test(name) || (name === 'href' && isHostileLink(attribs[name]))) delete attribs[name]
  }
}

const atLevel = (level: number) => ({ reactNativeProps: { native: { 'aria-level': level } as object } })
const { h1, h2, h3, h4, h5, h6 } = defaultHTMLElementModels

/** Headings in a text start at level 2, because the screen's title has level 1. */
export const headingModels = {
  h1: h1.extend(atLevel(2)),
  h2: h2.extend(atLevel(3)),
  h3: h3.extend(atLevel(4)),
  h4: h4.extend(atLevel(5)),
  h5: h5.extend(atLevel(6)),
  h6: h6.extend(atLevel(6)),
}

/** Props for all texts in HTML, also for links. */
export const htmlTextProps = () => ({ ...textDefaults(), ...keysThatPress })

/** Settings for `@native-html/render` that make HTML from a server safe, and adapt it to the page. */
export const serverHtmlProps = (page: HtmlPage) => ({
  // With `transform`, a text could cover the app's own buttons. A line height in pixels also applies to larger texts inside the
  // element, such as headings, and would cut them off.
  ignoredStyles: ['transform', 'lineHeight'] as CSSPropertyNameList,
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
