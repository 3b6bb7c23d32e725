// For the framework
export { appDidFinishLaunching, appWillMount, appWillUnmount } from './app/lifecycle'
// For other extensions
export { getCustomerRelationship, getShopCustomerRelationships, getUserStatus } from './app/relationship/selectors'
export { performReload } from './app/requests/performReload'
export {
  fetchActivityFeed,
  fetchCustomerRelationship,
  fetchShopBounties,
  fetchShopCustomerRelationships,
} from './app/requests/requests'
export { setQrCodeAnimationShowCount } from './app/state/actions'
export { reducer } from './app/state/reducer'
export { getFetchedShopBounties, getQrCodeAnimationShowCount } from './app/state/selectors'
export { brivola } from './app/translations'
