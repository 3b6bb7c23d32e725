import JsBarcode from 'jsbarcode'

const FALLBACK = 'CODE128'
const isOfCode39 = (value: string) => /^[0-9A-Z-. $/+%]+$/.test(value)
/** The library encodes these letters as control signs, which can even change a scanner's settings. */
const hasControlSign = (value: string) => /[È-Ó]/.test(value)

/**
 * Uses CODE128 for values that CODE39 can't encode. Otherwise, the library would turn lower-case letters into capitals, and the
 * till would read another code.
 */
const formatFor = (value: string, format: string) => (format.toUpperCase() === 'CODE39' && !isOfCode39(value) ? FALLBACK : format)

/**
 * Returns a text with "1" for each black part of the barcode and "0" for each white one, from left to right. If the format is
 * unknown or can't encode the value, uses CODE128, because the customer needs a barcode at the till. Returns null if that fails
 * too.
 */
export function encodeBars(value: string, format: string): string | null {
  if (!value || hasControlSign(value)) return null
  const answer: { encodings?: { data: string }[] } = {}
  const tried = formatFor(value, format)
  try {
    // `flat` leaves no space for the digits that some formats print with the bars.
    JsBarcode(answer, value, { format: tried, flat: true })
  } catch {
    if (tried === FALLBACK) return null
    console.warn(`The barcode's value can't be encoded as "${format}". Using ${FALLBACK} instead.`)
    return encodeBars(value, FALLBACK)
  }
  return answer.encodings?.map(({ data }) => data).join('') || null
}

/** Returns the black bars as an SVG path. */
export function drawBars(bars: string, height: number, top = 0): string {
  return [...bars.matchAll(/1+/g)].map(({ index, 0: bar }) => `M${index} ${top}h${bar.length}v${height}h-${bar.length}z`).join('')
}
