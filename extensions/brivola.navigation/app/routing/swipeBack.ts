import type { ScreenProps } from './routeParams'

/**
 * Allows or forbids leaving a screen with the iPhone's swipe from the left edge. On the first screen of a stack, the swipe closes
 * the whole stack, so the setting also applies to the stack.
 */
export function allowSwipeBack(navigation: ScreenProps['navigation'], isAllowed: boolean) {
  // If the option is missing, the navigation library allows the swipe on iPhones only.
  const options = { gestureEnabled: isAllowed ? undefined : false }
  navigation.setOptions(options)
  navigation.getParent()?.setOptions(options)
}
