import { showAlert } from '@app/device/alert'
import { getStore } from 'brivola.redux/app/store'
import { getModalQueue, openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { t } from '../../texts'

/** The server thinks that the customer has an account on this device. */
export const showFraudAlert = (goOn: () => void) =>
  showAlert(t('loginFlow.fraudAlertTitle'), t('loginFlow.fraudAlertMessage'), [
    { text: t('loginFlow.fraudAlertContinueButtonText'), onPress: goOn },
    { text: t('loginFlow.fraudAlertCloseButtonText'), style: 'cancel' },
  ])

/** Whoever uses the app without an account loses what he collected when he signs in to one. True when he wants that. */
export function confirmAccountChange(): Promise<boolean> {
  const { dispatch, getState, subscribe } = getStore()
  const text = (name: 'title' | 'message' | 'confirmButtonText' | 'cancelButtonText') =>
    t(`deviceLogin.loginConfirmationModal.${name}`)
  return new Promise(resolve => {
    const dialog = {
      title: text('title'),
      message: text('message'),
      buttons: [
        { type: 'primary', label: text('confirmButtonText'), onPress: () => resolve(true) },
        { type: 'link', label: text('cancelButtonText'), onPress: () => resolve(false) },
      ],
    }
    dispatch(openInGlobalModal('GlobalModalView', dialog))
    // The back button closes the dialog without an answer.
    const stop = subscribe(() => {
      if (getModalQueue(getState()).queue.some(({ componentProps }) => componentProps === dialog)) return
      stop()
      resolve(false)
    })
  })
}
