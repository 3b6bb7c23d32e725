import * as Screen from 'expo-brightness'
import type { Brightness } from './types'

export type { Brightness } from './types'

export const brightness: Brightness = {
  get: () => Screen.getBrightnessAsync(),
  set: value => (value < 0 ? Screen.restoreSystemBrightnessAsync() : Screen.setBrightnessAsync(value)),
}
