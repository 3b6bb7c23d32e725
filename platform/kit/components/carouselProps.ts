import type { ReactNode } from 'react'
import type { ViewProps } from 'react-native'
import type { Kit } from './kitProps'

export type CarouselProps = Kit<ViewProps> & {
  width: number
  height: number
  index?: number
  onIndexChange?: (index: number) => void
  loop?: boolean
  swipe?: boolean
  /** Seconds until the next page comes by itself; 0: never. */
  interval?: number
  dot?: ReactNode
  activeDot?: ReactNode
  /** Style of the row of dots. */
  pagination?: Record<string, any>
}
