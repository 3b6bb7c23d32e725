import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { NAVIGATION_HEADER_HEIGHT } from '../style/deviceSizes'
import { leafStyle } from '../style/leafStyle'
import type { Style } from '../style/merge'
import { scopedVariables } from '../style/variables'
import { forScreenReaders, type Kit } from './kitProps'
import { Title } from './Text'

type NavigationBarProps = Kit<ViewProps> & {
  leftComponent?: ReactNode
  centerComponent?: ReactNode
  rightComponent?: ReactNode
  /** Stands in the centre when there is no `centerComponent`. */
  title?: string
}

export const NavigationBar = bindStyle('brivola.ui.NavigationBar')(
  ({ leftComponent, centerComponent, rightComponent, title, style, styleName, ...props }: NavigationBarProps) => (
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

const variable = scopedVariables('brivola.navigation')

export const navigationBarEntries = (): Style => ({
  'brivola.ui.NavigationBar': {
    container: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      zIndex: 1,
      backgroundColor: variable('navBarBackground') ?? '#FFFFFF',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: variable('navBarBorderColor') ?? 'rgba(0, 0, 0, 0.2)',
    },
    componentsContainer: { flexDirection: 'row', alignItems: 'center', height: NAVIGATION_HEADER_HEIGHT },
    leftComponent: { flex: 1, alignItems: 'flex-start' },
    centerComponent: { flex: 3, alignItems: 'center' },
    rightComponent: { flex: 1, alignItems: 'flex-end' },
    '.inline': { container: { position: 'relative', zIndex: null } },
    '.no-border': { container: { borderBottomWidth: 0 } },
  },
})
