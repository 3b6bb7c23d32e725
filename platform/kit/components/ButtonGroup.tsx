import { View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { rowByDefault } from './direction'
import { forScreenReaders } from './forScreenReaders'
import type { Kit } from './kitProps'

export type ButtonGroupProps = Kit<ViewProps> & { shadow?: boolean; gutter?: 'sm' | 'md' | 'lg' }

const ownNames = (props: ButtonGroupProps) => `${rowByDefault(props)} gap-${props.gutter ?? 'sm'}${props.shadow ? ' shadow' : ''}`

/** Buttons side by side, with gaps between them. */
export const ButtonGroup = bindStyle(
  'brivola.ui.ButtonGroup',
  ownNames,
)(({ shadow, gutter, style, styleName, ...props }: ButtonGroupProps) => (
  <View {...forScreenReaders(props)} style={leafStyle(style)} />
))
