import { getVrelSettings } from '@app/settings/selectors'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import dayjs from 'dayjs'
import { COUNTRIES_SETTING, getCountryCodeFromLocale } from './countryFormats'

interface NumberFormat {
  showDecimalPart?: boolean
  isCurrencyFormat?: boolean
  /** Shows exactly this many decimals. */
  decimals?: number
}

const formatters = new Map<string, Intl.NumberFormat>()

/** Returns a cached formatter, because creating one takes longer than formatting a whole list. */
function formatterOf(locale: string, options: Intl.NumberFormatOptions): Intl.NumberFormat {
  const key = locale + JSON.stringify(options)
  const formatter = formatters.get(key) ?? new Intl.NumberFormat(locale, options)
  formatters.set(key, formatter)
  return formatter
}

/** Formats a number as is usual in the customer's country, or for the app's language if the country is unknown. */
export function formatNumberWithLocale(value = 0, { showDecimalPart, isCurrencyFormat, decimals }: NumberFormat = {}): string {
  const number = Number.isNaN(value) ? 0 : value
  const state = getStore().getState()
  if (getVrelSettings(state, 'application')?.number_locale_formatting === false) {
    return decimals === undefined ? String(number) : number.toFixed(decimals)
  }
  const selected = selectors.getSelectedLocale(state) || 'de'
  const country = getCurrentCountry().toUpperCase()
  const isKnown = Object.hasOwn(COUNTRIES_SETTING, country)
  const { locale, currency, minimumFractionDigits } = COUNTRIES_SETTING.getCountry(
    isKnown ? country : getCountryCodeFromLocale(selected),
  )
  return formatterOf(locale || selected, {
    ...(showDecimalPart && { minimumFractionDigits }),
    ...(decimals !== undefined && { minimumFractionDigits: decimals, maximumFractionDigits: decimals }),
    // Sets both limits, because the phones' JavaScript engine doesn't know that some currencies have no decimals.
    ...(isCurrencyFormat && { style: 'currency', currency, minimumFractionDigits, maximumFractionDigits: minimumFractionDigits }),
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

const usualFormats: DateFormats = {
  date: 'DD.MM.YYYY',
  datetime: 'DD.MM.YYYY HH:mm:ss',
  datetimeHHmm: 'DD.MM.YYYY HH:mm',
  dateWithWrittenMonth: 'DD. MMMM YYYY',
  time: 'HH:mm',
}

/** Returns the date formats of the customer's country. */
export const getDateFormat = (): DateFormats => COUNTRIES_SETTING.getCountry(getCurrentCountry()).dateTimeFormats ?? usualFormats

/** Formats a time as is usual in the customer's country. Returns an empty string if the time is missing or can't be read. */
export function formatTime(time: dayjs.ConfigType, form: keyof DateFormats = 'datetime'): string {
  const date = dayjs(time ?? '')
  return date.isValid() ? date.format(getDateFormat()[form]) : ''
}

interface Address {
  street?: string | null
  street_number?: string | null
  city_code?: string | number | null
  city?: string | null
}

/** Returns the street with the house number, as on a parcel. Profiles store them separately. */
export const streetOf = (address?: Address | null): string =>
  address?.street ? [address.street, address.street_number].filter(Boolean).join(' ') : ''

/** Formats an address like "Main Street 1, 1010 Vienna", without missing parts. */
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

/** Decodes common HTML entities in plain texts. Others stay as they are. */
export const decodeHtmlEntities = (text: string): string =>
  text.replace(/&([a-z]+);/gi, (entity, name: string) => characters.get(name.toLowerCase()) ?? entity)
