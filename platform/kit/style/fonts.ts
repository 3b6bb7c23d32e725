import { Platform } from 'react-native'

/** The line height that suits a font size. */
export const lineHeight = (size: number): number => Math.round(size * 1.2)

/** The family as the platform knows it; weight and style choose the face by themselves on every platform. */
export function fontFamily(family?: string, _weight?: unknown, _style?: unknown): string | undefined {
  if (!family || family === 'System Font') return undefined
  // iOS goes by the name inside the font file: "Open Sans" in OpenSans.ttf.
  if (Platform.OS === 'ios') return family.replace(/([a-z])([A-Z])/g, '$1 $2')
  // Until the font has arrived, browsers would show letters with serifs.
  return Platform.OS === 'web' ? `${family}, system-ui, sans-serif` : family
}

const weights = ['normal', 'bold', '100', '200', '300', '400', '500', '600', '700', '800', '900'] as const
export type FontWeight = (typeof weights)[number]

export const fontWeight = (weight?: unknown): FontWeight => weights.find(known => known === String(weight)) ?? 'normal'

export const fontStyle = (style?: unknown): 'italic' | 'normal' => (style === 'italic' ? 'italic' : 'normal')
