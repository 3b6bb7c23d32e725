import type { Place } from './dev'

const schemes = ['http', 'https', 'mailto', 'tel', 'sms', 'geo', 'facetime', 'market', 'itms', 'itms-apps', 'itms-appss']

/**
 * Schemes that are never opened, even if a client's settings contain such a link: they can run code, or read data of this or
 * other apps.
 */
const neverOpened = /^(javascript|vbscript|data|file|filesystem|content|blob|intent|android-app)$/

const webHost = /^(\/\/)?([\p{L}\p{N}_-]+\.)+\p{L}[\p{L}\p{N}-]+\.?(:\d+)?(?=[/?#]|$)/u
const mailAddress = /^[^\s@/:?#]+@([\p{L}\p{N}-]+\.)+\p{L}[\p{L}\p{N}-]+(?=\?|$)/u

/** Adds "https://" to addresses such as "www.dorva.example", and "mailto:" to email addresses. */
function withScheme(text: string): string {
  if (webHost.test(text)) return `https://${text.replace(/^\/\//, '')}`
  return mailAddress.test(text) ? `mailto:${text}` : text
}

/**
 * Returns the address of a link, and adds a missing scheme. Returns null if the link may not be opened. Unusual schemes, such as
 * "whatsapp:", are only allowed with `fromSettings`.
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
 * Returns a web address as the URL parser writes it, or '' for any other string. Never open the original string: the parser reads
 * "https://dorva.example\@stranger.example" as dorva.example, but an iPhone opens stranger.example.
 */
export function webAddress(text?: string | null): string {
  const url = text && URL.canParse(text) ? new URL(text) : undefined
  return url && /^https?:$/.test(url.protocol) ? url.href : ''
}

/**
 * Like `webAddress`, but for pages that are shown inside the app. It changes http to https, because the app can't load plain
 * http.
 */
export const pageAddress = (text?: string | null): string => withHttps(webAddress(text))

/** Returns the address with which the phone or browser can open a link outside the app, or null if the link may not be opened. */
export function outsideAddress(url: string, fromSettings?: boolean): string | null {
  const address = safeUrl(url, fromSettings)
  if (!address) return null
  return webAddress(address) || address.replace(/^(tel:)([^;]*)/i, (_, tel, number) => tel + dialledNumber(number))
}

/** Returns the email address or phone number that a link writes to or calls. */
export const contactOf = (url: string): string | undefined => outsideAddress(url)?.match(/^(?:mailto|tel|sms):([^?;]+)/i)?.[1]

/** Removes separators from a phone number. Keeps letters, so that typing errors are noticed. */
export function dialledNumber(text: string): string {
  const number = text.replace(/%20|[\s/.\p{Pd}\p{Cf}]/gu, '')
  const isAbroad = /^\(?(\+|00)/.test(number)
  // In "+43 (0) 660", the 0 is only for calls within the country.
  const dialled = isAbroad ? number.replace('(0)', '') : number
  return dialled.replace(/[()]/g, '').replace(/^00/, '+')
}

/** Removes characters that browsers ignore. Otherwise, "java\nscript:" would pass the checks, and run as a script. */
const withoutControls = (text: string) =>
  [...text]
    .filter(character => character > '\u001f' && character !== '\u007f')
    .join('')
    .trim()

const plainHttp = /^http:(?=\/\/[^/?#]*\.\p{L})/iu

/**
 * Changes http to https, because phones don't load plain http, and neither do browsers on an https page. Servers without a
 * domain, such as "localhost" and "192.168.0.7", keep http, because they have no certificate. Also completes addresses such as
 * "//dorva.example/a.jpg", because phones need the scheme.
 */
export const withHttps = (url: string): string =>
  url
    .trim()
    .replace(/^(?=\/\/)/, 'http:')
    .replace(plainHttp, 'https:')

/** Encodes an address, but never twice: "My app" and "My%20app" both become "My%20app". */
export const encoded = (url: string): string => encodeURI(url).replace(/%25([0-9a-f]{2})/gi, '%$1')

export const originOf = (url: string): string => (URL.canParse(url) ? new URL(url).origin : '')

/**
 * Encodes only characters that would break the link. Map apps would show encoded spaces as "%20". A line break becomes a space, so
 * that "Hauptplatz 1" and "8010 Graz" stay apart.
 */
const labelPart = (label = '') => label.replace(/\s+/g, ' ').replace(/[%&#+]/g, encodeURIComponent)

/** Returns addresses that show a place on a map. If its position is unknown, they search for the place's address. */
export const mapAddress = {
  apple: ({ latitude, longitude, address, name }: Place) =>
    `https://maps.apple.com/?${latitude === undefined ? '' : `ll=${latitude},${longitude}&`}q=${labelPart(address || name)}`,
  /** Android searches for this text, and would find other places with the same name. */
  android: ({ latitude = 0, longitude = 0, address }: Place) =>
    `geo:${latitude},${longitude}?q=${labelPart(address || `${latitude},${longitude}`)}`,
  web: ({ latitude, longitude, address }: Place) =>
    latitude === undefined
      ? `https://www.openstreetmap.org/search?query=${labelPart(address)}`
      : `https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=17/${latitude}/${longitude}`,
}
