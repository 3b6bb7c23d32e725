import { defaultSystemFonts } from '@native-html/render'
import { leafStyle } from '../style/leafStyle'
import { isRecord, type Style } from '../style/merge'

/** The style entry in the renderer's own terms. A tag has a text style, or one for its text and one for its box. */
export function htmlStyles(style: Style) {
  const baseStyle = leafStyle(style)
  const tagsStyles: Record<string, Style> = {}
  for (const [tag, own] of Object.entries(style)) {
    if (isRecord(own)) tagsStyles[tag] = { ...leafStyle(own.container ?? {}), ...leafStyle(own.text ?? own) }
  }
  const families = [baseStyle, ...Object.values(tagsStyles)].map(({ fontFamily }) => fontFamily).filter(Boolean)
  // The renderer draws only fonts that it is told of.
  return { baseStyle, tagsStyles, systemFonts: [...new Set([...defaultSystemFonts, ...families])] }
}
