import { lazyPart } from '@app/framework'
import type { ComponentType } from 'react'
import { TextComponent } from 'tarvik.auth/app/login/TextComponent'
import { ProfileHeader } from 'tarvik.auth/app/profile/ProfileHeader'
import { OfflineNotice } from 'tarvik.vrelmont/app/offline/OfflineNotice'
import { CouponCode } from '../coupon/CouponCode'
import { ActivityFeedComponent } from '../history/ActivityFeedComponent'
import { ProfileComponent } from '../points/ProfileComponent'
import { BountyListComponent } from '../rewards/lists/BountyListComponent'
import { ButtonComponent, LinkComponent } from './components/ButtonComponent'
import { HelpSection, PointPoolComponent } from './components/clientTexts'
import { GenericProfileComponent } from './components/GenericProfileComponent'
import { LoyaltyCardComponent } from './components/LoyaltyCardComponent'
import { LumerraComponent } from './components/StatusImages'
import { SubNavigation } from './components/SubNavigation'
import { ContainerComponent } from './layout/ContainerComponent'
import { GutterComponent, RowComponent } from './layout/layout'
import { genericComponents } from './registries'
import { FavouriteReward } from './rewards/FavouriteReward'
import { RewardsSlider } from './rewards/RewardsSlider'
import { TotalRewardSavings } from './rewards/TotalRewardSavings'

/**
 * The app's own components of configured screens, by the names that settings use. They come with the first of these screens;
 * what brings a large library loads when a screen names it.
 */
const own: Record<string, ComponentType<any>> = {
  TextComponent,
  GutterComponent,
  ContainerComponent,
  RowComponent,
  ActivityFeedComponent,
  ButtonComponent,
  LinkComponent,
  GenericProfileComponent,
  CouponCode,
  TotalRewardSavings,
  LumerraComponent,
  SubNavigation,
  LoyaltyCardComponent,
  FavouriteReward,
  HelpSection,
  PointPoolComponent,
  OfflineNotice,
  ProfileHeader,
  ProfileComponent,
  BountyList: BountyListComponent,
  RewardsSlider,
  BannerSwiper: lazyPart<any>(async () => (await import('tarvik.vrelmont/app/slides/BannerSwiper')).BannerSwiper),
  FeatureSlider: lazyPart<any>(async () => (await import('tarvik.vrelmont/app/slides/FeatureSlider')).FeatureSlider),
  ProfileDetails: lazyPart<any>(async () => (await import('../account/ProfileDetails')).ProfileDetails),
  ProfileActionList: lazyPart<any>(async () => (await import('../account/ActionList')).ActionList),
  PushNotificationItem: lazyPart<any>(async () => (await import('../account/OfferRow')).PushNotificationItem),
  NewsletterItem: lazyPart<any>(async () => (await import('../account/NewsletterItem')).NewsletterItem),
  LogoutComponent: lazyPart<any>(async () => (await import('../account/screens')).LogoutComponent),
  AccountCancelComponent: lazyPart<any>(async () => (await import('../account/screens')).AccountCancelComponent),
}

// What another extension has put in a component's place stays there.
for (const [name, component] of Object.entries(own)) {
  if (!Object.hasOwn(genericComponents, name)) genericComponents[name] = component
}

/** Everything that configured screens may hold. */
export const getComponentMappings = () => genericComponents
