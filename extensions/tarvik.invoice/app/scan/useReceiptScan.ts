import { showAlert } from '@app/device/alert'
import { invalidate, kindOf } from '@app/resources'
import { getClientId } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { useIsFocused } from '@react-navigation/native'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useRef, useState } from 'react'
import { redeemCoupon } from 'tarvik.loyalty/app/coupon/redeemCoupon'
import { SECOND_CODE_MS } from 'tarvik.loyalty/app/scanning/getScanner'
import { t as clubText } from 'tarvik.loyalty/app/texts'
import { delayedAlert } from 'tarvik.vrelmont/app/dialogs/alerts'
import { isGlobalModalOpen, openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { useLeaveReceipt } from '../leaveReceipt'
import { DIGITAL_RECEIPTS_SCHEMA, ext } from '../names'
import { congratulateOnReceipt, explainFailure } from '../redemption'
import { redeemFiscalReceipt } from '../requests'
import { t } from '../texts'
import { type AcceptedCodes, readScannedCode } from './readScannedCode'

const CONGRATS_DELAY_MS = 1000
/** A credited code is ignored until it has been out of view for this time. */
const IGNORED_MS = 10_000

export interface ReceiptScanOptions extends AcceptedCodes {
  /** If this is "coupon", the texts don't mention receipts. */
  action?: string
  /** The client also accepts photos of receipts. If a code can't be read, the customer can take one. */
  invoiceEnabled?: boolean
  /** Redeems coupons in a dialog on top of the app instead of on this screen. */
  handleInGlobalModal?: boolean
  /** Called when the customer has closed the message about a redeemed or refused receipt or coupon. */
  onDone?: () => void
}

/** Handles one code at a time. Until the customer has closed its message, other receipts and coupons have to wait. */
export function useReceiptScan(options: ReceiptScanOptions) {
  const { action, invoiceEnabled, handleInGlobalModal, onDone } = options
  const dispatch = useDispatch()
  const settings = useSelector(state => getVrelSettings(state, 'loyalty'))
  const isModalOpen = useSelector(isGlobalModalOpen)
  const isActive = useIsFocused()
  const { stepBack, isInFront } = useLeaveReceipt()
  const [isLoading, setLoading] = useState(false)
  const isHandling = useRef(false)
  const lastText = useRef<string>(undefined)
  const ignored = useRef({ texts: new Set<string>(), until: 0 })

  // After the congratulations dialog, the receipt is often still in front of the camera. Its code is ignored then. If the customer
  // scans it again later, they read that it was already credited.
  useEffect(() => {
    if (isModalOpen || !lastText.current) return
    ignored.current.texts.add(lastText.current)
    ignored.current.until = performance.now() + IGNORED_MS
  }, [isModalOpen])
  useEffect(() => {
    if (isActive) return
    isHandling.current = false
    ignored.current.texts.clear()
  }, [isActive])

  const release = () => {
    isHandling.current = false
  }
  const done = () => {
    // `onDone` closes the visible screen, so it is only called while the scanner is visible.
    if (typeof onDone === 'function' && isInFront()) onDone()
    release()
  }
  function finishReceipt() {
    done()
    if (invoiceEnabled) stepBack()
  }
  function takePhoto(params: { rawRksvBon?: string } = {}) {
    stepBack()
    NavigationStacks.openStack(NAV_APP_SCREENS_STACK, { ...params, isOpenInNavStack: true }, ext('ScanInvoiceScreen'))
    release()
  }

  async function redeemReceipt(receipt: string) {
    setLoading(true)
    try {
      const answer = await redeemFiscalReceipt({ receipt })
      if (answer.success) congratulateOnReceipt(dispatch, answer, finishReceipt, CONGRATS_DELAY_MS)
      else if (answer.code === 'RKSV_REQUIRE_IMAGE_VALIDATION')
        explainFailure(dispatch, answer, () => takePhoto({ rawRksvBon: receipt }))
      else {
        explainFailure(dispatch, answer, finishReceipt)
        // If the server still has to check the receipt, it brings no points yet, but is already in the list.
        dispatch(invalidate(DIGITAL_RECEIPTS_SCHEMA))
      }
    } catch (error) {
      console.warn('The receipt could not be redeemed', kindOf(error))
      explainFailure(dispatch, error, finishReceipt)
    }
    setLoading(false)
  }

  async function takeCoupon(code: string) {
    if (handleInGlobalModal) {
      stepBack()
      release()
      return void dispatch(openInGlobalModal('CouponRedeemModal', { code }))
    }
    setLoading(true)
    await dispatch(redeemCoupon(code, getClientId(), done))
    setLoading(false)
  }

  function offerPhoto() {
    const cancel = () => {
      stepBack()
      release()
    }
    delayedAlert(t('askForReceiptUploadAlertTitle'), t('askForReceiptUploadAlertText'), [
      { text: t('askForReceiptUploadAlertSubmit'), onPress: () => takePhoto() },
      { text: t('askForReceiptUploadAlertCancel'), style: 'cancel', onPress: cancel },
    ])
  }

  function isIgnored(text: string): boolean {
    const { texts, until } = ignored.current
    const now = performance.now()
    if (now >= until) texts.clear()
    if (!texts.has(text)) return false
    ignored.current.until = now + IGNORED_MS
    return true
  }

  function read({ data: text = '' }: { data?: string }): boolean {
    // After "OK", the camera may still read a code while this screen closes.
    if (!isInFront()) return true
    if (isIgnored(text)) return false
    const scanned = readScannedCode(text, options, settings)
    if (scanned.kind === 'other') return readOther(text)
    // Another receipt or coupon gets its turn later. The same one doesn't: a refused receipt would be sent a second time.
    if (isHandling.current) return text === lastText.current
    isHandling.current = true
    lastText.current = text
    if (scanned.kind === 'coupon') void takeCoupon(scanned.code)
    else void redeemReceipt(text)
    return true
  }

  /** Many receipts have a second code, such as a survey. It only brings a message if the camera doesn't also see the first one. */
  function readOther(text: string): boolean {
    if (isHandling.current) return true
    if (ignored.current.texts.size > 0) return false
    setTimeout(() => {
      if (!isHandling.current && isInFront()) explainOther(text)
    }, SECOND_CODE_MS)
    return true
  }

  function explainOther(text: string) {
    isHandling.current = true
    console.log(`A code of ${text.length} characters is neither a receipt nor a coupon`)
    const ok = [{ text: 'OK', onPress: release }]
    if (action === 'coupon')
      showAlert(clubText('stampPassScanScreen.couponBadCodeTitle'), clubText('stampPassScanScreen.couponBadCodeMessage'), ok)
    else if (invoiceEnabled) offerPhoto()
    else showAlert(t('codeNotSupportedTitle'), t('codeNotSupportedMessage'), ok)
  }
  return { isActive, isModalOpen, isLoading, read, takePhoto }
}
