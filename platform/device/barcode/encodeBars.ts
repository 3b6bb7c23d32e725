import JsBarcode from 'jsbarcode'

const USUAL = 'CODE128'
const isOfCode39 = (value: string) => /^[0-9A-Z-. $/+%]+$/.test(value)

/** The package would make capitals of small letters: another code. CODE128 has both, and every scanner reads it as well. */
const formatFor = (value: string, wanted: string) => (wanted === 'CODE39' && !isOfCode39(value) ? USUAL : wanted)

/**
 * The bars as a row of "1" (black) and "0", each one bar's width. Somebody stands at a till: what an unknown format or one that
 * can't hold the value leaves undrawn comes as CODE128. Null when that can't hold it either.
 */
export function encodeBars(value: string, format: string): string | null {
  if (!value) return null
  const answer: { encodings?: { data: string }[] } = {}
  const tried = formatFor(value, format)
  try {
    // Flat: some formats else leave blanks for digits beside the bars.
    JsBarcode(answer, value, { format: tried, flat: true })
  } catch {
    if (tried === USUAL) return null
    console.warn(`The code can't be drawn as "${format}", but as ${USUAL}.`)
    return encodeBars(value, USUAL)
  }
  return answer.encodings?.map(({ data }) => data).join('') || null
}

/** The black bars as one drawing of the given height. */
export function drawBars(bars: string, height: number, top = 0): string {
  return [...bars.matchAll(/1+/g)].map(({ index, 0: bar }) => `M${index} ${top}h${bar.length}v${height}h-${bar.length}z`).join('')
}
