import { languageConfig } from '@app/client'
import { showAlert } from '@app/device/alert'
import type { Dispatch } from '@app/resources'
import { I18n } from 'brivola.i18n/app/I18n'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { ext } from '../names'
import { authService } from '../requests/authService'
import { getVrelSettings } from '../state/selectors'
import type { UserProfile } from '../state/types'
import { t } from '../texts'
import { changeAppLocale } from './changeAppLocale'

const languageName = (locale: string) => I18n.t(ext(`selectLanguageScreen.${locale}`), { defaultValue: '' })

function askForLanguage(appLocale: string, userLocale: string) {
  const languages = { appLanguage: languageName(appLocale), userLanguage: languageName(userLocale) }
  showAlert(t('languageAlert.title'), t('languageAlert.message', languages), [
    { text: t('languageAlert.confirmText', languages), onPress: () => changeAppLocale(userLocale) },
    { text: t('languageAlert.cancelText', languages), onPress: () => authService.updateLocale(appLocale) },
  ])
}

/** The language stored for the customer follows the app's, unless he is asked and wants it the other way round. */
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
