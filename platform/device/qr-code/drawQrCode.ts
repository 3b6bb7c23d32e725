import { create } from 'qrcode'
import { drawBars } from '../barcode/encodeBars'

/** Number of bytes that fit into the largest QR code with error correction level M. */
const maxBytes = 2331

const fits = (value: string) => encodeURIComponent(value).replace(/%../g, '.').length <= maxBytes

/** Returns the dark squares of a QR code as an SVG path. Each is 1 unit wide. Returns null if the value is empty or too long. */
export function drawQrCode(value: string): { size: number; drawing: string } | null {
  if (!value || !fits(value)) return null
  const { size, data } = create(value, { errorCorrectionLevel: 'M' }).modules
  const rows = Array.from({ length: size }, (_, row) => data.subarray(row * size, (row + 1) * size).join(''))
  return { size, drawing: rows.map((squares, row) => drawBars(squares, 1, row)).join('') }
}
