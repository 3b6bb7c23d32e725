import type { Place } from './types'

/** The map apps want blanks and commas as they are; these four would end the label. */
const labelPart = (label: string) => label.replace(/[%&#+]/g, encodeURIComponent)

export const mapAddress = {
  apple: ({ latitude, longitude, label }: Place) => `https://maps.apple.com/?ll=${latitude},${longitude}&q=${labelPart(label)}`,
  android: ({ latitude, longitude, label }: Place) => `geo:${latitude},${longitude}?q=${labelPart(label)}`,
  web: ({ latitude, longitude }: Place) =>
    `https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=17/${latitude}/${longitude}`,
}
