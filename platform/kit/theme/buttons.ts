import { include } from '../style/merge'
import type { Entries } from '../style/mergeTheme'
import { themeColour, themeFont, type Variable, variable } from '../style/variables'
import { containerIncludes } from './mixins'

export const buttonEntries = {
  'brivola.ui.TouchableOpacity': () => containerIncludes,
  'brivola.ui.Button': () => {
    const color = themeColour('primaryButtonText.color')
    return {
      [include]: ['commonVariants', 'containerVariants', 'guttersMargin'],
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: 40,
      gap: variable('smallGutter'),
      paddingHorizontal: variable('mediumGutter'),
      backgroundColor: themeColour('primaryButtonBackgroundColor'),
      borderColor: themeColour('primaryButtonBorderColor'),
      borderRadius: 4,
      'brivola.ui.Text': { ...themeFont('primaryButtonText', 14), color },
      'brivola.ui.Icon': { color },
      // Buttons have margins, so with a width of 100% they would be wider than their parent.
      '.full-width': { width: null },
      '.secondary': secondary(),
      '.stacked': { flexDirection: 'column', gap: 0, paddingVertical: variable('smallGutter') },
      '.disabled': { opacity: 0.5 },
      '.clear': { [include]: ['clearButton'] },
      '.tight': { [include]: ['tightButton'] },
      '.textual': { [include]: ['textualButton'] },
    }
  },
  'brivola.ui.ShareButton': () => ({
    [include]: ['commonVariants', 'guttersMargin'],
    'brivola.ui.Icon': { width: 24, height: 24 },
  }),
  'brivola.ui.Icon': () => ({
    [include]: ['commonVariants', 'guttersMargin'],
    color: themeColour('text.color'),
    '.scroll-indicator': {
      position: 'absolute',
      bottom: variable('mediumGutter'),
      alignSelf: 'center',
      color: themeColour('imageOverlayTextColor'),
    },
  }),
} satisfies Entries

function secondary() {
  const color = themeColour('secondaryButtonTextColor')
  return {
    backgroundColor: themeColour('secondaryButtonBackgroundColor'),
    borderColor: variable('secondaryButtonBorderColor') ?? color,
    borderWidth: 1,
    'brivola.ui.Text': { color },
    'brivola.ui.Icon': { color },
  }
}

/** Returns the style of button groups. `tarvik.core-ui` passes its own theme variables. */
export const buttonStyleResolver = (variable: Variable) =>
  ({
    'brivola.ui.ButtonGroup': () => ({
      ...containerIncludes,
      flexDirection: 'row',
      alignItems: 'center',
      '.gap-sm': { gap: variable('smallGutter') },
      '.gap-md': { gap: variable('mediumGutter') },
      '.gap-lg': { gap: variable('largeGutter') },
      '.shadow': {
        backgroundColor: variable('backgroundColor') ?? themeColour('backgroundColor'),
        shadowColor: '#000000',
        shadowOffset: { width: 0, height: 2 },
        shadowOpacity: 0.15,
        shadowRadius: 3,
        elevation: 3,
      },
    }),
  }) satisfies Entries
