import { openInModal } from 'brivola.navigation/app/routing/stacks'
import { ext } from '../names'

/** Opens the login for customers who use the app without registering. They can also register there, and keep their points. */
export const openLogin = () => openInModal(ext('GenericAuthScreen'), { configurationKey: 'login_screen_1' })
