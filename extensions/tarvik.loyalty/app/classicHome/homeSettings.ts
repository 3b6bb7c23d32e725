import type { AnyRecord } from '@app/resources'
import type { ServerSettings } from '@app/settings/server'
import type { EventAnswer, LocationIdentifier } from '../records'
import { readScanFeatures, type ScanFeatures, type ScanSettings } from '../scanning/openScanner'
import { createDefaultOrder } from './sectionOrder'

/** Settings for the layout of the home screen. They are part of the shortcut that opens it. */
export interface ScreenSettings {
  /** "loyalty" puts the link to the history on the home screen, "account" puts it on the account screen. */
  activityFeedLocation: string
  /**
   * How the ways to collect points are shown. "button": as buttons. "sectionCard": as cards below a caption. Any other value: as
   * cards without a caption.
   */
  collectPointsLayout: string
  /** "big" or "small". Any other value hides the profile. */
  profileComponentLayout: string
  newBountyLayout: string
  newHelpSectionLayout: string
  newEditProfileLayout: string
  newAccountLayout: string
}

export interface SectionEntry {
  name?: string
  props?: AnyRecord
}

/** The features that the client has turned on. */
export interface Features extends ScanFeatures {
  manualCodeEntry: boolean
  showActivityFeed: boolean
  oneButtonQRCodeScan: boolean
  qrCodeLinkScanEnabled: boolean
  qrCodeLinkWhiteList?: string | string[]
  friendInvitesEnabled: boolean
  instagramPostingEnabled: boolean
  loyaltyComponentOrder: (SectionEntry | string)[]
  /** True if the server sets the order of the sections. If false, lists that a visible shortcut already opens are left out. */
  serverOrder: boolean
  showReceiptButton: boolean
  showCouponButton: boolean
}

/** Data and functions that the sections of the home screen share. */
export interface Home {
  screen: ScreenSettings
  features: Features
  coupon: string
  setCoupon(code: string): void
  /** True while a typed coupon code is being redeemed. */
  animatingCouponButton: boolean
  redeemCoupon(): void
  openCongratsModal(responseJson: EventAnswer, locationIdentifier?: LocationIdentifier): Promise<void>
  refreshLoyaltyContent(): void
  isRefreshing: boolean
  openAccountScreen(): void
  openActivityFeed(): void
  /** `action` is "coupon" to scan a coupon, or undefined to scan a receipt. */
  openInvoiceRksvScanScreen(action?: string): void
  inviteFriends(): void
  canShowCard: boolean
  showLoyaltyCard(): void
}

export interface SectionProps {
  home: Home
  entryProps: AnyRecord
}

const defaults: ScreenSettings = {
  activityFeedLocation: 'loyalty',
  collectPointsLayout: 'button',
  profileComponentLayout: 'big',
  newBountyLayout: 'no',
  newHelpSectionLayout: 'no',
  newEditProfileLayout: 'no',
  newAccountLayout: 'no',
}

export function readScreenSettings(settings: AnyRecord = {}): ScreenSettings {
  const read = (name: keyof ScreenSettings) => [name, settings?.[name] ?? defaults[name]]
  return Object.fromEntries((Object.keys(defaults) as (keyof ScreenSettings)[]).map(read)) as unknown as ScreenSettings
}

interface FeatureSources extends ScanSettings {
  instagram?: ServerSettings['instagram']
  friendInvites?: ServerSettings['friend-invites']
  /** One of the app's tabs already opens the receipt scanner. */
  hasInvoiceStartScreen: boolean
}

/** Returns the client's features. The older app settings apply only to features that the newer settings don't mention. */
export function readFeatures(sources: FeatureSources): Features {
  const { app = {}, loyalty = {}, instagram = {}, friendInvites, hasInvoiceStartScreen } = sources
  const scanFeatures = readScanFeatures(sources)
  const { invoiceEnabled, couponEnabled, rksvEnabled } = scanFeatures
  const oneButtonQRCodeScan = Boolean(loyalty.one_button_qr_code_scan)
  const showReceiptButton = !hasInvoiceStartScreen && (invoiceEnabled || rksvEnabled)
  const order = loyalty.loyalty_component_order
  const serverOrder = Array.isArray(order) && order.length > 0

  return {
    ...scanFeatures,
    manualCodeEntry: Boolean(loyalty.coupon?.manual_code_entry ?? app.manual_code_entry),
    showActivityFeed: Boolean(loyalty.show_activity_feed ?? app.show_activity_feed),
    oneButtonQRCodeScan,
    qrCodeLinkScanEnabled: Boolean(loyalty.link_token_enabled),
    qrCodeLinkWhiteList: loyalty.link_token_whitelist,
    friendInvitesEnabled: friendInvites !== undefined,
    instagramPostingEnabled: Object.keys(instagram).length > 0 && (instagram.enabled_for_app ?? true) === true,
    loyaltyComponentOrder: serverOrder ? order : createDefaultOrder(loyalty.disable_feature_slider !== true),
    serverOrder,
    showReceiptButton,
    // Hides the coupon button if one scanner reads both receipts and coupons.
    showCouponButton: couponEnabled && (!showReceiptButton || !oneButtonQRCodeScan || (invoiceEnabled && !rksvEnabled)),
  }
}
