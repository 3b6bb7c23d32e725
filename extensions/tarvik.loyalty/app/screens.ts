import { lazyScreen, type ScreenComponent } from '@app/framework'
import type { ComponentType } from 'react'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'
import { Tabs } from 'tarvik.core-ui/app/tabs/Tabs'
import { RewardOrContestRow } from './components'
import { t } from './texts'

const forCustomers = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  statics?: Partial<ScreenComponent>,
) => loginRequired(lazyScreen(load, statics))

const worksOffline = { offlineModeCapable: true }
const profileTitle = { title: () => t('navigationBarItem.navBarTitle') }

const rewards = () => import('./rewards/detailScreens')
const home = () => import('./homeScreens')
const account = () => import('./account/screens')

/** Loads the code for tabs together with the screens that contain tabs, so that the tabs appear without a delay. */
const withTabs = async <Screens>(screens: Promise<Screens>) => (await Promise.all([screens, Tabs.preload()]))[0]

export const screens = {
  LoyaltyScreen: forCustomers(async () => ({ default: (await home()).LoyaltyScreen }), worksOffline),
  ActivityFeedScreen: forCustomers(async () => ({ default: (await home()).ActivityFeedScreen }), {
    title: () => t('accountScreen.activityFeedText'),
  }),
  PointExpirationScreen: forCustomers(() => import('./history/PointExpirationScreen'), {
    title: () => t('expiringPoints.expireViewButtonText'),
  }),
  // Also opens offline, because customers must always be able to show a voucher that they have paid for.
  BountyDetailsScreen: forCustomers(async () => ({ default: (await rewards()).RewardDetailsScreen }), worksOffline),
  BountyListScreen: lazyScreen(async () => ({ default: (await home()).RewardListScreen }), {
    title: () => t('favouriteReward.saveReward'),
  }),
  ContestListScreen: lazyScreen(async () => ({ default: (await home()).ContestListScreen })),
  ContestDetailScreen: forCustomers(async () => ({ default: (await rewards()).ContestDetailScreen })),
  RedeemInShopBountyScreen: forCustomers(async () => ({ default: (await rewards()).RedeemInShopScreen }), worksOffline),
  RedeemShippingRewardScreen: forCustomers(async () => ({ default: (await rewards()).RedeemShippingRewardScreen })),
  PromoCodeListScreen: forCustomers(async () => ({ default: (await withTabs(rewards())).PromoCodeListScreen }), {
    title: () => t('promotionCodeText'),
  }),
  StampPassDetailsScreen: forCustomers(() => import('./stamps/StampPassDetailsScreen')),
  StampPassScanScreen: forCustomers(() => import('./stamps/StampPassScanScreen')),
  QRCodeLinkScanScreen: lazyScreen(() => import('./scanning/QRCodeLinkScanScreen')),
  GenericScreen: forCustomers(async () => ({ default: (await home()).GenericScreen }), worksOffline),
  GenericListScreen: lazyScreen(async () => ({ default: (await home()).GenericListScreen }), {
    ...worksOffline,
    title: ({ dataType }) => (dataType === 'DIGITAL_RECEIPTS' ? t('accountScreen.digitalReceipts') : ''),
  }),
  GenericTabScreen: forCustomers(async () => ({ default: (await withTabs(home())).GenericTabScreen }), worksOffline),
  FriendInviteScreen: forCustomers(() => import('./friends/FriendInviteScreen'), { title: () => t('friendInviteButtonText') }),
  SendPointsScreen: forCustomers(async () => ({ default: (await rewards()).SendPointsScreen }), {
    title: () => t('sendPointsButtonText'),
  }),
  AccountScreen: forCustomers(async () => ({ default: (await account()).AccountScreen }), {
    title: () => t('navigationBarItem.label'),
  }),
  MaterialAccountScreen: forCustomers(async () => ({ default: (await account()).MaterialAccountScreen })),
  EditProfileScreen: forCustomers(async () => ({ default: (await account()).EditProfileScreen }), profileTitle),
  MaterialEditProfileScreen: forCustomers(async () => ({ default: (await account()).MaterialEditProfileScreen }), profileTitle),
  PasswordChangeScreen: forCustomers(async () => ({ default: (await account()).PasswordChangeScreen }), {
    title: ({ screenView }) =>
      t(screenView === 'password-set' ? 'accountScreen.setPasswordText' : 'accountScreen.changePasswordText'),
  }),
  InstagramPostingScreen: forCustomers(() => import('./points/InstagramPostingScreen'), {
    title: () => t('instagramButtonText'),
  }),
  ListBountiesView: RewardOrContestRow,
}
