import { bindStyle, Icon, prefetchImage, type Style } from '@app/kit'
import { kindOf } from '@app/resources'
import type { ImageRequireSource } from 'react-native'
import { vrelmont } from '../names'
import { FastImage } from '../pictures/FastImage'
import { useClientIcon } from './IconRegistry'

interface VrelIconProps {
  /** The name of an icon that the client can replace. */
  iconName?: string
  /** A picture from the app, or an address. Drawn if the client has no icon named `iconName`. */
  iconPath?: ImageRequireSource | string
  /** The name of an icon from the kit. Drawn if the client has no icon named `iconName` and there is no `iconPath`. */
  defaultIcon?: string
  color?: string
  height?: number
  width?: number
  /** Overrides parts of the icon's style from the theme. */
  imageIconStyle?: Style
  iconStyle?: Style
  accessibilityLabel?: string
  testID?: string
}

/** Draws the client's icon, or else the app's. Screen readers read its label, because some buttons consist only of this icon. */
export const VrelIcon = bindStyle(vrelmont('VrelIcon'))<VrelIconProps>(props => {
  const { iconName, iconPath, defaultIcon = '', color = '', height = 24, width, style, accessibilityLabel, testID } = props
  const common = { accessibilityLabel, testID }
  const { clientIcon, onError } = useClientIcon(iconName)
  const source = clientIcon || iconPath
  if (source) {
    const { tintColor, ...frame } = { ...style.imageIconStyle, ...props.imageIconStyle }
    const tint = color || (isPhotograph(iconPath || clientIcon) ? undefined : tintColor)
    if (typeof source === 'string') prefetchOnce(source)
    return (
      <FastImage
        {...common}
        source={typeof source === 'string' ? { uri: source } : source}
        onError={onError}
        style={{ ...withoutPadding(frame), height, width: width || height, tintColor: tint }}
      />
    )
  }
  if (!defaultIcon) return null
  const iconStyle = { ...style.iconStyle, ...props.iconStyle }
  return <Icon {...common} name={defaultIcon} style={color ? { ...iconStyle, color } : iconStyle} />
})

const isPhotograph = (source: unknown) => typeof source === 'string' && /\.jpe?g$/.test(source)

/** Removes padding. On phones, padding makes the picture smaller, so a small icon would disappear. */
const withoutPadding = (style: object) =>
  Object.fromEntries(Object.entries(style).filter(([property]) => !property.startsWith('padding')))

const prefetched = new Set<string>()

/** Loads each address only once, because every row of a list may show the same icon. */
function prefetchOnce(uri: string): void {
  if (prefetched.has(uri)) return
  prefetched.add(uri)
  prefetchImage(uri).catch(error => console.warn('Error pre-fetching VrelIcon image: ', kindOf(error)))
}
