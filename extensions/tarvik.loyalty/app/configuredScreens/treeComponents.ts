/*
 * Fills the registry that configured screens take their components from. On import, the loop at
 * the end adds this extension's components to the shared genericComponents object, and
 * getComponentMappings hands that same object out. Most entries are imported directly, while the
 * account parts go through lazyPart and a dynamic import. A key can differ from the component
 * behind it: BountyList, for example, draws FirstRewards, so a key can't be renamed along with its
 * component.
 */
import { lazyPart } from '@app/framework'
import type { AnyComponent } from '@app/kit'
import { ProfileHeader } from 'tarvik.auth/app/profile/ProfileHeader'
import { TextComponent } from 'tarvik.core-ui/app/TextComponent'
import { OfflineNotice } from 'tarvik.vrelmont/app/offline/OfflineNotice'
import { BannerSwiper } from 'tarvik.vrelmont/app/slides/BannerSwiper'
import { CouponCode } from '../coupon/CouponCode'
import { ActivityFeedComponent } from '../history/ActivityFeedComponent'
import { ProfileComponent } from '../points/ProfileComponent'
import { FirstRewards } from '../rewards/lists/FirstRewards'
import { ButtonComponent, LinkComponent } from './components/ButtonComponent'
import { HelpComponent, PointPoolComponent } from './components/clientTexts'
import { GenericProfileComponent } from './components/GenericProfileComponent'
import { LoyaltyCardComponent } from './components/LoyaltyCardComponent'
import { LumerraComponent } from './components/StatusImages'
import { SubNavigation } from './components/SubNavigation'
import { FeatureSlider } from './features/FeatureSlider'
import { ContainerComponent, GutterComponent, RowComponent } from './layout'
import { genericComponents } from './registries'
import { FavouriteReward } from './rewards/FavouriteReward'
import { RewardsSlider } from './rewards/RewardsSlider'
import { TotalRewardSavings } from './rewards/TotalRewardSavings'

/**
 * The module system keeps a module once it has loaded, so the lazy parts below share one copy of
 * the account screens, whichever of them asks first. A static import would load those screens
 * together with this module.
 */
const account = () => import('../account/screens')

/** This extension's components for configured screens, by their names in the client's settings. */
const ownComponents: Record<string, AnyComponent> = {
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
  HelpSection: HelpComponent,
  PointPoolComponent,
  OfflineNotice,
  ProfileHeader,
  ProfileComponent,
  BountyList: FirstRewards,
  RewardsSlider,
  BannerSwiper,
  FeatureSlider,
  ProfileDetails: lazyPart(async () => (await account()).ProfileDetails),
  ProfileActionList: lazyPart(async () => (await account()).ActionList),
  PushNotificationItem: lazyPart(async () => (await account()).PushNotificationItem),
  NewsletterItem: lazyPart(async () => (await account()).NewsletterItem),
  LogoutComponent: lazyPart(async () => (await account()).LogoutComponent),
  AccountCancelComponent: lazyPart(async () => (await account()).AccountCancelComponent),
}

// If another extension has already registered a component with the same name, that one is kept.
for (const [name, component] of Object.entries(ownComponents)) {
  // hasOwn looks at the registry's own keys and not at names inherited from Object.prototype. The
  // check runs once, on import, so a later assignment to the same name would still replace the
  // component.
  if (!Object.hasOwn(genericComponents, name)) genericComponents[name] = component
}

/**
 * Returns the live registry, not a copy. Components registered later show up in it, and a change
 * made by a caller affects everyone who uses it.
 */
export const getComponentMappings = () => genericComponents
