import { showAlert } from '@app/device/alert'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { I18n } from 'brivola.i18n/app/I18n'
import { getStore } from 'brivola.redux/app/store'
import { isProfileOnDevice } from '../state/selectors'

type User = Partial<UserProfile>

/** All profile forms share these texts. Clients may have replaced them, so they keep the keys of the older forms. */
const text = (key: string, values?: Record<string, unknown>) => I18n.t(`tarvik.loyalty.baseEditProfileScreen.${key}`, values)

/** Returns the name of the service with which the customer signs in, or an empty string if they use a password. */
export function loginProviderOf(user?: User): string {
  if (user?.is_logged_in_with_facebook) return 'Facebook'
  if (user?.is_logged_in_with_google) return 'Google'
  return user?.is_logged_in_with_apple_id ? 'Apple' : ''
}

/**
 * Customers who change their email address can no longer sign in with a service such as Google. Warns them, and returns whether
 * they want to change it anyway.
 */
export function confirmNewEmail(user?: User): Promise<boolean> {
  const loginProvider = loginProviderOf(user)
  if (!loginProvider) return Promise.resolve(true)
  return new Promise(resolve =>
    showAlert(
      text('changeSocialMediaEmailAlertTitle'),
      text('changeSocialMediaEmailAlertMessage', { loginProvider }),
      [
        { text: text('changeSocialMediaEmailAlertCancel'), style: 'cancel', onPress: () => resolve(false) },
        { text: text('changeSocialMediaEmailAlertConfirm'), onPress: () => resolve(true) },
      ],
      { cancelable: false },
    ),
  )
}

/** Asks customers who have changed their email address to open the link that the server has sent there. */
export function tellNewEmail(before?: User, after?: User) {
  const postUpdateEmail = after?.email ?? ''
  // The server can't send a link to an address that it doesn't know.
  if (!after || postUpdateEmail === (before?.email ?? '') || isProfileOnDevice(getStore().getState())) return
  showAlert(text('changeEmailAlertTitle'), text('changedEmailAlertText', { postUpdateEmail }))
}
