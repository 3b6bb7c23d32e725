import type { Place } from './dev'

const schemes = ['http', 'https', 'mailto', 'tel', 'sms', 'geo', 'facetime', 'market', 'itms', 'itms-apps', 'itms-appss']

/** These run code, or read what belongs to the app or to another one: not even a client's settings may name them. */
const neverOpened = /^(javascript|vbscript|data|file|filesystem|content|blob|intent|android-app)$/

/**
 * The address as it may be opened, or null. One that the client's own settings name may also belong to another app
 * ("whatsapp:").
 */
export function safeUrl(url: string, fromSettings = false): string | null {
  if (typeof url !== 'string') return null
  const address = withoutControls(url)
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

/** The map apps want blanks and commas as they are; these four would end the label. */
const labelPart = (label: string) => label.replace(/[%&#+]/g, encodeURIComponent)

export const mapAddress = {
  apple: ({ latitude, longitude, label }: Place) => `https://maps.apple.com/?ll=${latitude},${longitude}&q=${labelPart(label)}`,
  android: ({ latitude, longitude, label }: Place) => `geo:${latitude},${longitude}?q=${labelPart(label)}`,
  web: ({ latitude, longitude }: Place) =>
    `https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=17/${latitude}/${longitude}`,
}
