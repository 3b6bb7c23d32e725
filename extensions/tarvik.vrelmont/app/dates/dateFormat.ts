export interface DateFormats {
  date: string
  datetime: string
  datetimeHHmm: string
  /** "DD. MMMM YYYY" */
  dateWithWrittenMonth: string
  time: string
}

let formats: DateFormats = {
  date: 'DD.MM.YYYY',
  datetime: 'DD.MM.YYYY HH:mm:ss',
  datetimeHHmm: 'DD.MM.YYYY HH:mm',
  dateWithWrittenMonth: 'DD. MMMM YYYY',
  time: 'HH:mm',
}

/** How the whole app writes dates. */
export const getDateFormat = (): DateFormats => formats

/** Some countries write them their own way. Replaces the whole set, until the app ends. */
export function setDateFormat(countryFormats?: DateFormats): void {
  if (countryFormats) formats = countryFormats
}
