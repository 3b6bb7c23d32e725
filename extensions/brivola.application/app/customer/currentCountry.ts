import { getExtensionSettings } from '@app/settings/selectors'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { readCustomField } from './customFields'
import { getUser } from './selectors'

export interface Country {
  /** Two letters, upper case. */
  cca2: string
  name: string
}

export const CURRENT_COUNTRY_KEY = 'current_country'

/** Storage may fail: then the choice holds for this run, and is asked for again with the next start. */
let unstored: Country | undefined

export async function setCurrentCountry(country: Country): Promise<void> {
  unstored = (await AsyncStorageUtils.setItem(CURRENT_COUNTRY_KEY, country)) ? undefined : country
}

export const getStoredCountry = () => unstored ?? AsyncStorageUtils.getCachedItem<Partial<Country>>(CURRENT_COUNTRY_KEY, {})

/** The code of the customer's country: what he chose, where he lives, what the device remembers, what the client starts with. */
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
