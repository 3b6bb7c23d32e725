import { cloneElement, isValidElement, useState } from 'react'
import { type RefreshControlProps, type ScrollViewProps, View, type ViewStyle } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { flatten } from '../style/scope'
import { buttonNames } from './buttonNames'
import { Icon } from './Icon'
import type { Kit } from './kitProps'
import { TouchableOpacity } from './TouchableOpacity'

/**
 * Goes into `refreshControl`. A browser has no pulling, so a small button lies over the corner of what scrolls, as long as its top is
 * in view: further down it would cover what is read.
 */
export const PullToRefresh = bindStyle('brivola.ui.PullToRefresh')<Kit<RefreshControlProps>>(props => {
  const { refreshing, onRefresh, enabled, testID = 'refresh', children, style } = props
  const { tintColor, progressBackgroundColor, ...frame } = style
  const [isAtTop, setAtTop] = useState(true)
  return (
    <View style={leafStyle(frame)}>
      {scroller(children, setAtTop)}
      {(isAtTop || refreshing) && (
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
      )}
    </View>
  )
})

/** The scroll view arrives with the frame's style, margins and size included, which is on the outer view already. */
function scroller(children: unknown, onTop: (isAtTop: boolean) => void) {
  if (!isValidElement<Pick<ScrollViewProps, 'style' | 'onScroll'>>(children)) return null
  const { onScroll, style } = children.props
  const { flexDirection, overflowX, overflowY, scrollSnapType } = flatten(style) ?? {}
  return cloneElement(children, {
    style: { flexGrow: 1, flexShrink: 1, flexDirection, overflowX, overflowY, scrollSnapType } as ViewStyle,
    onScroll(event) {
      onScroll?.(event)
      onTop(event.nativeEvent.contentOffset.y < BUTTON_SIZE)
    },
  })
}

const BUTTON_SIZE = 36

const button: ViewStyle = {
  position: 'absolute',
  top: 8,
  right: 8,
  zIndex: 1,
  width: BUTTON_SIZE,
  height: BUTTON_SIZE,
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
