import { fontFamily, fontStyle, fontWeight } from '../style/fonts'
import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const buttonEntries = (): Style => ({
  'brivola.ui.Button': {
    [include]: ['commonVariants', 'containerVariants', 'guttersMargin'],
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 40,
    gap: variable('smallGutter'),
    paddingHorizontal: variable('mediumGutter'),
    backgroundColor: variable('primaryButtonBackgroundColor') ?? '#222222',
    borderColor: variable('primaryButtonBorderColor') ?? 'transparent',
    borderRadius: 4,
    'brivola.ui.Text': labelStyle(),
    'brivola.ui.Icon': { color: labelColour() },
    // A button has margins, which a width of 100 % would push out of its parent.
    '.full-width': { width: null },
    '.secondary': secondary(),
    '.stacked': { flexDirection: 'column', gap: 0, paddingVertical: variable('smallGutter') },
    '.disabled': { opacity: 0.5 },
    '.clear': { [include]: ['clearButton'] },
    '.tight': { [include]: ['tightButton'] },
    '.textual': { [include]: ['textualButton'] },
  },
})

const labelColour = () => variable('primaryButtonText.color') ?? '#FFFFFF'

function labelStyle(): Style {
  const { fontSize, fontFamily: family, fontWeight: weight, fontStyle: style } = variable('primaryButtonText') ?? {}
  return {
    color: labelColour(),
    fontSize: fontSize ?? 14,
    fontFamily: fontFamily(family, weight, style),
    fontWeight: fontWeight(weight),
    fontStyle: fontStyle(style),
  }
}

function secondary(): Style {
  const color = variable('secondaryButtonTextColor') ?? '#222222'
  return {
    backgroundColor: variable('secondaryButtonBackgroundColor') ?? 'transparent',
    borderColor: variable('secondaryButtonBorderColor') ?? color,
    borderWidth: 1,
    'brivola.ui.Text': { color },
    'brivola.ui.Icon': { color },
  }
}
