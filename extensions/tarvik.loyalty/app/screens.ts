import { lazyScreen, type ScreenComponent } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'
import { ListBountiesView } from './components'

const forCustomers = (load: () => Promise<{ default: ScreenComponent }>, worksOffline = false) =>
  loginRequired(lazyScreen(load), true, worksOffline)

export const screens: Record<string, ScreenComponent> = {
  LoyaltyScreen: forCustomers(() => import('./home/LoyaltyScreen'), true),
  ActivityFeedScreen: forCustomers(() => import('./history/ActivityFeed')),
  PointExpirationScreen: forCustomers(() => import('./history/PointExpirationScreen')),
  BountyDetailsScreen: forCustomers(() => import('./rewards/details/BountyDetailsScreen')),
  BountyListScreen: lazyScreen(() => import('./rewards/lists/BountyListScreen')),
  ContestListScreen: lazyScreen(() => import('./rewards/lists/ContestListScreen')),
  ContestDetailScreen: forCustomers(() => import('./rewards/contests/ContestDetailScreen')),
  RedeemInShopBountyScreen: forCustomers(() => import('./rewards/shop/RedeemInShopBountyScreen')),
  RedeemShippingRewardScreen: forCustomers(() => import('./rewards/shipping/RedeemShippingRewardScreen')),
  PromoCodeListScreen: forCustomers(() => import('./rewards/codes/PromoCodeListScreen')),
  StampPassDetailsScreen: forCustomers(() => import('./stamps/StampPassDetailsScreen')),
  StampPassScanScreen: forCustomers(() => import('./stamps/StampPassScanScreen')),
  QRCodeLinkScanScreen: lazyScreen(() => import('./home/QRCodeLinkScanScreen')),
  GenericScreen: forCustomers(() => import('./configuredScreens/GenericScreen'), true),
  GenericListScreen: lazyScreen(() => import('./configuredScreens/list/GenericListScreen'), { offlineModeCapable: true }),
  GenericTabScreen: forCustomers(() => import('./configuredScreens/tabs/GenericTabScreen'), true),
  FriendInviteScreen: forCustomers(() => import('./friends/FriendInviteScreen')),
  SendPointsScreen: forCustomers(() => import('./friends/SendPointsScreen')),
  AccountScreen: forCustomers(() => import('./account/AccountScreen')),
  MaterialAccountScreen: forCustomers(() => import('./account/MaterialAccountScreen')),
  EditProfileScreen: forCustomers(() => import('./profile/EditProfileScreen')),
  MaterialEditProfileScreen: forCustomers(() => import('./profile/MaterialEditProfileScreen')),
  PasswordChangeScreen: forCustomers(() => import('./password/PasswordChangeScreen')),
  InstagramPostingScreen: forCustomers(() => import('./instagram/InstagramPostingScreen')),
  ListBountiesView,
}
