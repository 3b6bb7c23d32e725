import { showAlert } from '@app/device/alert'
import { t } from '../../texts'

/** Shown if the server suspects that the customer already has an account on this device. */
export const showFraudAlert = (goOn: () => void) =>
  showAlert(t('loginFlow.fraudAlertTitle'), t('loginFlow.fraudAlertMessage'), [
    { text: t('loginFlow.fraudAlertContinueButtonText'), onPress: goOn },
    { text: t('loginFlow.fraudAlertCloseButtonText'), style: 'cancel' },
  ])
