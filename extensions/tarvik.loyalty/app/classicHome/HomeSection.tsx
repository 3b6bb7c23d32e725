import { PartBoundary } from '@app/framework'
import { type AnyComponent, type AnyProps, Divider, View } from '@app/kit'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { useSelector } from 'brivola.redux/app/state'
import { useWindowDimensions } from 'react-native'
import { BannerSwiper } from 'tarvik.vrelmont/app/slides/BannerSwiper'
import { getBannerByKey } from 'tarvik.vrelmont/app/state/selectors'
import { FeatureSlider } from '../configuredScreens/features/FeatureSlider'
import { CollectPointsCaption, useHomeWidth } from './CollectOption'
import {
  CustomerCardSection,
  ExpiringPointsSection,
  HistorySection,
  ProfileSection,
  PromotionCodesSection,
} from './customerSections'
import { BuyPointsSection, CheckinSection, FriendInviteSection, InstagramSection } from './earnSections'
import { HelpSection } from './HelpSection'
import type { Home, SectionEntry, SectionProps } from './homeSettings'
import { ContestListSection, RewardListSection } from './listSections'
import { CouponField, CouponScanSection, LinkScanSection, ReceiptScanSection } from './scanSections'
import { createDefaultOrder, toSection } from './sectionOrder'
import { getLoyaltyComponent } from './slots'
import { HOME_BANNER } from './useHomeResources'
import { UserStatus } from './VrelProfile'

const gutter = (size: string) => () => <View styleName={`${size}-gutter-top`} />
const sections = new Map<string, AnyComponent>()
const add = (component: AnyComponent, ...names: string[]) => {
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
add(FeatureSection, 'featureSlider')

/**
 * Returns the sections that the client's settings list, without unknown ones. If nothing is left, returns the default sections.
 */
export function findSections(order: Home['features']['loyaltyComponentOrder']): SectionEntry[] {
  const entries = order.map(toSection)
  const known = entries.filter(({ name = '' }) => sections.has(name))
  if (known.length < entries.length) {
    const names = entries.filter(entry => !known.includes(entry)).map(({ name }) => `"${name}"`)
    warnDevelopers(`loyalty.loyalty_component_order: the home screen has no section ${names.join(', ')}.`)
  }
  return known.length ? known : createDefaultOrder(true)
}

interface HomeSectionProps {
  name: string
  entryProps: AnyProps
  home: Home
}

export function HomeSection({ name, entryProps, home }: HomeSectionProps) {
  const Section = sections.get(name)
  return Section ? (
    <PartBoundary>
      <Section home={home} entryProps={entryProps} />
    </PartBoundary>
  ) : null
}

function FeatureSection({ home, entryProps }: SectionProps) {
  const window = useWindowDimensions().width
  return <FeatureSlider horizontalOffset={(window - useHomeWidth(home)) / 2} {...entryProps} />
}

function AppBannerSection() {
  const banner = useSelector(state => getBannerByKey(state, HOME_BANNER))
  if (!banner?.slides?.length) return null
  return <BannerSwiper bannerData={banner} horizontalOffset={15} />
}

/** Draws the component that a client's build has registered for the home screen, see `slots.ts`. */
function CustomSection({ home }: SectionProps) {
  const { openCongratsModal, refreshLoyaltyContent } = home
  const width = useHomeWidth(home)
  const ClientComponent = getLoyaltyComponent()
  return (
    ClientComponent && (
      <View style={{ width, alignSelf: 'center', marginBottom: 8 }}>
        <ClientComponent openCongratsModal={openCongratsModal} refreshLoyaltyContent={refreshLoyaltyContent} />
      </View>
    )
  )
}
