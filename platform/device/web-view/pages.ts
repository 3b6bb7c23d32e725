import { pageAddress, withHttps } from '@app/device/links'

/** Pages that only lead to WhatsApp. If the customer taps a link to them, iPhones open the app instead by themselves. */
export const whatsAppPage = /^https:\/\/(wa\.me|(api|chat)\.whatsapp\.com)\//i

/**
 * Returns whether a phone's web view may load an address. Only frames may load "blob:", "data:" and, outside the local network,
 * plain http.
 *
 * Android doesn't report frames: `isTopFrame` is always undefined there, and "blob:" and "data:" are always allowed.
 */
export function mayLoad(url: string, isTopFrame: boolean | undefined): boolean {
  if (/^(blob|data):/i.test(url)) return !isTopFrame
  if (withHttps(url) !== url) return isTopFrame === false
  if (isTopFrame === undefined && whatsAppPage.test(url)) return false
  return /^(https?|about):/i.test(url)
}

/**
 * Some pages open other apps with Android's own links, such as "intent://maps.example/a#Intent;scheme=https;end". Returns the
 * address in such a link, here "https://maps.example/a", and other addresses as they are.
 */
export const withoutIntent = (url: string): string =>
  url.replace(/^intent:(.*?)#Intent;(?:.*;)?scheme=([^;]+);.*$/i, (_, address, scheme) => `${scheme}:${address}`)

/** Returns the page that one of Android's own links names for phones without the app, or '' if there is none. */
export function fallbackPage(url: string): string {
  const [, page = ''] = url.match(/^intent:.*#Intent;(?:.*;)?S\.browser_fallback_url=([^;]+)/i) ?? []
  return pageAddress(new URLSearchParams(`page=${page}`).get('page'))
}

const hostOf = (url: string) => (URL.canParse(url) ? new URL(url).hostname.replace(/^www\./, '') : '')

/** Returns whether a page is on the same host as another one, or on a subdomain of it. */
export function isSameSite(page: string, other: string): boolean {
  const host = hostOf(other)
  return host !== '' && `.${hostOf(page)}`.endsWith(`.${host}`)
}

/** Returns a script that sends a message to the page. If the page's origin has changed, the script does nothing. */
export function postScript(message: unknown, origin: string): string {
  return `if (location.origin === ${JSON.stringify(origin)}) window.postMessage(${JSON.stringify(message)}, location.origin); true`
}
