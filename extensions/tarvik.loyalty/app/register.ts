import { lazyPart, lazyScreen } from '@app/framework'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { registerGlobalModalComponents } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { REFRESHABLE_RESOURCES, registeForResourceRefresing } from 'tarvik.vrelmont/app/links/registry'
import { registerGenericTreeComponent } from './configuredScreens/registries'
import { ext } from './names'
import { fetchCustomerRelationship } from './state/requests'

ModalScreens.registerModalScreens([
  { name: ext('EditProfileScreen') },
  { name: ext('TransferPointsModal'), component: lazyScreen(() => import('./friends/TransferPointsModal')) },
])

registerGlobalModalComponents({
  AccountNavigationBarView: lazyPart<any>(
    async () => (await import('./account/AccountNavigationBarView')).AccountNavigationBarView,
  ),
  CongratsModal: lazyPart<any>(async () => (await import('./congrats/CongratsModal')).CongratsModal),
  FacebookPostingModal: lazyPart<any>(async () => (await import('./congrats/FollowUpModals')).FacebookPostingModal),
  ReceiptArchiveModal: lazyPart<any>(async () => (await import('./congrats/FollowUpModals')).ReceiptArchiveModal),
  CouponRedeemModal: lazyPart<any>(async () => (await import('./coupon/CouponRedeemModal')).CouponRedeemModal),
  FriendInviteRedeemModal: lazyPart<any>(async () => (await import('./friends/FriendInviteRedeemModal')).FriendInviteRedeemModal),
})

registerGenericTreeComponent(
  'ProfileComponent',
  lazyPart<any>(async () => (await import('./points/ProfileComponent')).ProfileComponent),
)
registerGenericTreeComponent(
  'BountyList',
  lazyPart<any>(async () => (await import('./rewards/lists/BountyListComponent')).BountyListComponent),
)

registeForResourceRefresing(REFRESHABLE_RESOURCES.CUSTOMER_RELATIONSHIP, () => fetchCustomerRelationship())

// The rows of an account.
const accountParts = {
  ProfileDetails: async () => (await import('./account/ProfileDetails')).ProfileDetails,
  ProfileActionList: async () => (await import('./account/ActionList')).ActionList,
  PushNotificationItem: async () => (await import('./account/OfferRow')).PushNotificationItem,
  NewsletterItem: async () => (await import('./account/NewsletterItem')).NewsletterItem,
  LogoutComponent: async () => (await import('./account/leaving')).LogoutComponent,
  AccountCancelComponent: async () => (await import('./account/leaving')).AccountCancelComponent,
}
for (const [name, load] of Object.entries(accountParts)) registerGenericTreeComponent(name, lazyPart<any>(load))
