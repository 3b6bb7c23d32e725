import { View as NativeView, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders } from './forScreenReaders'
import type { Kit } from './kitProps'
import { View } from './View'

/** A field with its caption. The inner view is what the app style's rules for fields in a group go by. */
export const FormGroup = bindStyle('brivola.ui.FormGroup')(({ style, styleName, children, ...props }: Kit<ViewProps>) => (
  <NativeView {...forScreenReaders(props)} style={leafStyle(style)}>
    <View>{children}</View>
  </NativeView>
))
