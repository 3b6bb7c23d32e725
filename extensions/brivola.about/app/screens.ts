import { lazyScreen } from '@app/framework'

const AboutScreen = lazyScreen(async () => ({ default: (await import('./AboutScreen')).AboutScreen }))

export const screens = {
  AboutScreen,
  // These names all open the same screen: the shortcut's settings decide on its header style and picture size.
  SolidNavbarLargeAboutScreen: AboutScreen,
  ClearNavbarMediumAboutScreen: AboutScreen,
  SolidNavbarMediumAboutScreen: AboutScreen,
  MapScreen: lazyScreen(() => import('brivola.cms/app/details/MarkerMapScreen')),
}
