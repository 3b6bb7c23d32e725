import { lazyScreen } from '@app/framework'

const AboutScreen = lazyScreen(async () => ({ default: (await import('./AboutScreen')).AboutScreen }))

export const screens = {
  AboutScreen,
  // All three look alike in code: the settings of the shortcut decide on bar and picture size.
  SolidNavbarLargeAboutScreen: AboutScreen,
  ClearNavbarMediumAboutScreen: AboutScreen,
  SolidNavbarMediumAboutScreen: AboutScreen,
  MapScreen: lazyScreen(() => import('brivola.cms/app/details/MarkerMapScreen')),
}
