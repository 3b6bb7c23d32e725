import {
  byDevice,
  defaultVariables,
  IPHONE_X_HOME_INDICATOR_PADDING,
  IPHONE_X_NOTCH_PADDING,
  IPHONE_XR_NOTCH_PADDING,
  NAVIGATION_HEADER_HEIGHT,
  type Style,
} from '@app/kit'
import { Dimensions, StatusBar } from 'react-native'

export const TAB_BAR_ITEM_HEIGHT = 60

const aboveHomeIndicator = TAB_BAR_ITEM_HEIGHT + IPHONE_X_HOME_INDICATOR_PADDING

/**
 * Default sizes, which every theme can override. All except the window's are read once at startup.
 */
export const sizeVariables: Style = {
  sizes: {
    navBarHeight: byDevice({
      iPhoneX: NAVIGATION_HEADER_HEIGHT + IPHONE_X_NOTCH_PADDING,
      iPhoneXR: NAVIGATION_HEADER_HEIGHT + IPHONE_XR_NOTCH_PADDING,
      notchedAndroid: NAVIGATION_HEADER_HEIGHT + (StatusBar.currentHeight ?? 0),
      default: NAVIGATION_HEADER_HEIGHT,
    }),
    navHeaderHeight: NAVIGATION_HEADER_HEIGHT,
    tabBarHeight: byDevice({ iPhoneX: aboveHomeIndicator, iPhoneXR: aboveHomeIndicator, default: TAB_BAR_ITEM_HEIGHT }),
    tabBarItemHeight: TAB_BAR_ITEM_HEIGHT,
    get window() {
      return Dimensions.get('window')
    },
    iphone: {
      X: { homeIndicatorPadding: IPHONE_X_HOME_INDICATOR_PADDING, notchPadding: IPHONE_X_NOTCH_PADDING },
      XR: { notchPadding: IPHONE_XR_NOTCH_PADDING },
    },
  },
  ...defaultVariables,
}
