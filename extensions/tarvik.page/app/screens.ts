import { lazyScreen } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

const PageScreen = lazyScreen(() => import('./AppPageScreen'))

export const screens = {
  PageScreen,
  PagesListScreen: loginRequired(lazyScreen(() => import('./PagesListScreen'))),
  // In older configurations, the screen's name also contains the type of header. It makes no difference.
  ClearNavbarLargePageScreen: PageScreen,
  SolidNavbarLargePageScreen: PageScreen,
  ClearNavbarMediumPageScreen: PageScreen,
  SolidNavbarMediumPageScreen: PageScreen,
}
