import { ActivityIndicator, type ActivityIndicatorProps, View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { buttonNames } from './buttonNames'
import { type AnyProps, forScreenReaders, type Kit } from './kitProps'
import { Shimmer } from './Shimmer'

type ProgressBarProps = Kit<ViewProps> & {
  /** A number from 0 to 1. */
  progress?: number
  height?: number
  /** By default, the bar is as wide as its parent. */
  width?: number | null
  borderRadius?: number
  borderWidth?: number
  color?: string
  unfilledColor?: string
  borderColor?: string
}

export const ProgressBar = bindStyle('brivola.ui.ProgressBar')<ProgressBarProps>(
  ({ progress, height, width, borderRadius, borderWidth, color, unfilledColor, borderColor, ...rest }) => {
    const { style, styleName, ...props } = rest
    const filled = color ?? style.color
    const track = {
      height: height ?? style.height,
      width: width ?? style.width,
      borderRadius: borderRadius ?? style.borderRadius,
      borderWidth: borderWidth ?? style.borderWidth,
      borderColor: borderColor ?? style.borderColor ?? filled,
      backgroundColor: unfilledColor ?? style.unfilledColor,
    }
    const percent = Math.round(share(progress) * 100)
    return (
      <View
        {...forScreenReaders({
          accessibilityRole: 'progressbar',
          accessibilityValue: { min: 0, max: 100, now: percent },
          // A progress bar without a label is hidden from screen readers: the text beside it already says the same.
          ...(isNamed(props) ? { accessible: true } : unread),
          ...props,
        })}
        style={[leafStyle(style), track]}
      >
        <View style={{ height: '100%', width: `${share(progress) * 100}%`, backgroundColor: filled }} />
      </View>
    )
  },
)

const isNamed = (props: AnyProps) => Boolean(props.accessibilityLabel ?? props['aria-label'])
const unread = { 'aria-hidden': true, importantForAccessibility: 'no-hide-descendants' } as const

const share = (progress: unknown) => (typeof progress === 'number' && progress > 0 ? Math.min(progress, 1) : 0)

export const Spinner = bindStyle('brivola.ui.Spinner')<Kit<ActivityIndicatorProps>>(({ style, styleName, ...props }) => (
  <ActivityIndicator
    color={style.color}
    size={style.size ?? 'small'}
    accessibilityLabel={buttonNames.loading()}
    {...forScreenReaders(props)}
    style={leafStyle(style)}
  />
))

/** A placeholder for content that is loading. Set its size and margins with `style`. */
export const ShimmerPlaceholder = bindStyle('brivola.ui.ShimmerPlaceholder')<Kit<ViewProps>>(({ style, styleName, ...props }) => (
  <View aria-hidden {...props} style={leafStyle(style)}>
    <Shimmer color={style.color} />
  </View>
))
