import type { ReactElement } from 'react'
import QrPicture from 'react-native-qrcode-svg'

type Props = { value: string; size: number; color?: string; backgroundColor?: string }

/** What the largest code holds at the library's level of error correction. */
const maxBytes = 2331

const fits = (value: string) => encodeURIComponent(value).replace(/%../g, '.').length <= maxBytes

/** No value, or one too long for a code: nothing. */
export function QrCode({ value, size, color, backgroundColor }: Props): ReactElement | null {
  if (!value || !fits(value)) return null
  return <QrPicture value={value} size={size} color={color} backgroundColor={backgroundColor} />
}
