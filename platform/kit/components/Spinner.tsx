import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders } from './forScreenReaders'
import type { Kit } from './kitProps'

export const Spinner = bindStyle('brivola.ui.Spinner')(({ style, styleName, ...props }: Kit<ActivityIndicatorProps>) => (
  <ActivityIndicator color={style.color} size={style.size ?? 'small'} {...forScreenReaders(props)} style={leafStyle(style)} />
))
