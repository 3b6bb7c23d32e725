export {
  ActivityFeed,
  BountyList,
  COPY_TO_CLIPBOARD_ICON,
  ContestList,
  FriendInviteButton,
  ListBountiesView,
  LoyaltyPoints,
  PointPoolImage,
} from './app/components'
export { registerDataSource, registerGenericTreeComponent, registerUiComponent } from './app/configuredScreens/registries'
export { showCongratsModal } from './app/congrats/showCongratsModal'
export { redeemCoupon } from './app/coupon/redeemCoupon'
export { performReload, reloadUnwaited } from './app/state/performReload'
export { setQrCodeAnimationShowCount } from './app/state/reducer'
export {
  fetchActivityFeed,
  fetchCustomerRelationship,
  fetchShopBounties,
  fetchShopCustomerRelationships,
} from './app/state/requests'
export {
  getCustomerRelationship,
  getFetchedShopBounties,
  getQrCodeAnimationShowCount,
  getShopCustomerRelationships,
  getUserStatus,
} from './app/state/selectors'
