import { create } from 'qrcode'
import { drawBars } from '../barcode/encodeBars'

/** What the largest code holds at this level of error correction. */
const maxBytes = 2331

const fits = (value: string) => encodeURIComponent(value).replace(/%../g, '.').length <= maxBytes

/** The dark fields as one drawing, each field 1 wide and high; null for no value, or one too long for a code. */
export function drawFields(value: string): { size: number; drawing: string } | null {
  if (!value || !fits(value)) return null
  const { size, data } = create(value, { errorCorrectionLevel: 'M' }).modules
  const rows = Array.from({ length: size }, (_, row) => data.subarray(row * size, (row + 1) * size).join(''))
  return { size, drawing: rows.map((fields, row) => drawBars(fields, 1, row)).join('') }
}
