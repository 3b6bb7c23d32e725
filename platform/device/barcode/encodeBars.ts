import JsBarcode from 'jsbarcode'

/** The bars as a row of "1" (black) and "0", each one bar's width; null when the format cannot hold the value. */
export function encodeBars(value: string, format: string): string | null {
  if (!value) return null
  const answer: { encodings?: { data: string }[] } = {}
  try {
    // Flat: some formats else leave blanks for digits beside the bars.
    JsBarcode(answer, value, { format, flat: true })
  } catch {
    return null
  }
  return answer.encodings?.map(({ data }) => data).join('') || null
}

/** The black bars as one drawing of the given height. */
export function drawBars(bars: string, height: number, top = 0): string {
  return [...bars.matchAll(/1+/g)].map(({ index, 0: bar }) => `M${index} ${top}h${bar.length}v${height}h-${bar.length}z`).join('')
}
