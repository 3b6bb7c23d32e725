import { fontFamily, fontStyle, fontWeight, lineHeight } from './look'
import type { Style } from './merge'
import { variable } from './variables'

/** Ratio of line height to font size. */
export const LINEHEIGHT_FACTOR = 1.2

/** Returns the styles for a font family, weight and style. By default, the family is the theme's font for texts. */
export function getFontStyles(family = '', weight: string = 'normal', style: string = 'normal') {
  const name = family || variable('text.fontFamily')
  if (!name || typeof name !== 'string') return {}
  return { fontFamily: fontFamily(name, weight, style), fontWeight: fontWeight(weight), fontStyle: fontStyle(style) }
}

/** Converts the font in a text style from the client's settings to the platform's font styles. */
export const withFont = (style?: Style | null): Style => ({ ...style, ...getFontStyles(style?.fontFamily, style?.fontWeight) })

/**
 * Returns the text style that the theme defines under a name such as "text" or "title". Pass `read` to look up an extension's own
 * variables first.
 */
export const textStyle = (name: string, read = variable): Style => ({
  ...read(name),
  fontFamily: fontFamily(read(`${name}.fontFamily`)),
})

/** Like `textStyle`, but never italic. */
export const uprightTextStyle = (name: string): Style => ({
  ...variable(name),
  ...getFontStyles(variable(`${name}.fontFamily`), variable(`${name}.fontWeight`)),
})

/** Like `textStyle`, but only the font, without colour and size. */
export const fontOf = (name: string, read = variable) =>
  getFontStyles(read(`${name}.fontFamily`), read(`${name}.fontWeight`), read(`${name}.fontStyle`))

/** The theme's font for texts, with another weight. */
export const textFont = (weight: string) => getFontStyles(variable('text.fontFamily'), weight)

export const boldText = (): Style => ({ ...textStyle('text'), ...textFont('700') })

/** Sets a font size with a suitable line height. */
export const sized = (fontSize: number): Style => ({ fontSize, lineHeight: lineHeight(fontSize) })

/** Centres text in one of the theme's text styles, such as "title", with a suitable line height. */
export const centredText = (name: string): Style => ({
  textAlign: 'center',
  lineHeight: variable(`${name}.fontSize`) * LINEHEIGHT_FACTOR,
})
