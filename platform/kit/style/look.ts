import { Platform, processColor, StatusBar, type StatusBarStyle, TouchableNativeFeedback } from 'react-native'

/** Returns a CSS colour with another opacity. Doesn't change "transparent", empty or invalid colours. */
export function withAlpha<Colour>(colour: Colour, alpha: number): Colour | string {
  if (typeof colour !== 'string' || colour === 'transparent') return colour
  const argb = processColor(colour)
  if (typeof argb !== 'number') return colour
  return `rgba(${(argb >> 16) & 255}, ${(argb >> 8) & 255}, ${argb & 255}, ${alpha})`
}

/** Returns the colour that customers see where a translucent colour is drawn on a background. */
export function colourOver(background: string, colour: string): string {
  const [below, above] = [processColor(background), processColor(colour)]
  if (typeof below !== 'number' || typeof above !== 'number') return colour
  const alpha = ((above >> 24) & 255) / 255
  const mixed = [16, 8, 0].map(bits => Math.round(((above >> bits) & 255) * alpha + ((below >> bits) & 255) * (1 - alpha)))
  return `rgb(${mixed.join(', ')})`
}

/** Returns a colour's relative luminance from 0 to 1, without regard to its opacity. */
function brightness(colour: unknown): number | undefined {
  const argb = typeof colour === 'string' ? processColor(colour) : undefined
  if (typeof argb !== 'number') return undefined
  const [red, green, blue] = [16, 8, 0].map(bits => {
    const part = ((argb >> bits) & 255) / 255
    return part <= 0.04 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4
  }) as [number, number, number]
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** Returns the contrast ratio of two colours, from 1 to 21. Undefined if one of them isn't a valid colour. */
export function contrast(one: unknown, other: unknown): number | undefined {
  const [a, b] = [brightness(one), brightness(other)]
  return a === undefined || b === undefined ? undefined : (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05)
}

/** Returns `colour` if its contrast with the background is at least 4.5, and `otherwise` if not. */
export function readableOn(background: string, colour: string, otherwise: string): string {
  return (contrast(background, colour) ?? 21) < 4.5 ? otherwise : colour
}

const isGrey = (colour: string) => {
  const parts = colourOver(colour, colour).match(/\d+/g)!.map(Number)
  return Math.max(...parts) - Math.min(...parts) < 30
}

/**
 * Returns `colour` if it is readable on the background. Otherwise, returns the colour of the surrounding text or, if that isn't
 * readable either, white or black. With `isOwnColour`, mixes some of `colour` into it.
 */
export function legibleColour(background: string, colour: string, surroundingColour: string, isOwnColour = true): string {
  if ((contrast(background, colour) ?? 21) >= 3) return colour
  const plain = readableOn(background, surroundingColour, readableOn(background, '#ffffff', '#000000'))
  return isOwnColour && !isGrey(colour) ? readableOn(background, colourOver(plain, withAlpha(colour, 0.4)), plain) : plain
}

export const lineHeight = (size: number): number => Math.round(size * 1.2)

/** Returns a font family as the platform expects it. Weight and style are set separately. */
export function fontFamily(family?: string, _weight?: unknown, _style?: unknown): string | undefined {
  if (!family || family === 'System Font') return undefined
  // iOS expects the name that is stored in the font file, such as "Open Sans" in OpenSans.ttf, or "IBM Plex Sans".
  if (Platform.OS === 'ios') return family.replace(/([a-z])([A-Z\d])|([A-Z])(?=[A-Z][a-z])/g, '$1$3 $2')
  // Browsers use `system-ui` until the font has loaded.
  return Platform.OS === 'web' ? `${family}, system-ui, sans-serif` : family
}

const weights = ['normal', 'bold', '100', '200', '300', '400', '500', '600', '700', '800', '900'] as const
type FontWeight = (typeof weights)[number]

export const fontWeight = (weight?: unknown): FontWeight => weights.find(known => known === String(weight)) ?? 'normal'

export const fontStyle = (style?: unknown): 'italic' | 'normal' => (style === 'italic' ? 'italic' : 'normal')

/** The effect of a press on Android: a coloured ripple, or before API level 21 the system's own highlight. */
export function touchFeedback(colour: string) {
  if (Platform.OS !== 'android') return false
  return Platform.Version >= 21 ? TouchableNativeFeedback.Ripple(colour, false) : TouchableNativeFeedback.SelectableBackground()
}

/** Makes the contents of the phone's status bar light or dark. Returns a function that undoes this. */
export function pushStatusBar(barStyle: StatusBarStyle): () => void {
  if (Platform.OS === 'web') return () => {}
  const entry = StatusBar.pushStackEntry({ barStyle, animated: true })
  return () => StatusBar.popStackEntry(entry)
}
