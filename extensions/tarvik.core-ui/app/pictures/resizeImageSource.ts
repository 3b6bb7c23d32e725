import type { AnyRecord } from '@app/resources'
import { Dimensions, PixelRatio } from 'react-native'

let format = ''
let screen: { width: number; height: number } | undefined

/** Sets the address of the client's resizing service, with placeholders for a picture's address and size. */
export function setResizeImageSourceFormatString(formatString: string): void {
  format = formatString
}

const pixels = (size: unknown, whole: number) =>
  PixelRatio.getPixelSizeForLayoutSize(typeof size === 'number' && size > 0 ? size : whole)

/** Makes the server send a picture in the size that is needed. Pictures on the device stay unchanged. */
export function resizeImageSource<Props extends AnyRecord>(props: Props): Props {
  const { source, style, skipTransform } = props
  const uri = source?.uri
  if (!format || skipTransform || typeof uri !== 'string' || !/^https?:/i.test(uri)) return props
  screen ??= Dimensions.get('window')
  const width = pixels(style?.width, screen.width)
  const height = pixels(style?.height, screen.height)
  const address = format
    .replace('{{url}}', () => encodeURIComponent(uri))
    .replace('{{width}}', String(width))
    .replace('{{height}}', String(height))
    .replace('{{transformation}}', width === height ? 'square' : 'fit')
  return { ...props, source: { ...source, uri: address } }
}
