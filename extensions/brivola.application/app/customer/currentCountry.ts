import { getExtensionSettings, getVrelSettings } from '@app/settings/selectors'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { readCustomField } from './customFields'
import { getUser } from './selectors'
import type { UserProfile } from './types'

export interface Country {
  /** The two-letter country code, in capitals. */
  cca2: string
  name: string
}

export const CURRENT_COUNTRY_KEY = 'current_country'

/** The chosen country, if it couldn't be stored on the device. It is used until the app closes; the next start asks again. */
let unstored: Country | undefined

export async function setCurrentCountry(country: Country): Promise<void> {
  unstored = (await AsyncStorageUtils.setItem(CURRENT_COUNTRY_KEY, country)) ? undefined : country
}

export const getStoredCountry = () => unstored ?? AsyncStorageUtils.getCachedItem<Partial<Country>>(CURRENT_COUNTRY_KEY, {})

/** Returns a country code in capitals. If the client lets customers choose a country, but not this one, returns an empty string. */
function servedCountry(code: unknown): string {
  const country = typeof code === 'string' ? code.toUpperCase() : ''
  const { enabled, allowed_country_codes: served = [] } = getVrelSettings(getStore().getState(), 'auth')?.setup_screen ?? {}
  return !enabled || !served.length || served.includes(country) ? country : ''
}

/** Returns the code of the country that the customer has chosen, on whichever device, or an empty string. */
export const getChosenCountry = (user?: UserProfile): string => servedCountry(readCustomField(user, CURRENT_COUNTRY_KEY))

/**
 * Returns the country that the client's configuration assumes for everybody, or an empty string. The device doesn't store it as the
 * customer's choice: if the client opens a second country, a later version has no default, and must be able to ask.
 */
export const getDefaultCountry = (): string =>
  servedCountry(getExtensionSettings(getStore().getState(), 'tarvik.auth').defaultCountryCode)

/**
 * Returns the code of the country in which the customer uses the app, or an empty string. The device's country comes first: it is
 * sent with each request, so the content and its prices are for this country. At each start and login, `syncCurrentCountry`
 * replaces it with the customer's choice. If this version doesn't support that choice, content and prices are for the default
 * country. The address comes last, because it only says where the customer lives.
 */
export function getCurrentCountry(): string {
  const state = getStore()?.getState()
  if (!state) return getStoredCountry()?.cca2 ?? ''
  const user = getUser(state)
  return (
    servedCountry(getStoredCountry()?.cca2) ||
    getDefaultCountry() ||
    getChosenCountry(user) ||
    servedCountry(user?.address?.country)
  )
}

export const noCountry: Country = { cca2: '', name: '' }
