import { receivedLinks } from '@app/device/received-links'
import { onStoredElsewhere } from '@app/device/storage/otherTabs'
import { languageConfig } from '@app/settings'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { restartApp } from 'brivola.application/app/state/actions'
import { SELECTED_LOCALE_KEY } from 'brivola.i18n/app/locale/resolveLocale'
import { changeLanguage, selectors } from 'brivola.i18n/app/state'
import { stopWriting } from 'brivola.persist/app/persistence'
import { getStore } from 'brivola.redux/app/store'
import { getStorageKey, readToken } from './storedSession'

/** Restarts the app when the customer signs in or out in another browser tab. Stops storing the old state first. */
const followSession = () =>
  onStoredElsewhere(getStorageKey(), text => {
    const { dispatch, getState } = getStore()
    const token = getAccessToken(getState()) ?? ''
    if (readToken(text) === token) return
    // A link that still waits for a connection was for the customer who is now signed out.
    if (token) receivedLinks.forget()
    stopWriting()
    dispatch(restartApp())
  })

/**
 * If the customer changes the language in one browser tab, the other tabs follow. They don't restart, so that nothing typed is
 * lost.
 */
const followLanguage = () =>
  onStoredElsewhere(SELECTED_LOCALE_KEY, locale => {
    const { dispatch, getState } = getStore()
    const isOther = locale !== selectors.getSelectedLocale(getState())
    if (locale && isOther && languageConfig.supported_languages.includes(locale)) dispatch(changeLanguage(locale))
  })

export function followOtherTabs(): () => void {
  const stops = [followSession(), followLanguage()]
  return () => {
    for (const stop of stops) stop()
  }
}
