import { Platform, TouchableNativeFeedback } from 'react-native'

/** What a press shows on Android: a ripple in the colour, before API level 21 the system's own background. */
export function touchFeedback(colour: string) {
  if (Platform.OS !== 'android') return false
  return Platform.Version >= 21 ? TouchableNativeFeedback.Ripple(colour, false) : TouchableNativeFeedback.SelectableBackground()
}
