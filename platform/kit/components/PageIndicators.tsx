import { Fragment, type ReactNode } from 'react'
import { View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders } from './forScreenReaders'
import type { Kit } from './kitProps'

export type PageIndicatorsProps = Kit<ViewProps> & {
  count: number
  activeIndex: number
  /** Drawn in place of the style's dots. */
  dot?: ReactNode
  activeDot?: ReactNode
}

/** One dot for each page. */
export const PageIndicators = bindStyle('brivola.ui.PageIndicators')(
  ({ count, activeIndex, dot, activeDot, style, styleName, ...props }: PageIndicatorsProps) => {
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
