import { showAlert } from '@app/device/alert'
import { storage } from '@app/device/storage'
import type { Dispatch } from '@app/resources'
import { languageConfig } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { restartApp } from 'brivola.application/app/state/actions'
import { I18n } from 'brivola.i18n/app/I18n'
import { SELECTED_LOCALE_KEY } from 'brivola.i18n/app/locale/resolveLocale'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { hasSupportedLocales, setupScreenSettings } from '../country/setupScreenSettings'
import { authService } from '../login/authService'
import { ext } from '../names'
import { t } from '../texts'

/** Stores the language for the next app start. Returns false if that fails. */
export async function storeAppLocale(locale: string): Promise<boolean> {
  try {
    await storage.multiSet([
      [SELECTED_LOCALE_KEY, locale],
      ['language_changed', 'yes'],
    ])
  } catch {
    console.warn('"selected_locale" and "language_changed" could not be stored: the app keeps its language.')
    return false
  }
  return true
}

/** Restarts the app in another language. If the language can't be stored, returns false and doesn't restart. */
export async function changeAppLocale(locale: string): Promise<boolean> {
  if (!(await storeAppLocale(locale))) return false
  getStore().dispatch(restartApp())
  return true
}

/**
 * Asks customers to restart the app in the language of their new country. Returns false if that language can't be stored: a restart
 * wouldn't change it.
 */
export async function offerRestart(locale: string, country: string): Promise<boolean> {
  // Stored before the question, because customers may restart the app themselves, instead of pressing the button.
  if (!(await storeAppLocale(locale))) return false
  showAlert(t('setupScreen.restartTitle'), t('setupScreen.restartMessage', { country }), [
    { text: t('setupScreen.restartConfirmText'), onPress: () => changeAppLocale(locale) },
  ])
  return true
}

const localesOf = (country: string): string[] => setupScreenSettings.getCountriesConfig()[country]?.locales ?? []

export const shouldChangeLocale = (country: string, locale: string): boolean => !localesOf(country).includes(locale)

/** Calls `change` with the country's language: `locale`, if it is one of them, or else the first. By default, restarts the app. */
export function syncLocaleWithCountry(
  country: string,
  locale = '',
  change: (locale: string) => Promise<boolean> = changeAppLocale,
): Promise<boolean> | undefined {
  const locales = localesOf(country)
  const target = locales.includes(locale) ? locale : locales[0]
  if (!target || !hasSupportedLocales([target])) {
    console.warn(`Resolved locale, ${target}, is not supported by the app`)
    return undefined
  }
  return change(target)
}

const languageName = (locale: string) => I18n.t(ext(`selectLanguageScreen.${locale}`), { defaultValue: '' })

function askForLanguage(appLocale: string, userLocale: string) {
  const languages = { appLanguage: languageName(appLocale), userLanguage: languageName(userLocale) }
  showAlert(t('languageAlert.title'), t('languageAlert.message', languages), [
    { text: t('languageAlert.confirmText', languages), onPress: () => changeAppLocale(userLocale) },
    { text: t('languageAlert.cancelText', languages), onPress: () => authService.updateLocale(appLocale) },
  ])
}

/** Changes the language in the customer's profile to the app's. Depending on the client's settings, asks the customer first. */
export function updateUserLocale(
  _dispatch: Dispatch,
  user?: UserProfile,
  locale?: string,
  ask = true,
): Promise<unknown> | undefined {
  const state = getStore().getState()
  const appLocale = locale || selectors.getSelectedLocale(state)
  const userLocale = user?.locale ?? ''
  if (userLocale === appLocale) return Promise.resolve()
  const mayAsk = ask && getVrelSettings(state, 'auth')?.check_for_different_server_language_enabled
  if (!mayAsk || !languageConfig.supported_languages.includes(userLocale)) return authService.updateLocale(appLocale)
  askForLanguage(appLocale, userLocale)
  return undefined
}
