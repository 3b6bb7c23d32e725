import { lazyScreen } from '@app/framework'

const PageScreen = lazyScreen(() => import('./InfoPageScreen'))

export const screens = {
  PageScreen,
  // The settings of the shortcut decide how these look.
  ClearNavbarLargePageScreen: PageScreen,
  SolidNavbarLargePageScreen: PageScreen,
  ClearNavbarMediumPageScreen: PageScreen,
  SolidNavbarMediumPageScreen: PageScreen,
}
