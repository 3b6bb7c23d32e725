import { showAlert } from '@app/device/alert'
import { announceChange } from '@app/resources'
import {
  type Country,
  getChosenCountry,
  getCurrentCountry,
  getDefaultCountry,
  getStoredCountry,
  setCurrentCountry,
} from 'brivola.application/app/customer/currentCountry'
import { isDeviceUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { I18n } from 'brivola.i18n/app/I18n'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks, openInModal } from 'brivola.navigation/app/routing/stacks'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { isModalStackOpen } from '../gates/openGate'
import { offerRestart, syncLocaleWithCountry } from '../language/appLanguage'
import { authService } from '../login/authService'
import { ext } from '../names'
import { updateHiddenShortcuts } from '../protectedScreens/hiddenShortcuts'
import { t } from '../texts'
import { resolveCountryInfo } from './countryInfo'
import { setupScreenSettings } from './setupScreenSettings'

/**
 * For these countries, the question "Are you currently in …?" can have its own text, because some need an article ("in der
 * Schweiz").
 */
const countriesWithText = ['DE', 'CH', 'SI', 'AT', 'ES', 'HR', 'HU']

function questionFor({ cca2, name }: Country): string {
  const special = countriesWithText.includes(cca2)
    ? I18n.t(ext(`gussedCountryAlert.message.${cca2}`), { country: name, defaultValue: '' })
    : ''
  return special || t('gussedCountryAlert.message.default', { country: name })
}

function openSetup() {
  const params = { allowGuessedCountry: true }
  // Opening another stack would close the modal screens, with what the customer has typed there.
  if (isModalStackOpen()) openInModal(ext('SetupScreen'), params)
  else NavigationStacks.openStack(NAV_APP_SCREENS_STACK, params, ext('SetupScreen'))
}

/** Prevents that the app asks again whenever the profile loads after a failure. Phones often keep an app open for days. */
let wasAsked = false

/** If the device seems to be in another country than the customer's, offers to change the country. */
export async function handleGuessedCountry(): Promise<void> {
  const code = await authService.guessCountry()
  if (!setupScreenSettings.getAllowedCountryCodes().includes(code) || code === getCurrentCountry()) return
  const country = await resolveCountryInfo(code)
  if (!country?.cca2 || wasAsked) return
  wasAsked = true
  showAlert(t('gussedCountryAlert.title'), questionFor(country), [
    { text: t('gussedCountryAlert.confirmButtonText'), isPreferred: true, onPress: openSetup },
    { text: t('gussedCountryAlert.cancelButtonText'), style: 'cancel' },
    {
      text: t('gussedCountryAlert.doNotAsk'),
      onPress: () => AsyncStorageUtils.setItem('disable_guessed_country_alert', true),
    },
  ])
}

export const isCountryCodeSupported = (code: string): boolean => setupScreenSettings.getAllowedCountryCodes().includes(code)

/**
 * Returns the customer's country, unless it is already stored, only the client's default, or not supported. Customers without an
 * account only use this device, so its own country is their latest choice.
 */
async function findNewCountry(user?: UserProfile): Promise<Country | undefined> {
  const chosen = (!isDeviceUser(user) && getChosenCountry(user)) || getCurrentCountry()
  const code = chosen || setupScreenSettings.getOnlyCountryCode() || ''
  if (!setupScreenSettings.isEnabled() || code === (getStoredCountry()?.cca2 ?? getDefaultCountry())) return undefined
  return isCountryCodeSupported(code) ? resolveCountryInfo(code) : undefined
}

/**
 * If the customer's country has changed, stores it and changes to its language. Otherwise, checks whether the device is in a
 * different country.
 */
export async function syncCurrentCountry(user?: UserProfile): Promise<void> {
  const country = await findNewCountry(user)
  if (!country?.cca2) {
    handleGuessedCountry()
    return
  }
  const { cca2, name } = country
  await setCurrentCountry({ cca2, name })
  getStore().dispatch(announceChange('language'))
  getStore().dispatch(updateHiddenShortcuts())
  await syncLocaleWithCountry(cca2, user?.locale, locale => offerRestart(locale, name))
}
