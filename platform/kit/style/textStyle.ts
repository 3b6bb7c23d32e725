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
export const withFont = (style: Style = {}) => ({ ...style, ...getFontStyles(style.fontFamily, style.fontWeight) })

/**
 * Returns the text style that the theme defines under a name such as "text" or "title". Pass `read` to look up an extension's own
 * variables first.
 */
export const textStyle = (record: string, read = variable): Style => ({
  ...read(record),
  fontFamily: fontFamily(read(`${record}.fontFamily`)),
})

/** Like `textStyle`, but never italic. */
export const uprightTextStyle = (record: string): Style => ({
  ...variable(record),
  ...getFontStyles(variable(`${record}.fontFamily`), variable(`${record}.fontWeight`)),
})

/** Like `textStyle`, but only the font, without colour and size. */
export const fontOf = (record: string, read = variable) =>
  getFontStyles(read(`${record}.fontFamily`), read(`${record}.fontWeight`), read(`${record}.fontStyle`))

/** The theme's font for texts, with another weight. */
export const textFont = (weight: string) => getFontStyles(variable('text.fontFamily'), weight)

export const boldText = (): Style => ({ ...textStyle('text'), ...textFont('700') })

/** Sets a font size with a suitable line height. */
export const sized = (fontSize: number): Style => ({ fontSize, lineHeight: lineHeight(fontSize) })

/** Centres a text that has the theme's font `record`, such as "title". The line height suits that font's size. */
export const centredText = (record: string): Style => ({
  textAlign: 'center',
  lineHeight: variable(`${record}.fontSize`) * LINEHEIGHT_FACTOR,
})
