import type { Place } from './dev'

const schemes = ['http', 'https', 'mailto', 'tel', 'sms', 'geo', 'facetime', 'market', 'itms', 'itms-apps', 'itms-appss']

/** Never opened, even if a client's settings contain them: these addresses run code, or read data of the app or of other apps. */
const neverOpened = /^(javascript|vbscript|data|file|filesystem|content|blob|intent|android-app)$/

const webHost = /^(\/\/)?([\p{L}\p{N}_-]+\.)+\p{L}[\p{L}\p{N}-]+\.?(:\d+)?(?=[/?#]|$)/u
const mailAddress = /^[^\s@/:?#]+@([\p{L}\p{N}-]+\.)+\p{L}[\p{L}\p{N}-]+(?=\?|$)/u

/** Adds the scheme to addresses such as "www.dorva.example" and "hallo@dorva.example". */
function withScheme(text: string): string {
  if (webHost.test(text)) return `https://${text.replace(/^\/\//, '')}`
  return mailAddress.test(text) ? `mailto:${text}` : text
}

/**
 * Completes a typed address. Returns null if it may not be opened. Addresses of other apps, such as "whatsapp:", are only allowed
 * with `fromSettings`.
 */
export function safeUrl(url: string, fromSettings = false): string | null {
  if (typeof url !== 'string') return null
  const address = withScheme(withoutControls(url))
  const scheme = address.match(/^([a-z][a-z0-9+.-]*):./i)?.[1].toLowerCase()
  if (!scheme || neverOpened.test(scheme)) return null
  if (/^https?$/.test(scheme) && !URL.canParse(address)) return null
  return fromSettings || schemes.includes(scheme) ? address : null
}

/**
 * Returns a web address as the URL parser writes it, or '' for any other address. Always check and open this form, because phones
 * parse some addresses differently. In "https://dorva.example\@stranger.example/", the parser finds the host dorva.example, but
 * an iPhone opens stranger.example.
 */
export function webAddress(text?: string | null): string {
  const url = text && URL.canParse(text) ? new URL(text) : undefined
  return url && /^https?:$/.test(url.protocol) ? url.href : ''
}

/** Like `webAddress`, for pages inside the app, which can't load plain http. */
export const pageAddress = (text?: string | null): string => withHttps(webAddress(text))

/** Returns an address for opening it outside the app, or null if it may not be opened. */
export function outsideAddress(url: string, fromSettings?: boolean): string | null {
  const address = safeUrl(url, fromSettings)
  if (!address) return null
  return webAddress(address) || address.replace(/^(tel:)([^;]*)/i, (_, tel, number) => tel + dialledNumber(number))
}

/** Removes separators between the digits of a phone number. Letters stay, so that a typo can't become another valid number. */
export function dialledNumber(text: string): string {
  const number = text.replace(/%20|[\s/.\p{Pd}\p{Cf}]/gu, '')
  const isAbroad = /^\(?(\+|00)/.test(number)
  // "+43 (0) 660": the 0 is only dialled within the country.
  const dialled = isAbroad ? number.replace('(0)', '') : number
  return dialled.replace(/[()]/g, '').replace(/^00/, '+')
}

/** Removes characters that browsers ignore. Otherwise, "java\nscript:" would run as a script. */
const withoutControls = (text: string) =>
  [...text]
    .filter(character => character > '\u001f' && character !== '\u007f')
    .join('')
    .trim()

const plainHttp = /^http:(?=\/\/[^/?#]*\.\p{L})/iu

/**
 * Replaces http with https, because phones refuse plain http, and so do browsers on an https page. Servers without a domain, such
 * as "localhost" and "192.168.0.7", have no certificate and keep http. Also adds the scheme to addresses such as
 * "//dorva.example/a.jpg", because phones need one.
 */
export const withHttps = (url: string): string =>
  url
    .trim()
    .replace(/^(?=\/\/)/, 'http:')
    .replace(plainHttp, 'https:')

export const originOf = (url: string): string => (URL.canParse(url) ? new URL(url).origin : '')

/**
 * Encodes only the characters that would end the label. Map apps show other encoded characters, such as spaces and commas, as
 * they are.
 */
const labelPart = (label: string) => label.replace(/[%&#+]/g, encodeURIComponent)

export const mapAddress = {
  apple: ({ latitude, longitude, label }: Place) => `https://maps.apple.com/?ll=${latitude},${longitude}&q=${labelPart(label)}`,
  android: ({ latitude, longitude, label }: Place) => `geo:${latitude},${longitude}?q=${labelPart(label)}`,
  web: ({ latitude, longitude }: Place) =>
    `https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=17/${latitude}/${longitude}`,
}
