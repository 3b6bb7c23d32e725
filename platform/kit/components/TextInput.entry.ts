import { withAlpha } from '../style/colours'
import { fontFamily, fontStyle, fontWeight } from '../style/fonts'
import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const textInputEntries = (): Style => {
  const { color = '#222222', fontSize = 15, fontFamily: family, fontWeight: weight, fontStyle: style } = variable('text') ?? {}
  return {
    'brivola.ui.TextInput': {
      [include]: ['commonVariants', 'guttersMargin'],
      minHeight: 40,
      paddingHorizontal: variable('mediumGutter'),
      color,
      fontSize,
      fontFamily: fontFamily(family, weight, style),
      fontWeight: fontWeight(weight),
      fontStyle: fontStyle(style),
      // Only the browser draws a ring around the focused field.
      outlineColor: withAlpha(color, 0.4),
      placeholderTextColor: withAlpha(color, 0.5),
      selectionColor: withAlpha(color, 0.4),
      underlineColorAndroid: 'transparent',
      withBorder: { borderBottomWidth: 1, borderColor: variable('featuredColor') ?? color },
      withoutBorder: { borderBottomWidth: 1, borderColor: variable('lineColor') ?? withAlpha(color, 0.2) },
    },
  }
}
