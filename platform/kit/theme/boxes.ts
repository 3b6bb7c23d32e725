import { StyleSheet } from 'react-native'
import { NAVIGATION_HEADER_HEIGHT } from '../style/deviceSizes'
import { include } from '../style/merge'
import type { Entries } from '../style/mergeTheme'
import { scopedVariables, themeColour, variable } from '../style/variables'
import { containerIncludes } from './mixins'

/** Without this, a long word in a centred text would stick out of its box in browsers. */
const inside = { maxWidth: '100%' }
const centred = { ...inside, textAlign: 'center' }
const edges = { top: 0, right: 0, bottom: 0, left: 0 }
const noEdges = { top: null, right: null, bottom: null, left: null }

const navigation = scopedVariables('brivola.navigation')

export const boxEntries = {
  'brivola.ui.View': () => containerIncludes,
  'brivola.ui.Screen': () => ({
    ...containerIncludes,
    flex: 1,
    backgroundColor: themeColour('backgroundColor'),
    '.full-screen': { padding: 0, marginTop: 0 },
    // A screen with the style name "paper" keeps the usual background, so that all screens look alike.
    '.paper': { backgroundColor: themeColour('backgroundColor') },
  }),
  'brivola.ui.Row': () => ({
    ...containerIncludes,
    flexDirection: 'row',
    alignItems: 'center',
    padding: variable('mediumGutter'),
    'brivola.ui.Image': { marginRight: variable('mediumGutter') },
    'brivola.ui.ImageBackground': { marginRight: variable('mediumGutter') },
    '.small': { padding: variable('mediumGutter') / 2 },
  }),
  'brivola.ui.Card': () => ({
    ...containerIncludes,
    backgroundColor: themeColour('paperColor'),
    borderRadius: 4,
    shadowColor: themeColour('shadowColor'),
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.15,
    shadowRadius: 3,
    elevation: 2,
  }),
  // The look of tiles on a picture is defined in the entry "brivola.ui.ImageBackground".
  'brivola.ui.Tile': () => ({
    ...containerIncludes,
    '.text-centric': {
      alignItems: 'center',
      'brivola.ui.View': inside,
      'brivola.ui.Heading': centred,
      'brivola.ui.Title': centred,
      'brivola.ui.Subtitle': centred,
      'brivola.ui.Caption': centred,
      'brivola.ui.Text': centred,
    },
  }),
  'brivola.ui.Overlay': () => ({
    ...containerIncludes,
    position: 'absolute',
    ...edges,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: themeColour('imageOverlayColor'),
    'brivola.ui.Icon': { color: themeColour('imageOverlayTextColor') },
    '.rounded-small': { position: 'relative', ...noEdges, margin: 'auto', width: 40, height: 40, borderRadius: 20 },
  }),
  'brivola.ui.Divider': () => ({
    [include]: ['commonVariants', 'guttersMargin'],
    height: variable('largeGutter'),
    '.line': { height: StyleSheet.hairlineWidth, backgroundColor: themeColour('lineColor') },
    '.small': { width: 60 },
    '.center': { alignSelf: 'center' },
    '.section-header': {
      height: null,
      alignSelf: 'stretch',
      justifyContent: 'center',
      paddingHorizontal: variable('mediumGutter'),
      paddingVertical: variable('smallGutter'),
      backgroundColor: themeColour('sectionHeaderBackgroundColor'),
      'brivola.ui.Caption': { color: themeColour('text.color') },
    },
  }),
  'brivola.ui.GridRow': () => ({
    [include]: ['commonVariants', 'guttersPadding'],
    flexDirection: 'row',
    padding: variable('smallGutter'),
    // By default, the gap is as wide as the padding.
    columnGap: undefined,
  }),
  'brivola.ui.NavigationBar': () => ({
    container: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      zIndex: 1,
      backgroundColor: navigation('navBarBackground') ?? '#FFFFFF',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: navigation('navBarBorderColor') ?? 'rgba(0, 0, 0, 0.2)',
    },
    componentsContainer: { flexDirection: 'row', alignItems: 'center', height: NAVIGATION_HEADER_HEIGHT },
    leftComponent: { flex: 1, alignItems: 'flex-start' },
    centerComponent: { flex: 3, alignItems: 'center' },
    rightComponent: { flex: 1, alignItems: 'flex-end' },
    '.inline': { container: { position: 'relative', zIndex: null } },
    '.no-border': { container: { borderBottomWidth: 0 } },
  }),
} satisfies Entries
