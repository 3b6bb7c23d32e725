import { lazyScreen } from '@app/framework'
import type { ComponentType } from 'react'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'
import { Tabs } from 'tarvik.core-ui/app/tabs/Tabs'
import { RewardOrContestRow } from './components'

const forCustomers = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>, worksOffline = false) =>
  loginRequired(lazyScreen(load), true, worksOffline)

const rewards = () => import('./rewards/detailScreens')
const home = () => import('./home/homeScreens')
const account = () => import('./account/screens')

/** Screens with tabs: what draws these comes at the same time. */
const withTabs = async <Screens>(screens: Promise<Screens>) => (await Promise.all([screens, Tabs.preload()]))[0]

export const screens = {
  LoyaltyScreen: forCustomers(async () => ({ default: (await home()).LoyaltyScreen }), true),
  ActivityFeedScreen: forCustomers(async () => ({ default: (await home()).ActivityFeedScreen })),
  PointExpirationScreen: forCustomers(() => import('./history/PointExpirationScreen')),
  // What is paid for can be shown without internet, too.
  BountyDetailsScreen: forCustomers(async () => ({ default: (await rewards()).RewardDetailsScreen }), true),
  BountyListScreen: lazyScreen(async () => ({ default: (await home()).RewardListScreen })),
  ContestListScreen: lazyScreen(async () => ({ default: (await home()).ContestListScreen })),
  ContestDetailScreen: forCustomers(async () => ({ default: (await rewards()).ContestDetailScreen })),
  RedeemInShopBountyScreen: forCustomers(async () => ({ default: (await rewards()).RedeemInShopScreen }), true),
  RedeemShippingRewardScreen: forCustomers(async () => ({ default: (await rewards()).RedeemShippingRewardScreen })),
  PromoCodeListScreen: forCustomers(async () => ({ default: (await withTabs(rewards())).PromoCodeListScreen })),
  StampPassDetailsScreen: forCustomers(() => import('./stamps/StampPassDetailsScreen')),
  StampPassScanScreen: forCustomers(() => import('./stamps/StampPassScanScreen')),
  QRCodeLinkScanScreen: lazyScreen(() => import('./home/QRCodeLinkScanScreen')),
  GenericScreen: forCustomers(async () => ({ default: (await home()).GenericScreen }), true),
  GenericListScreen: lazyScreen(async () => ({ default: (await home()).GenericListScreen }), { offlineModeCapable: true }),
  GenericTabScreen: forCustomers(async () => ({ default: (await withTabs(home())).GenericTabScreen }), true),
  FriendInviteScreen: forCustomers(() => import('./friends/FriendInviteScreen')),
  SendPointsScreen: forCustomers(async () => ({ default: (await rewards()).SendPointsScreen })),
  AccountScreen: forCustomers(async () => ({ default: (await account()).AccountScreen })),
  MaterialAccountScreen: forCustomers(async () => ({ default: (await account()).MaterialAccountScreen })),
  EditProfileScreen: forCustomers(async () => ({ default: (await account()).EditProfileScreen })),
  MaterialEditProfileScreen: forCustomers(async () => ({ default: (await account()).MaterialEditProfileScreen })),
  PasswordChangeScreen: forCustomers(async () => ({ default: (await account()).PasswordChangeScreen })),
  InstagramPostingScreen: forCustomers(() => import('./home/InstagramPostingScreen')),
  ListBountiesView: RewardOrContestRow,
}
