import { useMemo } from 'react'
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
/** On iPhones with a notch, how much the status bar exceeds the usual 20 points. 0 on all other devices. */
export let IPHONE_X_NOTCH_PADDING = 0
export let IPHONE_XR_NOTCH_PADDING = 0
export let IPHONE_X_HOME_INDICATOR_PADDING = 0

let deviceClass: DeviceClass = 'default'

/** Recognises phones with a notch by their safe-area insets. A list of models would soon be outdated. */
export function classifyDevice({ os, isTablet, width, topInset, bottomInset }: DeviceShape): DeviceClass {
  if (isTablet) return 'default'
  if (os === 'ios' && bottomInset > 0) return width >= 414 ? 'iPhoneXR' : 'iPhoneX'
  return os === 'android' && topInset > 24 ? 'notchedAndroid' : 'default'
}

/** Called once at startup with the real device's data. Tests call it to simulate other devices. */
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
 * Converts a length from a design for a screen of 375 × 812 to this window, in proportion to its width. `scaledHeight` does the
 * same in proportion to the height.
 */
export const scaled = (length: number): number => (length * window().width) / 375
export const scaledHeight = (length: number): number => (length * window().height) / 812

/** Limits the height of a large picture, so that tablets in landscape also show what is below it. */
export const pictureHeight = (height: number): number => Math.min(height, window().height * 0.6)

/**
 * Like `pictureHeight`, for components that compute `height` from the window's width. The picture keeps its height until the width
 * changes: in browsers, the keyboard makes the window less high, and the page would jump.
 */
export const usePictureHeight = (height: number): number => useMemo(() => pictureHeight(height), [height])
