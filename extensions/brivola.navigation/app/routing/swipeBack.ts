import type { ScreenProps } from './routeParams'

/**
 * Allows or forbids leaving a screen with the iPhone's swipe from the left edge. The setting also applies to all stacks around the
 * screen. Otherwise, the swipe would close one of them, with all its screens.
 */
export function allowSwipeBack(navigation: ScreenProps['navigation'], isAllowed: boolean) {
  // If the option is missing, the navigation library allows the swipe on iPhones only.
  const options = { gestureEnabled: isAllowed ? undefined : false }
  for (let at: ScreenProps['navigation'] | undefined = navigation; at; at = at.getParent()) at.setOptions(options)
}
