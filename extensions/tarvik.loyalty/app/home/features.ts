/*
 * Merges the server's settings, the older app settings and the installed extensions into one flat
 * set of feature switches. Sections and scan routing read these switches instead of the raw
 * settings. Some switches build on others: the receipt button needs a scanning method, and the
 * coupon button depends on the receipt button.
 */
import type { AppSettings } from '@app/client/settings/app'
import type { ServerSettings } from '@app/client/settings/server'
import { hasExtension } from '@app/framework'
import { createDefaultOrder } from './sectionOrder'
import type { Features } from './types'

export interface FeatureSources {
  app?: AppSettings
  loyalty?: ServerSettings['loyalty']
  receipt?: ServerSettings['receipt']
  instagram?: ServerSettings['instagram']
  friendInvites?: ServerSettings['friend-invites']
  /** A tab shows the start of receipt scanning already. */
  hasInvoiceStartScreen: boolean
}

/** What stands in the new settings counts, also when it is "off"; the old app settings are for clients without them. */
export function readFeatures(sources: FeatureSources): Features {
  // friendInvites gets no default, because its mere presence switches the feature on further down.
  const { app = {}, loyalty = {}, receipt = {}, instagram = {}, friendInvites, hasInvoiceStartScreen } = sources
  const invoiceEnabled = hasExtension('tarvik.invoice') && Boolean(receipt.take_invoice_photo)
  // ?? falls back only on null or undefined: enabled false in loyalty.coupon beats coupon_enabled
  // true in the app settings.
  const couponEnabled = Boolean(loyalty.coupon?.enabled ?? app.coupon_enabled)
  const rksvEnabled = Boolean(loyalty.rksv?.enabled ?? app.rksv_enabled)
  const oneButtonQRCodeScan = Boolean(loyalty.one_button_qr_code_scan)
  const showReceiptButton = !hasInvoiceStartScreen && (invoiceEnabled || rksvEnabled)
  const order = loyalty.loyalty_component_order
  // An empty list counts as no order, so the default order applies and serverOrder is false.
  const serverOrder = Array.isArray(order) && order.length > 0

  // Example for the coupon button: with coupons, rksv, the receipt button and one-button scanning
  // all on, it is hidden. If receipts are accepted by photo only, it stays, because the photo
  // screen is not the shared scanner. Instagram needs at least one setting, and a missing
  // enabled_for_app counts as on.
  return {
    invoiceEnabled,
    selectInvoiceEnabled: Boolean(receipt.choose_invoice_from_library),
    invoiceFallbackEnabled: Boolean(loyalty.rksv?.invoice_fallback_enabled),
    couponEnabled,
    manualCodeEntry: Boolean(loyalty.coupon?.manual_code_entry ?? app.manual_code_entry),
    rksvEnabled,
    showActivityFeed: Boolean(loyalty.show_activity_feed ?? app.show_activity_feed),
    oneButtonQRCodeScan,
    qrCodeLinkScanEnabled: Boolean(loyalty.link_token_enabled),
    qrCodeLinkWhiteList: loyalty.link_token_whitelist,
    friendInvitesEnabled: friendInvites !== undefined,
    instagramPostingEnabled: Object.keys(instagram).length > 0 && (instagram.enabled_for_app ?? true) === true,
    loyaltyComponentOrder: serverOrder ? order : createDefaultOrder(loyalty.disable_feature_slider !== true),
    serverOrder,
    showReceiptButton,
    // One scanner reads receipts and coupons: a second button would open the same.
    showCouponButton: couponEnabled && (!showReceiptButton || !oneButtonQRCodeScan || (invoiceEnabled && !rksvEnabled)),
  }
}
