import { Dimensions, Platform } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'

type DeviceClass = 'iPhoneX' | 'iPhoneXR' | 'notchedAndroid' | 'default'

interface DeviceShape {
  os: string
  isTablet: boolean
  width: number
  topInset: number
  bottomInset: number
}

export const NAVIGATION_HEADER_HEIGHT = 64
/** Height that a notch adds to an ordinary status bar of 20 points. 0 on devices without a notch. */
export let IPHONE_X_NOTCH_PADDING = 0
export let IPHONE_XR_NOTCH_PADDING = 0
export let IPHONE_X_HOME_INDICATOR_PADDING = 0

let deviceClass: DeviceClass = 'default'

/** Recognises a device by its safe-area insets, because a list of models would always be outdated. */
export function classifyDevice({ os, isTablet, width, topInset, bottomInset }: DeviceShape): DeviceClass {
  if (isTablet) return 'default'
  if (os === 'ios' && bottomInset > 0) return width >= 414 ? 'iPhoneXR' : 'iPhoneX'
  return os === 'android' && topInset > 24 ? 'notchedAndroid' : 'default'
}

/** Called once at the start with the real device. Tests set other devices. */
export function setDevice(shape: Partial<DeviceShape>): void {
  const device = { os: Platform.OS, isTablet: false, width: 375, topInset: 0, bottomInset: 0, ...shape }
  deviceClass = classifyDevice(device)
  const hasNotch = deviceClass === 'iPhoneX' || deviceClass === 'iPhoneXR'
  IPHONE_X_NOTCH_PADDING = IPHONE_XR_NOTCH_PADDING = hasNotch ? device.topInset - 20 : 0
  IPHONE_X_HOME_INDICATOR_PADDING = hasNotch ? device.bottomInset : 0
}

const window = () => Dimensions.get('window')

setDevice({
  isTablet: Platform.OS === 'ios' && Platform.isPad,
  width: window().width,
  topInset: initialWindowMetrics?.insets.top ?? 0,
  bottomInset: initialWindowMetrics?.insets.bottom ?? 0,
})

export function byDevice<Value>(cases: Partial<Record<DeviceClass, Value>> & { default: Value }): Value {
  return cases[deviceClass] ?? cases.default
}

/**
 * Scales a length that was designed for a phone of 375 × 812 to the width of this window. `scaledHeight` scales it to the height.
 */
export const scaled = (length: number): number => (length * window().width) / 375
export const scaledHeight = (length: number): number => (length * window().height) / 812
