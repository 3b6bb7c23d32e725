import { colourOver, fontFamily, fontStyle, fontWeight, legibleColour, scopedVariables, variable } from '@app/kit'
import { ext } from '../names'

/** Returns a theme variable. This extension's own group of variables overrides the general ones. */
export const scoped = scopedVariables(ext())

/** Returns a colour for the items of the main navigation, or the fallback variable if the theme has left that colour empty. */
export const itemColour = (name: string, fallback: string) => scoped(name) || scoped(fallback)

/** Returns only the font of a theme's text variable, without its colour and size. */
export function fontOf(record: string) {
  const { fontFamily: family, fontWeight: weight, fontStyle: style } = scoped(record) ?? {}
  return { fontFamily: fontFamily(family, weight, style), fontWeight: fontWeight(weight), fontStyle: fontStyle(style) }
}

/** Returns the colour that customers see behind a header. Some clients' headers are transparent, and the page's colour shows through. */
export const seenBehind = (background: string) => colourOver(variable('backgroundColor'), background)

/**
 * Returns a colour for texts and icons on the header's background, which can be dark above light pages: the given one if it's
 * readable there, and otherwise the colour of the header's title.
 */
export const onHeader = (color: string) =>
  legibleColour(seenBehind(scoped('navBarBackground')), color, scoped('navBarText.color'), false)
