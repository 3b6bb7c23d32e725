import { View as NativeView, type ViewProps } from 'react-native'
import { bindPlain } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { columnByDefault } from './direction'
import { forScreenReaders } from './forScreenReaders'
import type { Kit } from './kitProps'

/** A box that differs from the others in its style entry only. */
export const container = (name: string, ownNames = columnByDefault) =>
  bindPlain(
    name,
    ({ style, styleName, ...props }: Kit<ViewProps>) => <NativeView {...forScreenReaders(props)} style={leafStyle(style)} />,
    ownNames,
  )
