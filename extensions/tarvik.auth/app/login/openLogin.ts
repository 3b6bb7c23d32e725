import { ModalScreens, NavigationStacks, openInModal } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { ext } from '../names'
import { getLoginScreenForApp } from './loginChoice'

/**
 * Opens the login for customers who use the app without registering. They can also register there, and keep their points. To ask
 * visitors to sign in, open a screen that has `loginRequired` instead.
 */
export function openLogin() {
  const configured = ext('GenericAuthScreen')
  if (ModalScreens.isRegistered(configured)) return openInModal(configured, { configurationKey: 'login_screen_1' })
  // An update may have turned anonymous accounts off. Customers who still have one use the classic login, like everybody else.
  const onCancel = () => NavigationStacks.closeStack(ext())
  NavigationStacks.openStack<string>(ext(), { onCancel }, getLoginScreenForApp(getStore().getState()))
}
