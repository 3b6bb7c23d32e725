import { lazyScreen } from '@app/framework'

const PageScreen = lazyScreen(() => import('./InfoPageScreen'))

export const screens = {
  PageScreen,
  // These names all open the same screen: the shortcut's settings decide how it looks.
  ClearNavbarLargePageScreen: PageScreen,
  SolidNavbarLargePageScreen: PageScreen,
  ClearNavbarMediumPageScreen: PageScreen,
  SolidNavbarMediumPageScreen: PageScreen,
}
