import { pageAddress, withHttps } from '@app/device/links'
import { type Element, isDomElement, Text } from '@native-html/render'
import { buttonNames } from './buttonNames'
import { embeddedPlayer, pageOfVideo } from './videoAddress'

const videoTags = ['iframe', 'oembed', 'video']

const sourceOf = ({ attribs, children }: Element): string =>
  attribs.src || attribs.url || children.filter(isDomElement).find(child => child.attribs.src)?.attribs.src || ''

/** Returns whether an element is a video or a map. Frames are recognised by `allowfullscreen` or a known player's address. */
const isVideoOrMap = ({ name, attribs }: Element, address: string) =>
  name !== 'iframe' || 'allowfullscreen' in attribs || Boolean(embeddedPlayer(address))

/** Replaces an embedded video or map with a link, so that its page only loads if the customer opens it. Removes other frames. */
export function replaceVideoWithLink(element: Element): void {
  if (!videoTags.includes(element.name)) return
  const address = pageAddress(withHttps(sourceOf(element)))
  const isLink = address !== '' && isVideoOrMap(element, address)
  element.name = isLink ? 'a' : 'span'
  element.attribs = isLink ? { href: pageOfVideo(address) } : {}
  element.children = isLink ? [new Text(buttonNames.viewOn(new URL(address).hostname.replace(/^www\./, '')))] : []
}
