import { Icon, View } from '@app/kit'
import { FastImage } from '../pictures/FastImage'
import { IconRegistry } from './IconRegistry'
import type { VrelButtonProps } from './VrelButton'

type ButtonIconProps = VrelButtonProps & { isHidden: boolean }

/** The icon of a button: a picture of the app, the client's, or one of the kit's icons. */
export function ButtonIcon(props: ButtonIconProps) {
  const icon = drawing(props)
  if (!icon || !props.floatingIcon) return icon
  return <View style={{ position: 'absolute', left: 16 }}>{icon}</View>
}

function drawing({ style, iconStyle, noTintColor, isHidden, ...props }: ButtonIconProps) {
  const uri = props.iconUri || IconRegistry.getIcon(props.iconName)
  const source = props.imageSource ?? (uri ? { uri } : undefined)
  const hidden = isHidden && { opacity: 0 }
  if (source) {
    const { tintColor, ...frame } = { ...style.baseImageIconStyle, ...iconStyle }
    return <FastImage source={source} style={{ ...frame, ...(!noTintColor && { tintColor }), ...hidden }} />
  }
  if (!props.defaultIcon) return null
  const { tintColor, ...named } = { ...style.baseIconStyle, ...iconStyle }
  return <Icon name={props.defaultIcon} style={{ ...named, ...hidden }} />
}
