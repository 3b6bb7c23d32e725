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
  return { baseStyle, tagsStyles, systemFonts: knownFonts([baseStyle, ...Object.values(tagsStyles)]) }
}

/** The renderer draws only fonts that it is told of. In the browser a style names several, which it looks up one by one. */
export function knownFonts(styles: Style[]): string[] {
  const families = styles.flatMap(({ fontFamily }) => String(fontFamily ?? '').split(','))
  return [...new Set([...defaultSystemFonts, ...families.map(family => family.trim()).filter(Boolean)])]
}
