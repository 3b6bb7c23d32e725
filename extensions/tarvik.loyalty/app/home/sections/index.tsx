import { PartBoundary } from '@app/framework'
import { Divider, View } from '@app/kit'
import type { ComponentType } from 'react'
import { FeatureSlider } from 'tarvik.vrelmont/app/slides/FeatureSlider'
import { UserStatus } from '../../profile/UserStatus'
import type { Home } from '../types'
import { AppBannerSection } from './AppBannerSection'
import { BuyPointsSection } from './BuyPointsSection'
import { CheckinSection } from './CheckinSection'
import { CollectPointsCaption } from './CollectPointsCaption'
import { ContestListSection } from './ContestListSection'
import { CouponField } from './CouponField'
import { CouponScanSection } from './CouponScanSection'
import { CustomerCardSection } from './CustomerCardSection'
import { CustomSection } from './CustomSection'
import { ExpiringPointsSection } from './ExpiringPointsSection'
import { FriendInviteSection } from './FriendInviteSection'
import { HelpSection } from './HelpSection'
import { HistorySection } from './HistorySection'
import { InstagramSection } from './InstagramSection'
import { LinkScanSection } from './LinkScanSection'
import { ProfileSection } from './ProfileSection'
import { PromotionCodesSection } from './PromotionCodesSection'
import { ReceiptScanSection } from './ReceiptScanSection'
import { RewardListSection } from './RewardListSection'

const gutter = (size: string) => () => <View styleName={`${size}-gutter-top`} />
const sections = new Map<string, ComponentType<any>>()
const add = (component: ComponentType<any>, ...names: string[]) => {
  for (const name of names) sections.set(name, component)
}

add(AppBannerSection, 'appBanner')
add(ProfileSection, 'userProfile', 'profileComponent')
add(() => <UserStatus />, 'userStatus')
add(CheckinSection, 'checkin', 'checkinComponent')
add(() => <ExpiringPointsSection />, 'pointsExpiryScreen')
add(ReceiptScanSection, 'invoiceRksvScan')
add(LinkScanSection, 'qrCodeLinkScan')
add(FriendInviteSection, 'friendInvite')
add(PromotionCodesSection, 'promotionCodeButton')
add(CustomerCardSection, 'loyaltyCard')
add(CouponScanSection, 'couponScan')
add(CouponField, 'manualCouponEntry', 'redeem')
add(InstagramSection, 'instagramPosting')
add(RewardListSection, 'bountyList')
add(ContestListSection, 'contestList')
add(HelpSection, 'helpSection', 'help')
add(CollectPointsCaption, 'collectPointsCaption', 'collect-points-caption')
add(HistorySection, 'activityFeed')
add(CustomSection, 'customLoyaltyComponent', 'loyaltyComponent')
add(gutter('sm'), 'smGutter', 'sm-gutter')
add(gutter('md'), 'mdGutter', 'md-gutter')
add(gutter('lg'), 'lgGutter', 'lg-gutter')
add(() => <Divider styleName="line" />, 'divider')
add(BuyPointsSection, 'stripePaymentButton')
add(({ entryProps }) => <FeatureSlider {...entryProps} />, 'featureSlider')

interface HomeSectionProps {
  name: string
  entryProps: Record<string, any>
  home: Home
}

/** Draws one entry of the client's order. Names that nobody knows draw nothing. */
export function HomeSection({ name, entryProps, home }: HomeSectionProps) {
  const Section = sections.get(name)
  return Section ? (
    <PartBoundary>
      <Section home={home} entryProps={entryProps} />
    </PartBoundary>
  ) : null
}
