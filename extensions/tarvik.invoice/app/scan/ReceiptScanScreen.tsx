import { getExtension } from '@app/framework'
import { Screen } from '@app/kit'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { FullScreenSpinner } from 'tarvik.core-ui/app/FullScreenSpinner'
import { t } from '../texts'
import { ReceiptCodeScanner } from './ReceiptCodeScanner'
import { type ReceiptScanOptions, useReceiptScan } from './useReceiptScan'

interface ReceiptScanParams extends ReceiptScanOptions {
  instructions?: string
  /** If the scanner finds no code for some seconds, it offers to take a photo. */
  invoiceFallbackEnabled?: boolean
}

/** Scans receipts and coupons. Used as a screen, and as a part of `ReceiptStartScreen`. */
export default function ReceiptScanScreen(props: Partial<ScreenProps<ReceiptScanParams>> & ReceiptScanParams) {
  const params: ReceiptScanParams = { ...props, ...getRouteParams(props) }
  const { isActive, isModalOpen, isLoading, read, takePhoto } = useReceiptScan(params)
  if (!getExtension('tarvik.camera')) {
    console.warn('Camera extension not found')
    return null
  }
  return (
    <Screen testID="screen.rksvScan">
      <FullScreenSpinner visible={isActive && isLoading} />
      {isActive && !isModalOpen && (
        <ReceiptCodeScanner
          action={params.action}
          instructions={params.instructions || t('rksvScanInstructions')}
          invoiceEnabled={params.invoiceEnabled}
          invoiceFallbackEnabled={params.invoiceFallbackEnabled}
          onQRCodeScanned={read}
          navigateToScanInvoiceScreen={() => takePhoto()}
        />
      )}
    </Screen>
  )
}
