import { showAlert } from '@app/device/alert'
import { getExtension } from '@app/framework'
import { type AnyComponent, bindStyle, type Styled, Text, TouchableOpacity, View } from '@app/kit'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useState } from 'react'
import type { CodeRead } from 'tarvik.camera/app/cameras'
import { useFirstRead } from 'tarvik.camera/app/useFirstRead'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { QR_CODE_ICON } from 'tarvik.core-ui/app/pictures/packaged'
import { setQrCodeAnimationShowCount } from 'tarvik.loyalty/app/state/reducer'
import { getQrCodeAnimationShowCount } from 'tarvik.loyalty/app/state/selectors'
import focusFrame from '../assets/images/focus-frame.png'
import { BottomButton } from '../BottomButton'
import { ext } from '../names'
import { t } from '../texts'

interface ReceiptCodeScannerProps {
  /** A busy handler returns `false`, and gets the code again later. */
  onQRCodeScanned: (code: CodeRead) => unknown
  navigateToScanInvoiceScreen: () => void
  instructions: string
  /** If this is "coupon", the scanner doesn't offer to take a photo. */
  action?: string
  invoiceEnabled?: boolean
  invoiceFallbackEnabled?: boolean
}

type CameraParts = Partial<Record<'CodeCamera' | 'ScanExplanation', AnyComponent>>

const qrCodes = ['qr']
const SHOWN_WITH_EXPLANATION = 3
const EXPLANATION_TEXT_AFTER_MS = 2700
const PHOTO_OFFERED_AFTER_MS = 10_000

/** Shows the camera that reads a receipt's code, with instructions. */
export const ReceiptCodeScanner = bindStyle(ext('QRCodeScanner'))<ReceiptCodeScannerProps>(props => {
  const { CodeCamera, ScanExplanation } = getExtension<CameraParts>('tarvik.camera') ?? {}
  const [isAuthorized, setAuthorized] = useState(false)
  const explanation = useExplanation()
  const read = useFirstRead((code: CodeRead) => {
    explanation.close()
    return props.onQRCodeScanned(code)
  })
  return (
    <View testID="receiptScanner" style={{ flex: 1 }}>
      {isAuthorized && (
        <View accessible styleName="horizontal v-center h-center md-gutter">
          <FastImage source={QR_CODE_ICON} style={props.style.instructionImage} />
          <Text style={{ flexShrink: 1 }}>{props.instructions}</Text>
        </View>
      )}
      <View style={cameraArea}>
        {CodeCamera && <CodeCamera codeTypes={qrCodes} onCodeRead={read} onAuthorizationChanged={setAuthorized} />}
        {isAuthorized && (
          <View pointerEvents="none" style={frame}>
            <FastImage source={focusFrame} style={{ flex: 1, width: '100%', resizeMode: 'contain', tintColor: 'white' }} />
          </View>
        )}
        {isAuthorized && explanation.isOpen && ScanExplanation && (
          <ScanExplanation
            text={t('qrCodeScanner.animationUnderstoodText')}
            textAfter={EXPLANATION_TEXT_AFTER_MS}
            onPress={explanation.close}
          />
        )}
      </View>
      {isAuthorized && props.action !== 'coupon' && <PhotoOffer {...props} />}
    </View>
  )
})

const cameraArea = { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' }
const frame = { position: 'absolute', width: '65%', height: '65%' }

/** Shows the explanation the first few times that a customer opens the scanner. */
function useExplanation() {
  const dispatch = useDispatch()
  const { count } = useSelector(getQrCodeAnimationShowCount) ?? { count: 0 }
  const [isWanted, setWanted] = useState(true)
  useEffect(() => {
    dispatch(setQrCodeAnimationShowCount())
  }, [dispatch])
  return { isOpen: isWanted && count <= SHOWN_WITH_EXPLANATION, close: () => setWanted(false) }
}

function ask(question: 'askForNoQrCodeConfirmation' | 'askForCantScanQrCodeConfirmation', onSubmit: () => void) {
  showAlert(t(`${question}Title`), t(`${question}Text`), [
    { text: t(`${question}Cancel`), style: 'cancel' },
    { text: t(`${question}Submit`), onPress: onSubmit },
  ])
}

/** Offers to take a photo, for receipts without a readable code. */
function PhotoOffer({
  invoiceEnabled,
  invoiceFallbackEnabled,
  navigateToScanInvoiceScreen,
  style,
}: ReceiptCodeScannerProps & Styled<'tarvik.invoice.QRCodeScanner'>) {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PHOTO_OFFERED_AFTER_MS)
    return () => clearTimeout(timer)
  }, [])
  if (invoiceEnabled) {
    return (
      <BottomButton testID="receiptScanner.noCode" onPress={() => ask('askForNoQrCodeConfirmation', navigateToScanInvoiceScreen)}>
        {t('noQRCodeOnReceiptButtonText')}
      </BottomButton>
    )
  }
  if (!invoiceFallbackEnabled) return null
  const color = isLate ? style.rksvFallbackTextColorActivated : style.rksvFallbackTextColorDeactivated
  return (
    <TouchableOpacity
      testID="receiptScanner.cantScan"
      accessibilityRole="button"
      disabled={!isLate}
      aria-hidden={!isLate}
      onPress={() => ask('askForCantScanQrCodeConfirmation', navigateToScanInvoiceScreen)}
    >
      <Text styleName="h-center md-gutter" style={{ color, fontWeight: 'bold' }}>
        {t('qrCodeScanner.invoiceFallbackText')}
      </Text>
    </TouchableOpacity>
  )
}
