import { fontFamily, fontStyle, fontWeight, scopedVariables } from '@app/kit'
import { ext } from '../names'

/** The theme's variables, those of the navigation first. */
export const scoped = scopedVariables(ext())

/** A colour of the main navigation's items; themes leave the finer ones empty. */
export const itemColour = (name: string, fallback: string) => scoped(name) || scoped(fallback)

/** The font of a text record, without its colour and size. */
export function fontOf(record: string) {
  const { fontFamily: family, fontWeight: weight, fontStyle: style } = scoped(record) ?? {}
  return { fontFamily: fontFamily(family, weight, style), fontWeight: fontWeight(weight), fontStyle: fontStyle(style) }
}
