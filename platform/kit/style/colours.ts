import { processColor } from 'react-native'

/** Any CSS colour at another opacity; "transparent", an empty and an unreadable text come back unchanged. */
export function withAlpha<Colour>(colour: Colour, alpha: number): Colour | string {
  if (typeof colour !== 'string' || colour === 'transparent') return colour
  const argb = processColor(colour)
  if (typeof argb !== 'number') return colour
  return `rgba(${(argb >> 16) & 255}, ${(argb >> 8) & 255}, ${argb & 255}, ${alpha})`
}
