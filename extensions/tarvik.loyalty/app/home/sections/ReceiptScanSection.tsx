/*
 * Offers receipt scanning, as a button or a card, and leaves the choice of scanner to home.
 */
import { hasExtension } from '@app/framework'
import { QR_CODE_SCAN_ICON } from 'tarvik.vrelmont/app/pictures/packaged'
import { t } from '../../texts'
import type { SectionProps } from '../types'
import { CollectOption } from './CollectOption'

export function ReceiptScanSection({ home }: SectionProps) {
  const { serverOrder, showReceiptButton } = home.features
  // The camera extension is required in any case. A server order shows the section even when
  // showReceiptButton is false.
  if (!hasExtension('tarvik.camera') || !(serverOrder || showReceiptButton)) return null
  // The arrow function in onPress keeps the press event from arriving as the scan action.
  return (
    <CollectOption
      home={home}
      testID="button.invoiceRksvScan"
      iconName="invoice_rksv_scan"
      defaultIcon="take-a-photo"
      iconPath={QR_CODE_SCAN_ICON as number}
      text={t('invoiceRksvScanButtonText')}
      title={t('invoiceRksvScanCardSectionTitle')}
      description={t('invoiceRksvScanCardSectionDescription')}
      action={t('invoiceRksvScanCardSectionAction')}
      onPress={() => home.openInvoiceRksvScanScreen()}
    />
  )
}
