import { fontFamily, lineHeight, type Style, variable } from '@app/kit'
import { getFontStyles, LINEHEIGHT_FACTOR } from './getFontStyles'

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
