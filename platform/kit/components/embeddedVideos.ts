import { pageAddress, withHttps } from '@app/device/links'
import { platform } from '@app/device/platform'
import { type Element, isDomElement, Text } from '@native-html/render'
import { buttonNames } from './buttonNames'
import { embeddedPlayer, pageOfVideo } from './videoAddress'

const videoTags = ['iframe', 'oembed', 'video']

const sourceOf = ({ attribs, children }: Element): string =>
  attribs.src || attribs.url || children.filter(isDomElement).find(child => child.attribs.src)?.attribs.src || ''

/** Returns whether an element is a video or a map. Frames are recognised by `allowfullscreen` or a known address. */
const isVideoOrMap = ({ name, attribs }: Element, address: string) =>
  name !== 'iframe' ||
  'allowfullscreen' in attribs ||
  address.includes('google.com/maps/embed') ||
  Boolean(embeddedPlayer(address))

/**
 * Returns the page that opens when the link is pressed. Phones can't open Google's embedded maps, which only run inside other
 * pages, so they open the same place on Google's website. Browsers show the embedded map in a frame.
 */
function pageOf(address: string): string {
  const [, east, north] = (!platform.browser && address.match(/\/maps\/embed\?.*!2d([-\d.]+)!3d([-\d.]+)/)) || []
  return north ? `https://www.google.com/maps?q=${north},${east}` : pageOfVideo(address)
}

/** Replaces an embedded video or map with a link, so that its page only loads if the customer opens it. Removes other frames. */
export function replaceVideoWithLink(element: Element): void {
  if (!videoTags.includes(element.name)) return
  const address = pageAddress(withHttps(sourceOf(element)))
  const isLink = address !== '' && isVideoOrMap(element, address)
  element.name = isLink ? 'a' : 'span'
  element.attribs = isLink ? { href: pageOf(address) } : {}
  element.children = isLink ? [new Text(buttonNames.viewOn(new URL(address).hostname.replace(/^www\./, '')))] : []
}
