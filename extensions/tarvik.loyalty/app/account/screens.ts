// Exports all screens of the account from one module, because they share most of their code and so are loaded together.

export { default as PasswordChangeScreen } from '../password/PasswordChangeScreen'
export { default as EditProfileScreen } from '../profile/EditProfileScreen'
export { default as MaterialEditProfileScreen } from '../profile/MaterialEditProfileScreen'
export { AccountCancelComponent } from './AccountCancelComponent'
export { AccountNavigationBarView } from './AccountNavigationBarView'
export { default as AccountScreen } from './AccountScreen'
export { ActionList } from './ActionList'
export { LogoutComponent } from './LogoutComponent'
export { default as MaterialAccountScreen } from './MaterialAccountScreen'
export { NewsletterItem } from './NewsletterItem'
export { PushNotificationItem } from './OfferRow'
export { ProfileDetails } from './ProfileDetails'
