import { showAlert } from '@app/device/alert'
import { restartApp } from 'brivola.application/app/state/actions'
import { selectors } from 'brivola.i18n/app/state'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { useBusy } from 'tarvik.vrelmont/app/requests/oneAtATime'
import { storeAppLocale } from '../country/changeAppLocale'
import { updateUserLocale } from '../country/updateUserLocale'
import { getUser, isAuthenticated } from '../state/selectors'
import { t } from '../texts'

/** The app speaks another language after a restart only, so the customer is asked first. */
export function useLanguageChoice() {
  const dispatch = useDispatch()
  const current = useSelector(selectors.getSelectedLocale)
  const isSignedIn = useSelector(isAuthenticated)
  const user = useSelector(getUser)
  const [marked, setMarked] = useState(current)
  const { isBusy, run } = useBusy()

  async function change(locale: string) {
    if (await storeAppLocale(locale)) {
      if (isSignedIn) await updateUserLocale(dispatch, user, locale, false)
      dispatch(restartApp())
    } else {
      setMarked(current)
      showAlert(t('errorTitles.unexpectedError'), t('errorMessages.unexpectedError'))
    }
  }

  function choose(locale: string) {
    setMarked(locale)
    if (locale === current) return
    const buttons = [
      { text: t('selectLanguageScreen.alertConfirmButtonText'), onPress: () => run(() => change(locale)) },
      { text: t('selectLanguageScreen.alertCancelButtonText'), style: 'cancel' as const, onPress: () => setMarked(current) },
    ]
    const message = t('selectLanguageScreen.alertConfirmMessage')
    showAlert(t('selectLanguageScreen.alertConfirmText'), message, buttons, { cancelable: true })
  }
  return { marked, isLoading: isBusy, choose }
}
