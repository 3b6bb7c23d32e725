import { safeUrl } from '@app/device/links'
import { type CSSPropertyNameList, type Element, isDomElement, type Node } from '@native-html/render'

/** Elements that run code, restyle the page, load other pages or change where addresses lead; and what cannot be drawn. */
const droppedTags = 'script style iframe frame frameset object embed applet link meta base template svg'.split(' ')

const isPicture = (source = '') => /^(https?:\/\/|data:image\/)/i.test(source)

/** A name in front of the first slash is a scheme, with blanks and line breaks in it too. */
const isHostileLink = (address: string) => /^[^/?#]*:/.test(address) && !safeUrl(address, true)

function cleanElement(element: Element): void {
  const { attribs, name: tag } = element
  // A text that ends inside a tag makes the library close one too many, up to the document itself.
  if (!attribs) return
  // The library looks tags up in plain records, where a member of every record is found and fails when drawn.
  if (tag in Object.prototype) element.name = 'span'
  for (const name of Object.keys(attribs)) {
    if (/^on/i.test(name) || (name === 'href' && isHostileLink(attribs[name]))) delete attribs[name]
  }
}

/** HTML comes from servers and is drawn in the app's name: what `@native-html/render` has to leave out of it. */
export const hostileHtmlProps = {
  // A moved text could lie over the app's own bars.
  ignoredStyles: ['transform'] as CSSPropertyNameList,
  ignoredDomTags: droppedTags,
  ignoreDomNode: (node: Node) => isDomElement(node) && node.name === 'img' && !isPicture(node.attribs.src),
  domVisitors: { onElement: cleanElement },
}
