import { bindStyle, Icon, prefetchImage, type Style } from '@app/kit'
import { kindOf } from '@app/resources'
import type { ImageRequireSource } from 'react-native'
import { vrelmont } from '../names'
import { FastImage } from '../pictures/FastImage'
import { useOwnIcon } from './IconRegistry'

interface VrelIconProps {
  /** Name of an icon that the client may have replaced. */
  iconName?: string
  /** Drawn when the client has no icon of that name: a packaged picture or an address. */
  iconPath?: ImageRequireSource | string
  /** Name of a kit icon, drawn when there is no picture at all. */
  defaultIcon?: string
  color?: string
  height?: number
  width?: number
  /** Parts of the style entry, given alone. */
  imageIconStyle?: Style
  iconStyle?: Style
  accessibilityLabel?: string
  testID?: string
}

/** The client's icon, else the app's picture, else an icon of the kit: a button may have nothing but this. */
export const VrelIcon = bindStyle(vrelmont('VrelIcon'))<VrelIconProps>(props => {
  const { iconName, iconPath, defaultIcon = '', color = '', height = 24, width, style, accessibilityLabel, testID } = props
  const named = { accessibilityLabel, testID }
  const { own, onError } = useOwnIcon(iconName)
  const source = own || iconPath
  if (source) {
    const { tintColor, ...frame } = { ...style.imageIconStyle, ...props.imageIconStyle }
    const tint = color || (isPhotograph(iconPath || own) ? undefined : tintColor)
    if (typeof source === 'string') prefetchOnce(source)
    return (
      <FastImage
        {...named}
        source={typeof source === 'string' ? { uri: source } : source}
        onError={onError}
        style={{ ...withoutPadding(frame), height, width: width || height, tintColor: tint }}
      />
    )
  }
  if (!defaultIcon) return null
  const iconStyle = { ...style.iconStyle, ...props.iconStyle }
  return <Icon {...named} name={defaultIcon} style={color ? { ...iconStyle, color } : iconStyle} />
})

const isPhotograph = (source: unknown) => typeof source === 'string' && /\.jpe?g$/.test(source)

/** Phones take a picture's padding from its size, which would leave nothing of an icon. */
const withoutPadding = (style: object) =>
  Object.fromEntries(Object.entries(style).filter(([property]) => !property.startsWith('padding')))

const prefetched = new Set<string>()

/** Icons stand in every row of a list: each address is asked for once. */
function prefetchOnce(uri: string): void {
  if (prefetched.has(uri)) return
  prefetched.add(uri)
  prefetchImage(uri).catch(error => console.warn('Error pre-fetching VrelIcon image: ', kindOf(error)))
}
