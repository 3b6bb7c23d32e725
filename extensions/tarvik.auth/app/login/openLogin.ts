import { openInModal } from 'brivola.navigation/app/routing/stacks'
import { ext } from '../names'

/**
 * Opens the login for customers who use the app without registering. They can also register there, and keep their points. To ask
 * visitors to sign in, open a screen that has `loginRequired` instead.
 */
export const openLogin = () => openInModal(ext('GenericAuthScreen'), { configurationKey: 'login_screen_1' })
