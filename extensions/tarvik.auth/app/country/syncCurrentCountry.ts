import { showAlert } from '@app/device/alert'
import type { UserProfile } from '../state/types'
import { t } from '../texts'
import { resolveCountryInfo } from './countryInfo'
import { syncLocaleWithCountry } from './countryLanguage'
import { type Country, getCurrentCountry, getStoredCountry, setCurrentCountry } from './currentCountry'
import { handleGuessedCountry } from './guessedCountry'
import { setupScreenSettings } from './setupScreenSettings'

export const isCountryCodeSupported = (code: string): boolean => setupScreenSettings.getAllowedCountryCodes().includes(code)

/** The signed-in customer's country, when the device does not know it yet and the client serves it. */
async function findNewCountry(): Promise<Country | undefined> {
  const code = getCurrentCountry()
  if (!setupScreenSettings.isEnabled() || code.length !== 2 || code === getStoredCountry()?.cca2) return undefined
  return isCountryCodeSupported(code) ? resolveCountryInfo(code) : undefined
}

/** Takes over the country of the customer who has signed in, and offers its language; else the country he seems to be in. */
export async function syncCurrentCountry(user?: UserProfile): Promise<void> {
  const country = await findNewCountry()
  if (!country?.cca2) {
    handleGuessedCountry()
    return
  }
  const { cca2, name } = country
  await setCurrentCountry({ cca2, name })
  syncLocaleWithCountry(cca2, user?.locale ?? '', (changeLocale, locale) =>
    showAlert(t('setupScreen.restartTitle'), t('setupScreen.restartMessage', { country: name }), [
      { text: t('setupScreen.restartConfirmText'), onPress: () => changeLocale(locale) },
    ]),
  )
}
