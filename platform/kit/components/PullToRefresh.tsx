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

/**
 * For `refreshControl`, in browsers. Pulling the content down reveals a button, and letting go presses it. The keyboard can
 * always reach the button.
 */
export const PullToRefresh = bindStyle('brivola.ui.PullToRefresh')<Kit<RefreshControlProps>>(props => {
  const { refreshing, enabled, testID = 'refresh', children, style } = props
  const { tintColor, progressBackgroundColor: _, ...frame } = style
  const { place, gap, isPulled, isBusy, open, leave, load } = usePulling(props)
  const isCalm = useReducedMotion()
  const color = String(props.tintColor ?? tintColor)
  return (
    <View ref={place} style={leafStyle(frame)}>
      <View style={[opening, { height: gap }, !isPulled && !isCalm && settling]}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={buttonNames.refresh()}
          accessibilityState={{ busy: refreshing }}
          testID={testID}
          // Not disabled while loading, because that would remove the keyboard focus. Further presses do nothing.
          disabled={enabled === false}
          style={button}
          onFocus={open}
          onBlur={leave}
          onPress={() => {
            if (!refreshing) load()
          }}
        >
          <View style={isBusy && !isCalm && turning}>
            <Icon name="refresh" color={color} width={18} />
          </View>
          <Text style={{ color }}>{buttonNames.refresh()}</Text>
        </TouchableOpacity>
      </View>
      {scroller(children)}
    </View>
  )
})

/**
 * The scroll view receives the frame's whole style. Its margins and size already apply to the outer view, so they are removed
 * here.
 */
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

// Animation styles that only react-native-web supports. Cheaper than an animation in JavaScript.
const turning = {
  animationKeyframes: { '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } },
  animationDuration: '900ms',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as ViewStyle
