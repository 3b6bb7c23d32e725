import { lazyScreen } from '@app/framework'

const PageScreen = lazyScreen(() => import('./InfoPageScreen'))

export const screens = {
  PageScreen,
  // All of these share one component: the settings of the shortcut decide how it looks.
  ClearNavbarLargePageScreen: PageScreen,
  SolidNavbarLargePageScreen: PageScreen,
  ClearNavbarMediumPageScreen: PageScreen,
  SolidNavbarMediumPageScreen: PageScreen,
}
