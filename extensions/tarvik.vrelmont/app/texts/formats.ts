import { getVrelSettings } from '@app/settings/selectors'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import dayjs from 'dayjs'
import { COUNTRIES_SETTING, getCountryCodeFromLocale } from './countryFormats'

interface NumberFormat {
  showDecimalPart?: boolean
  isCurrencyFormat?: boolean
}

const formatters = new Map<string, Intl.NumberFormat>()

/** Making one takes longer than formatting a whole list with it. */
function formatterOf(locale: string, options: Intl.NumberFormatOptions): Intl.NumberFormat {
  const key = locale + JSON.stringify(options)
  const formatter = formatters.get(key) ?? new Intl.NumberFormat(locale, options)
  formatters.set(key, formatter)
  return formatter
}

/** A number as the customer's country writes it, whatever the language of the texts. */
export function formatNumberWithLocale(value = 0, { showDecimalPart, isCurrencyFormat }: NumberFormat = {}): string {
  const number = Number.isNaN(value) ? 0 : value
  const state = getStore().getState()
  if (getVrelSettings(state, 'application')?.number_locale_formatting === false) return String(number)
  const selected = selectors.getSelectedLocale(state) || 'de'
  const country = getCurrentCountry().toUpperCase()
  const isKnown = Object.hasOwn(COUNTRIES_SETTING, country)
  const { locale, currency, minimumFractionDigits } = COUNTRIES_SETTING.getCountry(
    isKnown ? country : getCountryCodeFromLocale(selected),
  )
  return formatterOf(locale || selected, {
    ...(showDecimalPart && { minimumFractionDigits }),
    ...(isCurrencyFormat && { style: 'currency', currency }),
    // Browsers know that there are no half forints, the phones' engine does not.
    ...(showDecimalPart && isCurrencyFormat && { maximumFractionDigits: minimumFractionDigits }),
  }).format(number)
}

interface DateFormats {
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

/** A time as the customer's country writes it; empty for none, and for one that can't be read. */
export function formatTime(time: dayjs.ConfigType, form: keyof DateFormats = 'datetime'): string {
  const date = dayjs(time ?? '')
  return date.isValid() ? date.format(formats[form]) : ''
}

interface Address {
  street?: string | null
  city_code?: string | number | null
  city?: string | null
}

/** "Main Street 1, 1010 Vienna", without what is missing. */
export function getFormattedAddress(address?: Address | null): string {
  const { street, city_code: code, city } = address ?? {}
  const place = [code, city].filter(Boolean).join(' ')
  return [street, place].filter(Boolean).join(', ')
}

const characters = new Map([
  ['amp', '&'],
  ['apos', "'"],
  ['lt', '<'],
  ['gt', '>'],
  ['quot', '"'],
  ['nbsp', '\u00a0'],
])

/** For plain texts that the server wrote for a page. Other entities stay as they are. */
export const decodeHtmlEntities = (text: string): string =>
  text.replace(/&([a-z]+);/gi, (entity, name: string) => characters.get(name.toLowerCase()) ?? entity)
