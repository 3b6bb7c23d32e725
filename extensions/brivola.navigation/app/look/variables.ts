import { fontFamily, fontStyle, fontWeight, scopedVariables } from '@app/kit'
import { ext } from '../names'

/** Looks up a theme variable, in the navigation's own group first. */
export const scoped = scopedVariables(ext())

/** Returns a colour for the main navigation's items, or a more general one if the theme has left it empty. */
export const itemColour = (name: string, fallback: string) => scoped(name) || scoped(fallback)

/** Returns the font of a text record, without colour and size. */
export function fontOf(record: string) {
  const { fontFamily: family, fontWeight: weight, fontStyle: style } = scoped(record) ?? {}
  return { fontFamily: fontFamily(family, weight, style), fontWeight: fontWeight(weight), fontStyle: fontStyle(style) }
}
