import { afterInteractions } from '@app/device/after-interactions'
import type { Dispatch } from '@app/resources'
import { showCongratsModal } from 'tarvik.loyalty/app/congrats/showCongratsModal'
import { buttonsFor } from 'tarvik.loyalty/app/points/HistoryButton'
import { isMaybeReceived } from 'tarvik.loyalty/app/points/retryIfLost'
import type { EventAnswer } from 'tarvik.loyalty/app/records'
import { reloadInBackground } from 'tarvik.loyalty/app/state/performReload'
import { delayedAlert } from 'tarvik.vrelmont/app/dialogs/alerts'
import { getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { errorMessages, errorTitles, t } from './texts'

const textsOf = (answer: unknown): [string, string] =>
  (answer as EventAnswer)?.code === 'THROTTLE_LIMIT_REACHED'
    ? [t('rksvLimitReachedDialogTitle'), t('rksvLimitReachedDialogText')]
    : [getErrorTitle(answer, errorTitles), getErrorMessage(answer, errorMessages)]

/**
 * Shows an alert that explains why a fiscal receipt has earned no points. `answer` is the server's response or a thrown error.
 * Reloads the points, because an earlier request may have redeemed the receipt, but its response was lost.
 */
export function explainFailure(dispatch: Dispatch, answer: unknown, onPress: () => void): void {
  delayedAlert(...textsOf(answer), buttonsFor(isMaybeReceived(answer), onPress))
  dispatch(reloadInBackground())
}

/** Congratulates the customer on the points for a fiscal receipt. Runs `onCongratsDone` when they close the dialog. */
export function congratulateOnReceipt(dispatch: Dispatch, answer: EventAnswer, onCongratsDone: () => void, delay = 0): void {
  const { rksv_bon_id, shop } = answer
  const locationIdentifier = rksv_bon_id ? { rksv_bon_id } : {}
  dispatch(showCongratsModal({ onCongratsDone, responseJson: answer, locationIdentifier, shop }, delay))
  afterInteractions(() => dispatch(reloadInBackground(Boolean(shop?.value), shop?.value, answer)))
}
