import { Fragment, type ReactNode } from 'react'
import { View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders, type Kit } from './kitProps'

type PageIndicatorsProps = Kit<ViewProps> & {
  count: number
  activeIndex: number
  /** Replaces the default dot. */
  dot?: ReactNode
  activeDot?: ReactNode
}

export const PageIndicators = bindStyle('brivola.ui.PageIndicators')<PageIndicatorsProps>(
  ({ count, activeIndex, dot, activeDot, style, styleName, ...props }) => {
    const plain = dot ?? <View style={leafStyle(style.dot)} />
    const active = activeDot ?? <View style={leafStyle(style.activeDot)} />
    return (
      <View pointerEvents="none" {...forScreenReaders(props)} style={leafStyle(style)}>
        {Array.from({ length: count }, (_, index) => (
          <Fragment key={index}>{index === activeIndex ? active : plain}</Fragment>
        ))}
      </View>
    )
  },
)

export type CarouselProps = Kit<ViewProps> & {
  width: number
  height: number
  index?: number
  onIndexChange?: (index: number) => void
  loop?: boolean
  swipe?: boolean
  /** Seconds until the next page is shown automatically. 0 turns this off. */
  interval?: number
  dot?: ReactNode
  activeDot?: ReactNode
  /** Style of the row of dots. */
  pagination?: Record<string, any>
}
