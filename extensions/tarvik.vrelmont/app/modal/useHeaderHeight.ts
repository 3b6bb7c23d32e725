import { platform } from '@app/device/platform'
import { NAVIGATION_HEADER_HEIGHT } from '@app/kit'
import { useWindowDimensions } from 'react-native'

/** iOS gives screens under a camera island more room at the top than its status bar takes. */
const ISLAND_INSET = 50
const BELOW_STATUS_BAR = 5

/** As high as the header of a screen, status bar included: a modal's title stands where the screen's did. */
export function useHeaderHeight(topInset: number): number {
  const { width, height } = useWindowDimensions()
  if (platform.os !== 'ios') return topInset + NAVIGATION_HEADER_HEIGHT
  const statusBar = topInset > ISLAND_INSET ? topInset - BELOW_STATUS_BAR : topInset
  if (platform.tablet) return statusBar + 50
  return statusBar + (width > height ? 32 : 44)
}
