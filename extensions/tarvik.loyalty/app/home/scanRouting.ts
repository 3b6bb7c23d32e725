/*
 * Chooses the scan screen from the feature switches and opens it on the app screens stack. The
 * order of the checks decides when several switches are on.
 */
import { NavigationStacks } from 'brivola.navigation/app/stacks/NavigationStacks'
import { NAV_APP_SCREENS_STACK } from 'tarvik.auth/app/constants'
import { t } from '../texts'
import type { Features } from './types'

const open = (screen: string, params: object = {}) => NavigationStacks.openStack(NAV_APP_SCREENS_STACK, params, screen)

/** Opens the scanner that fits what the client accepts: receipts by photo, receipts by code, or coupons. */
export function openScanner(features: Features, action = ''): void {
  const { selectInvoiceEnabled, invoiceEnabled, rksvEnabled, couponEnabled, invoiceFallbackEnabled } = features
  const isCoupon = action === 'coupon'
  // Choosing from the library wins even when rksv is on. The action 'coupon' skips both invoice
  // screens and always ends at the last one, which also serves clients with photo and rksv
  // together.
  if (selectInvoiceEnabled && !isCoupon) open('tarvik.invoice.InvoiceStartScreen')
  else if (invoiceEnabled && !rksvEnabled && !isCoupon) open('tarvik.invoice.ScanInvoiceScreen')
  else
    open('tarvik.invoice.RksvScanScreen', {
      action,
      couponEnabled,
      instructions: isCoupon ? t('couponScanInstruction') : '',
      invoiceEnabled,
      invoiceFallbackEnabled,
      rksvEnabled,
      onDone: () => NavigationStacks.closeStack(NAV_APP_SCREENS_STACK),
    })
}
