import { cloneElement, isValidElement } from 'react'
import { type RefreshControlProps, View, type ViewStyle } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { flatten } from '../style/scope'
import { buttonNames } from './buttonNames'
import { Icon } from './Icon'
import type { Kit } from './kitProps'
import { TouchableOpacity } from './TouchableOpacity'

/** Goes into `refreshControl`. A browser has no pulling, so a small button lies over the corner of what scrolls. */
export const PullToRefresh = bindStyle('brivola.ui.PullToRefresh')((props: Kit<RefreshControlProps>) => {
  const { refreshing, onRefresh, enabled, testID = 'refresh', children, style } = props
  const { tintColor, progressBackgroundColor, ...frame } = style
  return (
    <View style={leafStyle(frame)}>
      {scroller(children)}
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={buttonNames.refresh()}
        accessibilityState={{ busy: refreshing }}
        testID={testID}
        disabled={refreshing || enabled === false}
        style={[button, { backgroundColor: props.progressBackgroundColor ?? progressBackgroundColor }]}
        onPress={onRefresh}
      >
        <View style={refreshing && turning}>
          <Icon name="refresh" color={String(props.tintColor ?? tintColor)} width={18} />
        </View>
      </TouchableOpacity>
    </View>
  )
})

/** The scroll view arrives with the frame's style, margins and size included, which is on the outer view already. */
function scroller(children: unknown) {
  if (!isValidElement<{ style?: unknown }>(children)) return null
  const { flexDirection, overflowX, overflowY, scrollSnapType } = flatten(children.props.style) ?? {}
  return cloneElement(children, { style: { flexGrow: 1, flexShrink: 1, flexDirection, overflowX, overflowY, scrollSnapType } })
}

const button: ViewStyle = {
  position: 'absolute',
  top: 8,
  right: 8,
  zIndex: 1,
  width: 36,
  height: 36,
  borderRadius: 18,
  alignItems: 'center',
  justifyContent: 'center',
  shadowColor: '#000000',
  shadowOffset: { width: 0, height: 1 },
  shadowOpacity: 0.25,
  shadowRadius: 3,
}

// Known to react-native-web only, and cheaper than an animation that scripts drive.
const turning = {
  animationKeyframes: { '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } },
  animationDuration: '900ms',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as ViewStyle
