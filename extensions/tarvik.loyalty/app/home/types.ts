import type { EventAnswer, LocationIdentifier } from '../records'

/** What the shortcut of the home says about its look. */
export interface ScreenSettings {
  /** The history has its link on this screen, or in the account. */
  activityFeedLocation: string
  /** How the ways to collect points look: "button", "sectionCard" (with a caption), or another text for cards without it. */
  collectPointsLayout: string
  /** "big", "small", or another text for none. */
  profileComponentLayout: string
  newBountyLayout: string
  newHelpSectionLayout: string
  newEditProfileLayout: string
  newAccountLayout: string
}

export interface SectionEntry {
  name?: string
  props?: Record<string, any>
}

/** What the client has switched on; read once for each opening of the home. */
export interface Features {
  invoiceEnabled: boolean
  selectInvoiceEnabled: boolean
  invoiceFallbackEnabled: boolean
  couponEnabled: boolean
  manualCodeEntry: boolean
  rksvEnabled: boolean
  showActivityFeed: boolean
  oneButtonQRCodeScan: boolean
  qrCodeLinkScanEnabled: boolean
  qrCodeLinkWhiteList?: string | string[]
  friendInvitesEnabled: boolean
  instagramPostingEnabled: boolean
  loyaltyComponentOrder: (SectionEntry | string)[]
  /** The order came from the server: sections then stand even where a tab shows the same. */
  serverOrder: boolean
  showReceiptButton: boolean
  showCouponButton: boolean
}

/** What the home offers its sections. */
export interface Home {
  screen: ScreenSettings
  features: Features
  coupon: string
  setCoupon(code: string): void
  /** A typed code is being redeemed. */
  animatingCouponButton: boolean
  redeemCoupon(): void
  openCongratsModal(responseJson: EventAnswer, locationIdentifier?: LocationIdentifier): Promise<void>
  refreshLoyaltyContent(): void
  openAccountScreen(): void
  openActivityFeed(): void
  /** "coupon", or nothing for a receipt. */
  openInvoiceRksvScanScreen(action?: string): void
  inviteFriends(): void
  canShowCard: boolean
  showLoyaltyCard(): void
}

export interface SectionProps {
  home: Home
  entryProps: Record<string, any>
}
