import { Dimensions, Platform as Phone } from 'react-native'
import type { Platform } from './dev'

/** By Android's definition, a device is a tablet if its shorter side has at least 600 points. */
function isAndroidTablet(): boolean {
  const { width, height } = Dimensions.get('screen')
  return Math.min(width, height) >= 600
}

export const platform: Platform = {
  os: Phone.OS === 'ios' ? 'ios' : 'android',
  version: Number.parseInt(String(Phone.Version), 10),
  browser: false,
  tablet: Phone.OS === 'ios' ? Phone.isPad : isAndroidTablet(),
}
