import type { Place } from './dev'

const schemes = ['http', 'https', 'mailto', 'tel', 'sms', 'geo', 'facetime', 'market', 'itms', 'itms-apps', 'itms-appss']

/** These run code, or read what belongs to the app or to another one: not even a client's settings may name them. */
const neverOpened = /^(javascript|vbscript|data|file|filesystem|content|blob|intent|android-app)$/

const webHost = /^(\/\/)?([\p{L}\p{N}_-]+\.)+\p{L}[\p{L}\p{N}-]+\.?(:\d+)?(?=[/?#]|$)/u
const mailAddress = /^[^\s@/:?#]+@([\p{L}\p{N}-]+\.)+\p{L}[\p{L}\p{N}-]+(?=\?|$)/u

/** People write "www.dorva.example" for a page, and "hallo@dorva.example" for a mail. */
function withScheme(text: string): string {
  if (webHost.test(text)) return `https://${text.replace(/^\/\//, '')}`
  return mailAddress.test(text) ? `mailto:${text}` : text
}

/**
 * The address that a text means, or null if it may not be opened. With `fromSettings` it may also belong to another app
 * ("whatsapp:").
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
 * The address as the parser writes it, or '' if it is not http(s). Phones read some addresses differently: in
 * "https://dorva.example\@stranger.example/" the parser finds the host dorva.example, an iPhone stranger.example. Whoever opens
 * an address after a check of its host opens this form.
 */
export function webAddress(text?: string | null): string {
  const url = text && URL.canParse(text) ? new URL(text) : undefined
  return url && /^https?:$/.test(url.protocol) ? url.href : ''
}

/** The same for pages inside the app, which loads no plain http. */
export const pageAddress = (text?: string | null): string => securely(webAddress(text))

/** The address that leaves the app, or null if it may not be opened. */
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

/** Browsers skip these characters, so that "java\nscript:" would run. */
const withoutControls = (text: string) =>
  [...text]
    .filter(character => character > '\u001f' && character !== '\u007f')
    .join('')
    .trim()

const plainHttp = /^http:(?=\/\/[^/?#]*\.\p{L})/iu

/**
 * Turns http into https: phones refuse plain http, and so does a page that came by https. Servers without a name, such as
 * "localhost" and "192.168.0.7", have no certificate and keep http. Phones also need the scheme that "//dorva.example/a.jpg" lacks.
 */
export const securely = (url: string): string =>
  url
    .trim()
    .replace(/^(?=\/\/)/, 'http:')
    .replace(plainHttp, 'https:')

export const originOf = (url: string): string => (URL.canParse(url) ? new URL(url).origin : '')

/** The map apps want blanks and commas as they are; these four would end the label. */
const labelPart = (label: string) => label.replace(/[%&#+]/g, encodeURIComponent)

export const mapAddress = {
  apple: ({ latitude, longitude, label }: Place) => `https://maps.apple.com/?ll=${latitude},${longitude}&q=${labelPart(label)}`,
  android: ({ latitude, longitude, label }: Place) => `geo:${latitude},${longitude}?q=${labelPart(label)}`,
  web: ({ latitude, longitude }: Place) =>
    `https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=17/${latitude}/${longitude}`,
}
