import { pageAddress, withHttps } from '@app/device/links'
import { type Element, isDomElement, Text } from '@native-html/render'
import { buttonNames } from './buttonNames'
import { embeddedPlayer, pageOfFilm } from './videoAddress'

const filmTags = ['iframe', 'oembed', 'video']

const sourceOf = ({ attribs, children }: Element): string =>
  attribs.src || attribs.url || children.filter(isDomElement).find(child => child.attribs.src)?.attribs.src || ''

/** Frames also hold counters and forms. A frame that may fill the screen is something to look at: a film, or a map. */
const isForViewers = ({ name, attribs }: Element, address: string) =>
  name !== 'iframe' || 'allowfullscreen' in attribs || Boolean(embeddedPlayer(address))

/** Turns an embedded film into a link to its page: texts from servers must not load pages of others by themselves. */
export function linkToFilm(element: Element): void {
  if (!filmTags.includes(element.name)) return
  const address = pageAddress(withHttps(sourceOf(element)))
  const isLink = address !== '' && isForViewers(element, address)
  element.name = isLink ? 'a' : 'span'
  element.attribs = isLink ? { href: pageOfFilm(address) } : {}
  element.children = isLink ? [new Text(buttonNames.viewOn(new URL(address).hostname.replace(/^www\./, '')))] : []
}
