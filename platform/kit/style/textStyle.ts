import { fontFamily, fontStyle, fontWeight, lineHeight } from './look'
import type { Style } from './merge'
import { variable } from './variables'

/** A text's line height is its size times this. */
export const LINEHEIGHT_FACTOR = 1.2

/** The font of a family, weight and style; without a family that of the theme's texts. */
export function getFontStyles(family = '', weight: string = 'normal', style: string = 'normal') {
  const name = family || variable('text.fontFamily')
  if (!name || typeof name !== 'string') return {}
  return { fontFamily: fontFamily(name, weight, style), fontWeight: fontWeight(weight), fontStyle: fontStyle(style) }
}

/** A text's style from settings, in the font that its family and weight name. */
export const withFont = (style: Style = {}) => ({ ...style, ...getFontStyles(style.fontFamily, style.fontWeight) })

/** A whole font record of the theme, such as "text" or "title", as a text's style. `read` may look in an extension's own variables first. */
export const textStyle = (record: string, read = variable): Style => ({
  ...read(record),
  fontFamily: fontFamily(read(`${record}.fontFamily`)),
})

/** The same, but upright whatever the record says. */
export const uprightTextStyle = (record: string): Style => ({
  ...variable(record),
  ...getFontStyles(variable(`${record}.fontFamily`), variable(`${record}.fontWeight`)),
})

/** Only the font of a record, without its colour and size. */
export const fontOf = (record: string, read = variable) =>
  getFontStyles(read(`${record}.fontFamily`), read(`${record}.fontWeight`), read(`${record}.fontStyle`))

/** The font of the theme's texts in another weight. */
export const textFont = (weight: string) => getFontStyles(variable('text.fontFamily'), weight)

/** The style of the theme's texts, in bold. */
export const boldText = (): Style => ({ ...textStyle('text'), ...textFont('700') })

/** A font size with the line height that suits it. */
export const sized = (fontSize: number): Style => ({ fontSize, lineHeight: lineHeight(fontSize) })

/** A centred text with the lines of the record's size. */
export const centredText = (record: string): Style => ({
  textAlign: 'center',
  lineHeight: variable(`${record}.fontSize`) * LINEHEIGHT_FACTOR,
})
