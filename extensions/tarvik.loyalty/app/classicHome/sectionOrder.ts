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

export function createDefaultOrder(withFeatureSlider: boolean): SectionEntry[] {
  const [profile, ...others] = defaultLoyaltyComponentOrder
  return withFeatureSlider ? [profile!, featureSlider, ...others] : [profile!, ...others]
}

/** Returns a section as a record. The server may send only its name. */
export const toSection = (entry: SectionEntry | string): SectionEntry => (typeof entry === 'string' ? { name: entry } : entry)
