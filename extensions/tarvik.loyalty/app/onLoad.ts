import { lazyPart, lazyScreen } from '@app/framework'
import { additions } from 'brivola.navigation/app/additions'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { registerGlobalModalComponents } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { REFRESHABLE_RESOURCES, registeForResourceRefresing } from 'tarvik.vrelmont/app/links/registry'
import { ext } from './names'
import { FabWrapper } from './staffButton/FabWrapper'
import { reloadInBackground } from './state/performReload'

additions.OverNavigation = FabWrapper

ModalScreens.registerModalScreens([
  { name: ext('EditProfileScreen') },
  { name: ext('TransferPointsModal'), component: lazyScreen(() => import('./friends/TransferPointsModal')) },
])

registerGlobalModalComponents({
  AccountNavigationBarView: lazyPart(async () => (await import('./account/screens')).AccountNavigationBarView),
  CongratsModal: lazyPart(async () => (await import('./congrats/CongratsModal')).CongratsModal),
  FacebookPostingModal: lazyPart(async () => (await import('./congrats/FollowUpModals')).FacebookPostingModal),
  ReceiptArchiveModal: lazyPart(async () => (await import('./congrats/FollowUpModals')).ReceiptArchiveModal),
  CouponRedeemModal: lazyPart(async () => (await import('./coupon/CouponRedeemModal')).CouponRedeemModal),
  FriendInviteRedeemModal: lazyPart(async () => (await import('./friends/FriendInviteRedeemModal')).FriendInviteRedeemModal),
})

registeForResourceRefresing(REFRESHABLE_RESOURCES.CUSTOMER_RELATIONSHIP, () => reloadInBackground())
registeForResourceRefresing(REFRESHABLE_RESOURCES.POINTS, () => reloadInBackground())
