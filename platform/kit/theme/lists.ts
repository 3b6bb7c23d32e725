import { include } from '../style/merge'
import type { Entries } from '../style/mergeTheme'
import { shadeColour, themeColour, variable } from '../style/variables'
import { containerIncludes } from './mixins'

/** Style entries of lists, loading indicators, empty views and toasts. */
export const listEntries = {
  'brivola.ui.ScrollView': () => ({ [include]: ['commonVariants', 'guttersMargin'] }),
  'brivola.ui.List': () => ({ [include]: ['commonVariants', 'guttersMargin'] }),
  'brivola.ui.ListView': () => ({ [include]: ['commonVariants', 'guttersMargin'], flex: 1 }),
  'brivola.ui.PullToRefresh': () => ({
    tintColor: themeColour('text.color'),
    colors: [themeColour('text.color')],
    progressBackgroundColor: themeColour('backgroundColor'),
  }),
  'brivola.ui.EmptyStateView': () => ({
    ...containerIncludes,
    flexGrow: 1,
    minHeight: 260,
    alignItems: 'center',
    justifyContent: 'center',
    padding: variable('largeGutter'),
    '.part': { flexGrow: 0, minHeight: 0, paddingTop: 0, paddingBottom: variable('mediumGutter') },
    'brivola.ui.View': {
      'brivola.ui.Title': { marginTop: variable('mediumGutter'), textAlign: 'center' },
      'brivola.ui.Subtitle': { marginTop: variable('mediumGutter'), maxWidth: '100%', textAlign: 'center' },
      'brivola.ui.View': {
        '.icon-placeholder': {
          alignItems: 'center',
          justifyContent: 'center',
          width: 62,
          height: 62,
          borderRadius: 31,
          backgroundColor: shadeColour(0.1),
        },
      },
    },
  }),
  'brivola.ui.ProgressBar': () => ({
    [include]: ['commonVariants', 'guttersMargin'],
    height: 6,
    borderRadius: 4,
    borderWidth: 0,
    // By default, the border has the bar's colour, and the bar is as wide as its parent.
    borderColor: undefined,
    width: undefined,
    overflow: 'hidden',
    color: variable('completeProgressBarColor') ?? themeColour('featuredColor'),
    unfilledColor: themeColour('halfcompleteProgressBarColor'),
  }),
  'brivola.ui.Spinner': () => ({
    [include]: ['commonVariants', 'guttersMargin'],
    color: themeColour('text.color'),
    size: 'small',
  }),
  // These colours are visible on light and dark backgrounds. `color` is the colour of the moving strip of light.
  'brivola.ui.ShimmerPlaceholder': () => ({
    overflow: 'hidden',
    backgroundColor: 'rgba(128, 128, 128, 0.2)',
    color: 'rgba(255, 255, 255, 0.45)',
  }),
  'brivola.ui.Toast': () => ({
    container: {
      width: '92%',
      maxWidth: 480,
      padding: variable('mediumGutter'),
      borderRadius: 8,
      backgroundColor: themeColour('paperColor'),
      shadowColor: '#000000',
      shadowOffset: { width: 0, height: 2 },
      shadowOpacity: 0.25,
      shadowRadius: 6,
      elevation: 6,
    },
    detailsContainer: { flexDirection: 'row', alignItems: 'center' },
    textContainer: { flex: 1, gap: variable('smallGutter') },
    icon: { marginRight: variable('smallGutter') },
    title: { fontWeight: 'bold' },
    message: {},
    button: { alignSelf: 'flex-end', marginTop: variable('smallGutter') },
    '.success': coloured(themeColour('successColor')),
    '.error': coloured(themeColour('errorColor')),
    '.info': coloured(variable('infoColor') ?? themeColour('text.color')),
  }),
} satisfies Entries

const coloured = (color: string) => ({ icon: { color }, title: { color } })
