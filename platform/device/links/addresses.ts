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
 * The address that a text means, as it may be opened, or null. One that the client himself names may also belong to another
 * app ("whatsapp:").
 */
export function safeUrl(url: string, fromSettings = false): string | null {
  if (typeof url !== 'string') return null
  const address = withScheme(withoutControls(url))
  const scheme = address.match(/^([a-z][a-z0-9+.-]*):./i)?.[1].toLowerCase()
  if (!scheme || neverOpened.test(scheme)) return null
  return fromSettings || schemes.includes(scheme) ? address : null
}

/** Browsers skip these characters, so that "java\nscript:" would run. */
const withoutControls = (text: string) =>
  [...text]
    .filter(character => character > '\u001f' && character !== '\u007f')
    .join('')
    .trim()

const plainHttp = /^http:(?=\/\/[^/?#]*\.\p{L})/iu

/**
 * The address as the app itself loads it: phones refuse plain http, and so does a page that came by https. A server without a
 * name, such as "localhost" and "192.168.0.7", has no certificate.
 */
export const securely = (url: string): string => url.replace(plainHttp, 'https:')

export const originOf = (url: string): string => (URL.canParse(url) ? new URL(url).origin : '')

/** The map apps want blanks and commas as they are; these four would end the label. */
const labelPart = (label: string) => label.replace(/[%&#+]/g, encodeURIComponent)

export const mapAddress = {
  apple: ({ latitude, longitude, label }: Place) => `https://maps.apple.com/?ll=${latitude},${longitude}&q=${labelPart(label)}`,
  android: ({ latitude, longitude, label }: Place) => `geo:${latitude},${longitude}?q=${labelPart(label)}`,
  web: ({ latitude, longitude }: Place) =>
    `https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=17/${latitude}/${longitude}`,
}
