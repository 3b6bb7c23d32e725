import { showAlert } from '@app/device/alert'
import { I18n } from 'brivola.i18n/app/I18n'
import { NavigationStacks } from 'brivola.navigation/app/stacks/NavigationStacks'
import { AsyncStorageUtils } from 'tarvik.vrelmont/app/storage/AsyncStorageUtils'
import { NAV_APP_SCREENS_STACK } from '../constants'
import { ext } from '../names'
import { authService } from '../requests/authService'
import { t } from '../texts'
import { resolveCountryInfo } from './countryInfo'
import { type Country, getCurrentCountry } from './currentCountry'
import { setupScreenSettings } from './setupScreenSettings'

/** Countries that may have a sentence of their own ("in der Schweiz"). */
const withOwnQuestion = ['DE', 'CH', 'SI', 'AT', 'ES', 'HR', 'HU']

function questionFor({ cca2, name }: Country): string {
  const own = withOwnQuestion.includes(cca2)
    ? I18n.t(ext(`gussedCountryAlert.message.${cca2}`), { country: name, defaultValue: '' })
    : ''
  return own || t('gussedCountryAlert.message.default', { country: name })
}

const openSetup = () => NavigationStacks.openStack(NAV_APP_SCREENS_STACK, { allowGuessedCountry: true }, ext('SetupScreen'))

/** Offers the country in which the device seems to be, when it is another than the customer's. */
export async function handleGuessedCountry(): Promise<void> {
  const code = await authService.guessCountry()
  if (!setupScreenSettings.getAllowedCountryCodes().includes(code) || code === getCurrentCountry()) return
  const country = await resolveCountryInfo(code)
  if (!country?.cca2) return
  showAlert(t('gussedCountryAlert.title'), questionFor(country), [
    { text: t('gussedCountryAlert.confirmButtonText'), isPreferred: true, onPress: openSetup },
    { text: t('gussedCountryAlert.cancelButtonText'), style: 'cancel' },
    {
      text: t('gussedCountryAlert.doNotAsk'),
      onPress: () => AsyncStorageUtils.setItem('disable_guessed_country_alert', true),
    },
  ])
}
