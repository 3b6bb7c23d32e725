import { View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import type { Kit } from './kitProps'
import { Shimmer } from './Shimmer'

/** A block that stands for something still loading; its size and margins come from `style`. */
export const ShimmerPlaceholder = bindStyle('brivola.ui.ShimmerPlaceholder')(({ style, styleName, ...props }: Kit<ViewProps>) => (
  <View aria-hidden {...props} style={leafStyle(style)}>
    <Shimmer color={style.color} />
  </View>
))
