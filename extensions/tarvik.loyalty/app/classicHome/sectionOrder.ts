import type { SectionEntry } from './homeSettings'

const names = [
  'userProfile',
  'collectPointsCaption',
  'loyaltyCard',
  'customLoyaltyComponent',
  'couponScan',
  'checkin',
  'manualCouponEntry',
  'invoiceRksvScan',
  'instagramPosting',
  'friendInvite',
  'qrCodeLinkScan',
  'smGutter',
  'bountyList',
  'contestList',
  'helpSection',
  'activityFeed',
]

export const defaultLoyaltyComponentOrder: readonly SectionEntry[] = names.map(name => ({ name, props: {} }))

const featureSlider = { name: 'featureSlider', props: { style: { container: { marginVertical: 8 } } } }

/** The order of a client who has set none. */
export function createDefaultOrder(withFeatureSlider: boolean): SectionEntry[] {
  const [profile, ...others] = defaultLoyaltyComponentOrder
  return withFeatureSlider ? [profile!, featureSlider, ...others] : [profile!, ...others]
}

/** The server may send a bare name in place of a record. */
export const toSection = (entry: SectionEntry | string): SectionEntry => (typeof entry === 'string' ? { name: entry } : entry)
