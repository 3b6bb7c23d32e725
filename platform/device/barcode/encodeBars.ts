import JsBarcode from 'jsbarcode'

const FALLBACK = 'CODE128'
const isOfCode39 = (value: string) => /^[0-9A-Z-. $/+%]+$/.test(value)

/**
 * The library would turn lower-case letters into capitals for CODE39, which changes the code. CODE128 supports both, and every
 * scanner can read it.
 */
const formatFor = (value: string, wanted: string) => (wanted === 'CODE39' && !isOfCode39(value) ? FALLBACK : wanted)

/**
 * Returns a row of "1" (black) and "0" (white), each as wide as one bar. Uses CODE128 if the format is unknown or can't encode
 * the value, because the customer needs a code at the till. Returns null if CODE128 can't encode it either.
 */
export function encodeBars(value: string, format: string): string | null {
  if (!value) return null
  const answer: { encodings?: { data: string }[] } = {}
  const tried = formatFor(value, format)
  try {
    // `flat` avoids the gaps that some formats leave for the digits.
    JsBarcode(answer, value, { format: tried, flat: true })
  } catch {
    if (tried === FALLBACK) return null
    console.warn(`Can't encode the value as "${format}". Using ${FALLBACK} instead.`)
    return encodeBars(value, FALLBACK)
  }
  return answer.encodings?.map(({ data }) => data).join('') || null
}

/** Returns the black bars as an SVG path. */
export function drawBars(bars: string, height: number, top = 0): string {
  return [...bars.matchAll(/1+/g)].map(({ index, 0: bar }) => `M${index} ${top}h${bar.length}v${height}h-${bar.length}z`).join('')
}
