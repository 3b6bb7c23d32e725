import { bindStyle, Text, View, withFont } from '@app/kit'
import type { ReactNode } from 'react'
import { IconRegistry } from 'tarvik.core-ui/app/buttons/IconRegistry'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { formatNumberWithLocale } from '../texts/formats'

interface LoyaltyPointsProps {
  points?: number
  /** A text to show instead of the number and its icon. */
  text?: string
  /** Address of a picture to show instead of the client's usual icon for points. */
  loyaltyImage?: string
  /** Whether to show `children` instead of the number and its icon. */
  renderChildren?: boolean
  children?: ReactNode
}

const POINTS_ICON = 'loyalty_points_icon'
const besideIcon = { marginLeft: 7, marginRight: 12 }
const alone = { paddingHorizontal: 14, paddingVertical: 4 }

/** Shows a number of points with its icon. */
export const LoyaltyPoints = bindStyle('tarvik.loyalty.LoyaltyPoints')<LoyaltyPointsProps>(props => {
  const { points = 0, text = '', loyaltyImage, renderChildren = false, children, style } = props
  if (renderChildren) return <>{children}</>
  if (text) return <Text style={withFont(style.text)}>{text}</Text>
  const hasIcon = Boolean(loyaltyImage || IconRegistry.getIcon(POINTS_ICON))
  const iconStyle = { iconStyle: style.icon, imageIconStyle: style.icon }
  return (
    <View style={{ overflow: 'hidden', ...style.container }}>
      {hasIcon && (
        <VrelIcon
          height={style.icon?.height}
          iconName={loyaltyImage ? undefined : POINTS_ICON}
          iconPath={loyaltyImage || undefined}
          style={iconStyle}
        />
      )}
      <Text style={{ ...withFont(style.pointsText), ...(hasIcon ? besideIcon : alone) }}>{formatNumberWithLocale(points)}</Text>
    </View>
  )
})
