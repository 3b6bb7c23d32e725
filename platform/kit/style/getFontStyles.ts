import { fontFamily, fontStyle, fontWeight, type Style, variable } from '@app/kit'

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
