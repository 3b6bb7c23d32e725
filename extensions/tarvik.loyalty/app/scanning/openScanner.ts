import { hasExtension } from '@app/framework'
import type { AppSettings } from '@app/settings/app'
import type { ServerSettings } from '@app/settings/server'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import type { Open } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { t } from '../texts'

/** What customers can scan or photograph to earn points. */
export interface ScanFeatures {
  invoiceEnabled: boolean
  selectInvoiceEnabled: boolean
  invoiceFallbackEnabled: boolean
  couponEnabled: boolean
  rksvEnabled: boolean
}

export interface ScanSettings {
  app?: AppSettings
  loyalty?: ServerSettings['loyalty']
  receipt?: ServerSettings['receipt']
}

/** Returns what the client accepts. The older app settings apply only to features that the newer settings don't mention. */
export const readScanFeatures = ({ app = {}, loyalty = {}, receipt = {} }: ScanSettings): ScanFeatures => ({
  invoiceEnabled: hasExtension('tarvik.invoice') && Boolean(receipt.take_invoice_photo),
  selectInvoiceEnabled: Boolean(receipt.choose_invoice_from_library),
  invoiceFallbackEnabled: Boolean(loyalty.rksv?.invoice_fallback_enabled),
  couponEnabled: Boolean(loyalty.coupon?.enabled ?? app.coupon_enabled),
  rksvEnabled: Boolean(loyalty.rksv?.enabled ?? app.rksv_enabled),
})

const open: Open = (screen: string, params?: object) => NavigationStacks.openStack(NAV_APP_SCREENS_STACK, params, screen)

const leaveStack = () => NavigationStacks.closeStack(NAV_APP_SCREENS_STACK)

/** Opens the scanner for what the client accepts: photos of receipts, the codes on receipts, or coupons. */
export function openScanner(features: ScanFeatures, action = '', onDone = leaveStack): void {
  const { selectInvoiceEnabled, invoiceEnabled, rksvEnabled, couponEnabled, invoiceFallbackEnabled } = features
  const isCoupon = action === 'coupon'
  // If the client accepts neither receipts nor coupons, opens the start screen, which explains this.
  const acceptsNothing = !invoiceEnabled && !rksvEnabled && !couponEnabled
  if ((selectInvoiceEnabled && !isCoupon) || acceptsNothing) open('tarvik.invoice.InvoiceStartScreen')
  else if (invoiceEnabled && !rksvEnabled && !isCoupon) open('tarvik.invoice.ScanInvoiceScreen', { isOpenInNavStack: true })
  else
    open('tarvik.invoice.RksvScanScreen', {
      action,
      couponEnabled,
      instructions: isCoupon ? t('couponScanInstruction') : '',
      invoiceEnabled,
      invoiceFallbackEnabled,
      rksvEnabled,
      onDone,
    })
}
