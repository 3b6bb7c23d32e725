import { View, type ViewProps } from 'react-native'
import { registeredIcon } from '../icons/registry'
import { bindPlain } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import type { Kit } from './kitProps'

type IconProps = Kit<ViewProps> & {
  name: string
  color?: string
  fill?: string
  stroke?: string
  strokeWidth?: number
  width?: number
  height?: number
}

export const Icon = bindPlain<IconProps>(
  'brivola.ui.Icon',
  ({ name, color, fill, stroke, strokeWidth, width, height, style, styleName, ...props }) => {
    const Drawing = registeredIcon(name)
    if (!Drawing) return null
    const line = stroke ?? color ?? style.color
    const size = iconSize(style, width, height)
    const isHidden = !props.accessibilityLabel && !props['aria-label']
    return (
      <View
        accessibilityRole={isHidden ? undefined : 'image'}
        aria-hidden={isHidden}
        {...props}
        style={[leafStyle(style), box, size]}
      >
        <Drawing {...size} color={line} stroke={line} strokeWidth={strokeWidth} fill={fill ?? 'none'} />
      </View>
    )
  },
  undefined,
  () => true,
)

const box = { alignItems: 'center', justifyContent: 'center' } as const

/**
 * Returns the icon's size. Props override the style. If only one side is given, the icon is square. Values such as "100%" are
 * ignored, because icons can't be drawn with them.
 */
function iconSize(style: Record<string, any>, ownWidth?: number, ownHeight?: number) {
  const numberOf = (value: unknown) => (typeof value === 'number' && !Number.isNaN(value) ? value : undefined)
  const width = ownWidth ?? ownHeight ?? numberOf(style.width) ?? numberOf(style.height) ?? numberOf(style.fontSize) ?? 24
  const height = ownHeight ?? ownWidth ?? numberOf(style.height) ?? numberOf(style.width) ?? numberOf(style.fontSize) ?? 24
  return { width, height }
}
