import { getExtensionSettings } from '@app/settings/selectors'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { readCustomField } from './customFields'
import { getUser } from './selectors'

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

/**
 * Returns the country code from the first source that has one: the customer's choice, their address, the device's storage, the
 * client's default.
 */
export function getCurrentCountry(): string {
  const state = getStore()?.getState()
  const user = state ? getUser(state) : undefined
  const chosen = user && readCustomField(user, CURRENT_COUNTRY_KEY)
  if (chosen && typeof chosen === 'string') return chosen.toUpperCase()
  return (
    user?.address?.country ||
    getStoredCountry()?.cca2 ||
    (state && getExtensionSettings(state, 'tarvik.auth').defaultCountryCode) ||
    ''
  )
}

export const noCountry: Country = { cca2: '', name: '' }
