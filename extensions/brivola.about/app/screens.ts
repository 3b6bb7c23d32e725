import { lazyScreen } from '@app/framework'

const AboutScreen = lazyScreen(async () => ({ default: (await import('./AboutScreen')).AboutScreen }))

export const screens = {
  AboutScreen,
  // The settings of the shortcut decide how these look.
  SolidNavbarLargeAboutScreen: AboutScreen,
  ClearNavbarMediumAboutScreen: AboutScreen,
  SolidNavbarMediumAboutScreen: AboutScreen,
  MapScreen: lazyScreen(() => import('brivola.cms/app/details/MarkerMapScreen')),
}
