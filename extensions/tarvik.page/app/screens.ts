import { lazyScreen } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

const PageScreen = lazyScreen(() => import('./AppPageScreen'))

export const screens = {
  PageScreen,
  PagesListScreen: loginRequired(lazyScreen(() => import('./PagesListScreen'))),
  // Older configurations name the page's header too; it is the same for all.
  ClearNavbarLargePageScreen: PageScreen,
  SolidNavbarLargePageScreen: PageScreen,
  ClearNavbarMediumPageScreen: PageScreen,
  SolidNavbarMediumPageScreen: PageScreen,
}
