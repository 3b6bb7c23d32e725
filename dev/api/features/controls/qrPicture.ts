import { create } from 'qrcode'

/** Returns the small squares of a QR code, row by row: 1 is dark, 0 is light. */
export const qrSquares = (text: string) => create(text || ' ', { errorCorrectionLevel: 'M' }).modules

/** Creates a QR code as SVG, with the white margin that scanners need. */
export function qrPicture(text: string): string {
  const { size, data } = qrSquares(text)
  const dark = Array.from(data).flatMap((isDark, index) =>
    isDark ? `M${(index % size) + 4} ${Math.floor(index / size) + 4}h1v1h-1z` : [],
  )
  const whole = size + 8
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${whole} ${whole}" shape-rendering="crispEdges"><rect width="${whole}" height="${whole}" fill="#fff"/><path d="${dark.join('')}"/></svg>`
}
