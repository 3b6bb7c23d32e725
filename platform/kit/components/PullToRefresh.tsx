import { useReducedMotion } from '@app/device/reduced-motion'
import { cloneElement, isValidElement } from 'react'
import { type RefreshControlProps, type ScrollViewProps, View, type ViewStyle } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { flatten } from '../style/scope'
import { buttonNames } from './buttonNames'
import { Icon } from './Icon'
import type { Kit } from './kitProps'
import { usePulling } from './pulling'
import { Text } from './Text'
import { TouchableOpacity } from './TouchableOpacity'

/** Pull-to-refresh for browsers. Pulling the content down shows a refresh button, and letting go reloads the list. */
export const PullToRefresh = bindStyle('brivola.ui.PullToRefresh')<Kit<RefreshControlProps>>(props => {
  const { refreshing, enabled, testID = 'refresh', children, style } = props
  const { tintColor, progressBackgroundColor: _, ...frame } = style
  const { container, gap, isPulled, isBusy, open, leave, load } = usePulling(props)
  const prefersReducedMotion = useReducedMotion()
  const color = String(props.tintColor ?? tintColor)
  return (
    <View ref={container} style={leafStyle(frame)}>
      <View style={[opening, { height: gap }, !isPulled && !prefersReducedMotion && settling]}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={buttonNames.refresh()}
          accessibilityState={{ busy: refreshing }}
          testID={testID}
          // Stays enabled while loading: a disabled button would lose the keyboard focus. `onPress` ignores further presses.
          disabled={enabled === false}
          style={button}
          onFocus={open}
          onBlur={leave}
          onPress={() => {
            if (!refreshing) load()
          }}
        >
          <View style={isBusy && !prefersReducedMotion && turning}>
            <Icon name="refresh" color={color} width={18} />
          </View>
          <Text style={{ color }}>{buttonNames.refresh()}</Text>
        </TouchableOpacity>
      </View>
      {scroller(children)}
    </View>
  )
})

/** Returns the scroll view without margins and sizes, because the view around it already has them. */
function scroller(children: unknown) {
  if (!isValidElement<Pick<ScrollViewProps, 'style'>>(children)) return null
  const { flexDirection, overflowX, overflowY, scrollSnapType } = flatten(children.props.style) ?? {}
  return cloneElement(children, {
    style: { flexGrow: 1, flexShrink: 1, flexDirection, overflowX, overflowY, scrollSnapType } as ViewStyle,
  })
}

const opening: ViewStyle = { overflow: 'hidden', justifyContent: 'flex-end' }
const settling = { transitionProperty: 'height', transitionDuration: '200ms' } as ViewStyle
const button: ViewStyle = { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 }

// Only react-native-web supports these animation styles. They need less CPU time than an animation in JavaScript.
const turning = {
  animationKeyframes: { '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } },
  animationDuration: '900ms',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as ViewStyle
