import * as Screen from 'expo-brightness'
import type { Brightness } from './dev'

export type { Brightness } from './dev'

export const brightness: Brightness = {
  get: () => Screen.getBrightnessAsync(),
  set: value => (value < 0 ? Screen.restoreSystemBrightnessAsync() : Screen.setBrightnessAsync(value)),
}
