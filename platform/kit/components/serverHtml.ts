import { safeUrl, securely } from '@app/device/links'
import {
  type CSSPropertyNameList,
  type Document,
  defaultHTMLElementModels,
  type Element,
  isDomElement,
  type Node,
} from '@native-html/render'
import { fitHtml, type HtmlPage, limitHtml } from './fittingHtml'
import { htmlElements } from './Html'

/** Elements that run code, restyle the page, load other pages or change where addresses lead; and what cannot be drawn. */
const droppedTags = 'script style iframe frame frameset object embed applet link meta base template svg'.split(' ')

const blocks = 'caption center details dialog fieldset form legend summary'.split(' ')
const parts = 'button label output'.split(' ')

/** The library leaves out what it does not know or can't operate, with the text inside: that is drawn as any other. */
function drawnAs(tag: string): string {
  if (blocks.includes(tag)) return 'div'
  const isKnown = Object.hasOwn(defaultHTMLElementModels, tag) || htmlElements.has(tag)
  return isKnown && !parts.includes(tag) ? tag : 'span'
}

const isPicture = (source = '') => /^(https?:\/\/|data:image\/)/i.test(source)

/** A name in front of the first slash is a scheme, with blanks and line breaks in it too. */
const isHostileLink = (address: string) => /^[^/?#]*:/.test(address) && !safeUrl(address, true)

function cleanElement(element: Element): void {
  const { attribs } = element
  // A text that ends inside a tag makes the library close one too many, up to the document itself.
  if (!attribs) return
  if (element.name === 'center') attribs.align = 'center'
  element.name = drawnAs(element.name)
  if (attribs.src) attribs.src = securely(attribs.src)
  // The library counts up to the number.
  if (attribs.start && !/^-?\d{1,6}$/.test(attribs.start)) delete attribs.start
  for (const name of Object.keys(attribs)) {
    if (/^on/i.test(name) || (name === 'href' && isHostileLink(attribs[name]))) delete attribs[name]
  }
}

const atLevel = (level: number) => ({ reactNativeProps: { native: { 'aria-level': level } as object } })
const { h1, h2, h3, h4, h5, h6 } = defaultHTMLElementModels

/** The first level is the screen's own name. */
export const headingModels = {
  h1: h1.extend(atLevel(2)),
  h2: h2.extend(atLevel(3)),
  h3: h3.extend(atLevel(4)),
  h4: h4.extend(atLevel(5)),
  h5: h5.extend(atLevel(6)),
  h6: h6.extend(atLevel(6)),
}

/** HTML comes from servers and is drawn in the app's name: what `@native-html/render` leaves out of it, and makes of the rest. */
export const serverHtmlProps = (page: HtmlPage) => ({
  // A moved text could lie over the app's own bars.
  ignoredStyles: ['transform'] as CSSPropertyNameList,
  ignoredDomTags: droppedTags,
  ignoreDomNode: (node: Node) => isDomElement(node) && node.name === 'img' && !isPicture(node.attribs.src),
  domVisitors: {
    onElement: cleanElement,
    onDocument: (root: Document) => {
      limitHtml(root)
      fitHtml(root, page)
    },
  },
})
