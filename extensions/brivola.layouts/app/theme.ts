import { type Entries, fontWeight, include, scaled, scaledHeight, scopedVariables } from '@app/kit'
import { ext } from './names'

const scoped = scopedVariables(ext())
const paleLine = 'rgba(68,79,108,0.2)'

const full = () => scoped('sizes.window.width') - scaled(16)

const roundedTop = { borderTopLeftRadius: 4, borderTopRightRadius: 4 }

/** Empty entries that clients can fill in. By default, rows have only the styles of the UI kit. */
const listRows = {
  [ext('CompactListItem')]: () => ({ container: {}, imageContainer: {}, title: {} }),
  [ext('LargeListItem')]: () => ({ mainContainer: {}, imageContainer: {} }),
} satisfies Entries

const gridRows = {
  [ext('Grid122Layout')]: () => ({ list: { paddingHorizontal: scaled(8) } }),
  [ext('FullGridRowItemView')]: () => ({
    container: {
      borderWidth: 0,
      overflow: 'visible',
      shadowColor: 'rgba(0, 0, 0, 0.12)',
      shadowOpacity: 1,
      shadowOffset: { width: 1, height: 2 },
      shadowRadius: 2,
      marginBottom: scaledHeight(8),
    },
    imageContainer: { width: full(), height: (full() * 2) / 3 },
    textContainer: {
      height: scaled(92),
      paddingHorizontal: scaled(16),
      paddingBottom: scaledHeight(4),
      paddingTop: scaledHeight(16),
      backgroundColor: scoped('grid122ItemBackgroundColor'),
      borderTopWidth: 1,
      borderTopColor: paleLine,
    },
    title: { fontWeight: fontWeight('bold') },
    subtitle: {},
    image: {},
  }),
  [ext('FeaturedGridRowItemView')]: () => ({
    [include]: [ext('FullGridRowItemView')] as const,
    imageContainer: { height: full() },
    textContainer: { height: scaledHeight(110) },
  }),
  [ext('HalfGridRowItemView')]: () => {
    const half = scoped('sizes.window.width') / 2 - scaled(14)
    return {
      [include]: [ext('FullGridRowItemView')] as const,
      container: { borderWidth: 1, borderColor: paleLine, ...roundedTop, marginBottom: scaled(8) },
      imageContainer: { height: scaledHeight(110), width: half },
      image: roundedTop,
      textContainer: { height: scaledHeight(110), width: half },
    }
  },
} satisfies Entries

const featured = () => ({ width: scaled(365), height: scaled(345) })

const shortLine = () => ({ height: 15, width: scoped('sizes.window.width') / 2, marginBottom: scoped('smallGutter') })

const dateStampLine = () => ({ height: 10, width: 100, marginVertical: scoped('smallGutter') })

/** These entries are empty, because the `SkeletonPlaceholder` entries below contain the styles. */
const skeletonItem = () => ({ card: {}, image: {}, shortLine: {}, longLine: {}, dateStampLine: {} })

/** Styles of the grey shapes shown while content loads. */
const skeletons = {
  [ext('CompactListSkeletonItem')]: skeletonItem,
  [ext('LargeListSkeletonItem')]: skeletonItem,
  [ext('FixedGridSkeletonItem')]: skeletonItem,
  [ext('CompactListSkeletonPlaceholder')]: () => ({
    featuredItem: { ...featured(), alignSelf: 'center', paddingVertical: scoped('smallGutter') },
    image: { width: 67, height: 67, borderRadius: 2, marginRight: scoped('mediumGutter') },
    shortLine: shortLine(),
    longLine: { height: 15, width: scoped('sizes.window.width') / 2 + 30, marginBottom: scoped('mediumGutter') },
    dateStampLine: dateStampLine(),
  }),
  [ext('DetailsSkeletonPlaceholder')]: () => ({
    image: { height: 300, width: '100%' },
    contentContainer: { flexDirection: 'column', alignItems: 'center' },
    titleLine: { height: 30, width: 200, marginTop: scoped('largeGutter'), marginBottom: scoped('mediumGutter') },
    shortLine: { height: 15, width: scoped('sizes.window.width') - scoped('extraLargeGutter'), marginTop: scoped('smallGutter') },
    longLine: { height: 15, width: scoped('sizes.window.width') - scoped('largeGutter'), marginTop: scoped('smallGutter') },
  }),
  [ext('FixedGridSkeletonPlaceholder')]: () => ({
    card: { height: 200, width: '48%', borderWidth: 1, borderColor: 'rgba(102, 102, 102, 0.1)', overflow: 'hidden' },
    featuredItem: featured(),
    image: { height: 88 },
    shortLine: { width: 80, marginBottom: scoped('smallGutter') },
    longLine: { width: 100, marginBottom: scoped('smallGutter') },
    dateStampLine: { height: 10, width: 70, marginTop: scoped('mediumGutter') },
  }),
  [ext('LargeListSkeletonPlaceholder')]: () => ({
    image: { width: scoped('sizes.window.width'), height: scaled(238) },
    shortLine: shortLine(),
    longLine: {
      height: 15,
      width: scoped('sizes.window.width') / 2 + scoped('largeGutter'),
      marginBottom: scoped('mediumGutter'),
    },
    dateStampLine: dateStampLine(),
  }),
  [ext('TileListSkeletonPlaceholder')]: () => ({ itemContainer: { flex: 1, width: '100%', marginBottom: 1 } }),
} satisfies Entries

export const themeStyles = { ...listRows, ...gridRows, ...skeletons } satisfies Entries
