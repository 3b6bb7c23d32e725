import { showAlert } from '@app/device/alert'
import { useOnce } from '@app/framework'
import { Screen } from '@app/kit'
import { kindOf } from '@app/resources'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { goBack } from 'brivola.navigation/app/routing/container'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { FullScreenSpinner } from 'tarvik.core-ui/app/FullScreenSpinner'
import { delayedAlert } from 'tarvik.vrelmont/app/dialogs/alerts'
import { getScanner, SECOND_CODE_MS } from '../scanning/getScanner'
import { reloadInBackground } from '../state/performReload'
import { t } from '../texts'
import { type CouponAnswer, explainAnswer, readStampCoupon, redeemStampCoupon } from './stampCoupon'

type ScanProps = ScreenProps<{ onDone?: () => void }>

/** Redeems the first coupon that the camera recognises, then closes the screen. */
function useCouponScan(props: ScanProps) {
  const dispatch = useDispatch()
  const { onDone } = getRouteParams(props)
  const [isLoading, setLoading] = useState(false)
  // While a code is in view, the scanner reports it again and again. Only the first report counts.
  const isHandling = useRef(false)
  const isHere = useIsHere()
  const leave = () => {
    if (isHere()) goBack()
  }

  async function redeem(code: string) {
    setLoading(true)
    const answer = await redeemStampCoupon(code).catch((error): CouponAnswer => {
      console.warn('Error occurred while trying to redeem stamp card coupon: ', kindOf(error))
      return error as CouponAnswer
    })
    if (answer.success && typeof onDone === 'function') onDone()
    // Reloads the data even after an error, because the customer may have received the stamp anyway: the response may have been
    // lost, or the server has rejected the code because an earlier request had already redeemed it.
    dispatch(reloadInBackground())
    delayedAlert(...explainAnswer(answer))
    leave()
    setLoading(false)
    isHandling.current = false
  }

  function read({ data = '' }: { data?: string }) {
    if (isHandling.current) return console.warn('onQrCodeScan already called. Ignoring call.')
    const code = readStampCoupon(data)
    if (!code) {
      console.warn(`Malformed coupon url scanned: ${data.length} characters`)
      return void setTimeout(explainOther, SECOND_CODE_MS)
    }
    isHandling.current = true
    void redeem(code)
  }

  /** Beside the coupon, there may be another code, such as a link to the app. It only brings a message if it is the only one. */
  function explainOther() {
    if (isHandling.current || !isHere()) return
    isHandling.current = true
    const [title, message] = [t('stampPassScanScreen.couponBadCodeTitle'), t('stampPassScanScreen.couponBadCodeMessage')]
    showAlert(title, message, [{ text: 'OK', onPress: leave }])
  }
  return { isLoading, read, leave }
}

/** Scans the QR code of a coupon that adds a stamp to the customer's card. */
export default function StampPassScanScreen(props: ScanProps) {
  const { isLoading, read, leave } = useCouponScan(props)
  const Scanner = getScanner()
  useOnce(() => {
    if (Scanner) return
    console.warn('StampPassScanScreen can not be shown, camera extension not found.')
    leave()
  })
  if (!Scanner) return null
  return (
    <Screen testID="screen.stampPassScan">
      <Scanner onQRCodeScanned={read} instructions={t('stampPassScanScreen.instructions')} />
      <FullScreenSpinner visible={isLoading} />
    </Screen>
  )
}
