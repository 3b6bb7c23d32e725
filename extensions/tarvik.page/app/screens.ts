import { lazyScreen } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

const PageScreen = lazyScreen(() => import('./AppPageScreen'))

export const screens = {
  PageScreen,
  PagesListScreen: loginRequired(lazyScreen(() => import('./PagesListScreen'))),
  // Older configurations use a separate screen name for each type of header. All of these names open the same screen.
  ClearNavbarLargePageScreen: PageScreen,
  SolidNavbarLargePageScreen: PageScreen,
  ClearNavbarMediumPageScreen: PageScreen,
  SolidNavbarMediumPageScreen: PageScreen,
}
