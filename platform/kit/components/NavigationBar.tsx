import type { ReactNode } from 'react'
import { View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders, type Kit } from './kitProps'
import { Title } from './Text'

type NavigationBarProps = Kit<ViewProps> & {
  leftComponent?: ReactNode
  centerComponent?: ReactNode
  rightComponent?: ReactNode
  /** Shown in the centre if there is no `centerComponent`. */
  title?: string
}

export const NavigationBar = bindStyle('brivola.ui.NavigationBar')<NavigationBarProps>(
  ({ leftComponent, centerComponent, rightComponent, title, style, styleName, ...props }) => (
    <View {...forScreenReaders(props)} style={leafStyle(style.container)}>
      <View style={leafStyle(style.componentsContainer)}>
        <View style={leafStyle(style.leftComponent)}>{leftComponent}</View>
        <View style={leafStyle(style.centerComponent)}>
          {centerComponent ?? (title ? <Title numberOfLines={1}>{title}</Title> : null)}
        </View>
        <View style={leafStyle(style.rightComponent)}>{rightComponent}</View>
      </View>
    </View>
  ),
)
