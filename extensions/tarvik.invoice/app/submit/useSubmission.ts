import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { invalidate, isLost, kindOf, mayHaveWorked, readFailure, requestFailure, watchList } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { getActionMessage } from 'tarvik.loyalty/app/congrats/showCongratsModal'
import { buttonsFor } from 'tarvik.loyalty/app/points/HistoryButton'
import { isMaybeReceived } from 'tarvik.loyalty/app/points/retryIfLost'
import type { EventAnswer } from 'tarvik.loyalty/app/records'
import { reloadInBackground } from 'tarvik.loyalty/app/state/performReload'
import { showAlertWithTime } from 'tarvik.vrelmont/app/dialogs/alerts'
import { alertError, getStatusCode } from 'tarvik.vrelmont/app/errors/errorTexts'
import { useLeaveReceipt } from '../leaveReceipt'
import { DIGITAL_RECEIPTS_SCHEMA, ext, RECEIPT_ARCHIVE_SCHEMA } from '../names'
import type { PhotoParams } from '../photo/ReceiptPhotoScreen'
import type { ReceiptFile } from '../receipts'
import { congratulateOnReceipt, explainFailure } from '../redemption'
import { archiveReceipt, redeemFiscalReceipt, uploadReceipt } from '../requests'
import { fetchArchivedReceipts, getArchivedReceipts } from '../state'
import { errorMessages, errorTitles, t } from '../texts'
import { markSending } from './lostReceipt'

const LIMIT_REACHED = 'RECEIPT_THROTTLE_LIMIT_REACHED'

/**
 * The server responds with this status if it has accepted the receipt. After another successful status, such as 200, the response
 * needs `actions`. Otherwise, the customer sees an error message, but the screen closes, and the form forgets their entries.
 */
const ACCEPTED = 201

interface Receipt extends PhotoParams {
  data: ReceiptFile
  userMessage: string
  /** Undefined if the client doesn't ask for the number of products. */
  productCount?: string
  /** Called once the receipt has been uploaded, so that the form can forget what the customer has entered. */
  onSent: () => void
}

/**
 * Returns a function that sends a scanned, archived or photographed receipt. If the request fails, the screen stays open, and the
 * customer can send it again.
 */
export function useSubmission({ data, userMessage, productCount, onSent, ...receipt }: Receipt) {
  const { rawRksvBon, isReceiptArchive, isOpenInNavStack } = receipt
  const dispatch = useDispatch()
  const { finish } = useLeaveReceipt()
  const { isBusy, run } = useBusy()
  const leave = () => finish(isOpenInNavStack)
  const schema = isReceiptArchive ? RECEIPT_ARCHIVE_SCHEMA : DIGITAL_RECEIPTS_SCHEMA

  async function redeem(receipt: string) {
    const answer = await redeemFiscalReceipt({ receipt, image: data.base64 })
    // Without an error code, the request has failed because of a fault on the server, not because the receipt is invalid.
    if (!answer.success && !answer.code) throw answer
    if (answer.success) congratulateOnReceipt(dispatch, answer, leave)
    else explainFailure(dispatch, answer, leave)
  }

  async function upload() {
    const fields = {
      exif: data.exif,
      user_message: userMessage || undefined,
      product_count: productCount && Number.parseInt(productCount, 10),
    }
    const { status, content } = await uploadReceipt(data, fields)
    if (content.code === LIMIT_REACHED) throw requestFailure('refused', status, content)
    const message = getActionMessage(content.actions)
    const hasActions = Object.keys(content.actions ?? {}).length > 0
    const isAccepted = status === ACCEPTED || (hasActions && !content.code)
    const [title, text] = isAccepted
      ? [t('receiptUploadSuccessDialogTitle'), t('receiptUploadSuccessDialogText')]
      : [t('errorMessages.unexpectedErrorTitle'), t('errorMessages.unexpectedErrorText')]
    const close = () => {
      if (hasActions) dispatch(reloadInBackground())
      leave()
    }
    showAlert(message ? 'Info' : title, message || text, [{ text: 'Ok', onPress: close }])
  }

  async function archive() {
    const findNew = dispatch(watchList(getArchivedReceipts, fetchArchivedReceipts))
    await archiveReceipt(data).catch(async error => {
      // If the response was lost, but the photo is in the archive, the request has succeeded.
      if (!isLost(error) || !(await findNew()).length) throw error
    })
    leave()
  }

  function explain(error: unknown) {
    console.warn('The receipt could not be sent', kindOf(error))
    // Reloads the points, because the server may have added some even though its response was lost.
    if (rawRksvBon) dispatch(reloadInBackground())
    if (getStatusCode(error) !== LIMIT_REACHED) {
      // The app can't find out whether the server has received the photo. Reloading the lists lets the customer check.
      const isUnclear = mayHaveWorked(error) && !rawRksvBon
      if (isUnclear) dispatch(invalidate(schema))
      const hint = isUnclear && t(isReceiptArchive ? 'maybeArchivedText' : 'maybeUploadedText')
      return alertError(error, { errorTitles, errorMessages }, hint, buttonsFor(isMaybeReceived(error)))
    }
    const title = ext('receiptLimitReachedDialogTitle')
    const texts = { noTimeWait: title, withTimeWait: ext('receiptLimitReachedWithTimeWaitDialogText') }
    showAlertWithTime(readFailure<EventAnswer>(error).answer?.wait, title, texts)
  }

  function submit() {
    if (productCount === '') {
      return showAlert(t('invoiceSubmitScreen.noProductCountTitle'), t('invoiceSubmitScreen.noProductCountText'))
    }
    run(async () => {
      markSending(true)
      try {
        if (rawRksvBon) await redeem(rawRksvBon)
        else if (isReceiptArchive) await archive()
        else {
          await upload()
          onSent()
        }
        // Lists with this receipt reload when they are next shown.
        dispatch(invalidate(schema))
        return 'leaving'
      } catch (error) {
        return explain(error)
      } finally {
        markSending(false)
      }
    })
  }
  return { isBusy, submit }
}
