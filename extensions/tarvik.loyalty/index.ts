export {
  ActivityFeed,
  BountyList,
  ContestList,
  FriendInviteButton,
  ListBountiesView,
  LoyaltyPoints,
  PointPoolImage,
} from './app/components'
export { registerDataSource, registerGenericTreeComponent, registerUiComponent } from './app/configuredScreens/registries'
export { showCongratsModal } from './app/congrats/showCongratsModal'
export { redeemCoupon } from './app/coupon/redeemCoupon'
export { COPY_TO_CLIPBOARD_ICON } from './app/pictures'
export { getCustomerRelationship, getShopCustomerRelationships, getUserStatus } from './app/relationship/selectors'
export { performReload, reloadUnwaited } from './app/requests/performReload'
export {
  fetchActivityFeed,
  fetchCustomerRelationship,
  fetchShopBounties,
  fetchShopCustomerRelationships,
} from './app/requests/requests'
export { setQrCodeAnimationShowCount } from './app/state/actions'
export { getFetchedShopBounties, getQrCodeAnimationShowCount } from './app/state/selectors'
