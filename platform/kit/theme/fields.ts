import { Platform } from 'react-native'
import { withAlpha } from '../style/look'
import { include } from '../style/merge'
import type { Entries } from '../style/mergeTheme'
import { themeColour, themeFont, type Variable, variable } from '../style/variables'

export const fieldEntries = {
  'brivola.ui.TextInput': () => {
    const font = themeFont('text', 15)
    const { color } = font
    return {
      [include]: ['commonVariants', 'guttersMargin'],
      minHeight: 40,
      // In browsers, fields are otherwise too wide for the rows of narrow phones, and cover the buttons beside them.
      minWidth: 0,
      paddingHorizontal: variable('mediumGutter'),
      ...font,
      // Only browsers draw a ring around the focused field. This is its colour.
      outlineColor: withAlpha(color, 0.4),
      placeholderTextColor: withAlpha(color, 0.5),
      selectionColor: withAlpha(color, 0.4),
      underlineColorAndroid: 'transparent',
      withBorder: { borderBottomWidth: 1, borderColor: variable('featuredColor') ?? color },
      withoutBorder: { borderBottomWidth: 1, borderColor: variable('lineColor') ?? withAlpha(color, 0.2) },
    }
  },
  'brivola.ui.FormGroup': () => ({
    [include]: ['commonVariants', 'guttersMargin'],
    paddingTop: variable('smallGutter'),
    'brivola.ui.Caption': { paddingHorizontal: variable('mediumGutter') },
  }),
  'brivola.ui.SearchField': () => ({
    [include]: ['commonVariants', 'guttersMargin'],
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 40,
      paddingHorizontal: variable('smallGutter'),
      backgroundColor: variable('searchBoxBackgroundColor') ?? themeColour('paperColor'),
    },
    input: { flex: 1, height: 'auto', minHeight: 40, paddingHorizontal: variable('smallGutter') },
    icon: { width: 24, height: 24 },
    clearIcon: { width: 24, height: 24 },
  }),
  'brivola.ui.Switch': () => ({
    [include]: ['guttersMargin'],
    onTintColor: themeColour('featuredColor'),
    tintColor: themeColour('lineColor'),
    // Only set on Android. iOS and browsers draw a white thumb by default.
    thumbColor: Platform.OS === 'android' ? variable('text.color') : undefined,
  }),
  'brivola.ui.DropDownMenu': () => {
    const barColour = variable('brivola.navigation.navBarText.color') ?? variable('navBarText.color')
    return {
      [include]: ['commonVariants', 'guttersMargin'],
      horizontalContainer: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', minHeight: 40 },
      selectedOption: {
        flexDirection: 'row',
        alignItems: 'center',
        maxWidth: '100%',
        'brivola.ui.Text': { flexShrink: 1 },
        'brivola.ui.Icon': { width: 18, height: 18, marginLeft: variable('smallGutter') },
      },
      '.horizontal': { alignSelf: 'stretch', horizontalContainer: { paddingHorizontal: variable('mediumGutter') } },
      '.navigation-bar': {
        selectedOption: { 'brivola.ui.Text': { color: barColour }, 'brivola.ui.Icon': { color: barColour } },
      },
    }
  },
  'brivola.ui.DropDownModal': () => ({
    layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: variable('largeGutter') },
    backdrop: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
    list: {
      width: '100%',
      maxWidth: 420,
      maxHeight: '80%',
      borderRadius: 8,
      overflow: 'hidden',
      backgroundColor: themeColour('paperColor'),
    },
    modalItem: menuItem('normal'),
    selectedModalItem: menuItem('bold'),
  }),
} satisfies Entries

const menuItem = (fontWeight: string) => ({
  justifyContent: 'center',
  minHeight: 48,
  paddingHorizontal: variable('mediumGutter'),
  paddingVertical: 10,
  'brivola.ui.Text': { fontWeight },
})

/** Returns the styles of radio buttons for these theme variables. */
export const radioStyleResolver = (variable: Variable) =>
  ({
    'brivola.ui.Radio': () => {
      const color = variable('featuredColor') ?? '#222222'
      return {
        [include]: ['commonVariants', 'guttersMargin'],
        flexDirection: 'row',
        alignItems: 'center',
        maxWidth: '100%',
        minHeight: 40,
        innerColor: color,
        outerColor: color,
        innerSize: 10,
        outerSize: 20,
        label: { flexShrink: 1, marginLeft: 8 },
      }
    },
    'brivola.ui.RadioGroup': () => ({
      [include]: ['commonVariants', 'guttersMargin'],
      '.row': { flexDirection: 'row', flexWrap: 'wrap', columnGap: variable('mediumGutter') },
    }),
  }) satisfies Entries
