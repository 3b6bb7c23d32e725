import { leafStyle } from '@app/kit'
import type { HtmlDrawingProps } from './htmlContext'

type Look = Pick<HtmlDrawingProps, 'entry' | 'customTagStyles'>

/** Only tags that the theme knows have a style. */
export function tagStyles({ entry, customTagStyles }: Look, allowUnderlinedLinks: boolean): Record<string, any> {
  const styles: Record<string, any> = {}
  for (const [tag, style] of Object.entries<any>(entry.tags ?? {})) {
    styles[tag] = leafStyle({ ...style, ...customTagStyles[tag] })
  }
  if (allowUnderlinedLinks && styles.a) styles.a = { ...styles.a, textDecorationLine: 'underline' }
  return styles
}

/** The dots and numbers of lists. */
export function listMarkers({ entry, customTagStyles }: Look) {
  const { fontSize, color, backgroundColor, fontFamily, fontStyle, fontWeight } = entry.baseFontStyle ?? {}
  const dot = fontSize / 2.8
  const number = { backgroundColor, fontFamily, fontSize, fontStyle, fontWeight, marginRight: 10 }
  return {
    ul: { markerTextStyle: { marginRight: 10, width: dot, paddingTop: dot, color: customTagStyles.ul?.color ?? color } },
    ol: { markerTextStyle: { ...number, color: customTagStyles.ol?.color ?? color } },
  }
}
