import { AccessibilityInfo, Platform } from 'react-native'

/**
 * Makes a phone's screen reader say the text of a message that has just appeared. In browsers, the message needs the role
 * "alert" instead.
 */
export function announce(text: string): void {
  if (Platform.OS !== 'web') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
}
