import { fontWeight, include, type Style, scaled, scaledHeight, scopedVariables } from '@app/kit'
import { ext } from './names'

const scoped = scopedVariables(ext())
const paleLine = 'rgba(68,79,108,0.2)'

function gridRows(): Style {
  const width = scoped('sizes.window.width')
  const full = width - scaled(16)
  const half = width / 2 - scaled(14)
  const roundedTop = { borderTopLeftRadius: 4, borderTopRightRadius: 4 }
  return {
    [ext('Grid122Layout')]: { list: { paddingHorizontal: scaled(8) } },
    [ext('FullGridRowItemView')]: {
      container: {
        borderWidth: 0,
        overflow: 'visible',
        shadowColor: 'rgba(0, 0, 0, 0.12)',
        shadowOpacity: 1,
        shadowOffset: { width: 1, height: 2 },
        shadowRadius: 2,
        marginBottom: scaledHeight(8),
      },
      imageContainer: { width: full, height: (full * 2) / 3 },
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
    },
    [ext('FeaturedGridRowItemView')]: {
      [include]: [ext('FullGridRowItemView')],
      imageContainer: { height: full },
      textContainer: { height: scaledHeight(110) },
    },
    [ext('HalfGridRowItemView')]: {
      [include]: [ext('FullGridRowItemView')],
      container: { borderWidth: 1, borderColor: paleLine, ...roundedTop, marginBottom: scaled(8) },
      imageContainer: { height: scaledHeight(110), width: half },
      image: roundedTop,
      textContainer: { height: scaledHeight(110), width: half },
    },
  }
}

/** Grey blocks in the place of pictures and lines while content loads. */
function skeletons(): Style {
  const width = scoped('sizes.window.width')
  const small = scoped('smallGutter')
  const medium = scoped('mediumGutter')
  const large = scoped('largeGutter')
  const featured = { width: scaled(365), height: scaled(345) }
  const shortLine = { height: 15, width: width / 2, marginBottom: small }
  const dateStampLine = { height: 10, width: 100, marginVertical: small }
  return {
    [ext('CompactListSkeletonPlaceholder')]: {
      featuredItem: { ...featured, alignSelf: 'center', paddingVertical: small },
      image: { width: 67, height: 67, borderRadius: 2, marginRight: medium },
      shortLine,
      longLine: { height: 15, width: width / 2 + 30, marginBottom: medium },
      dateStampLine,
    },
    [ext('DetailsSkeletonPlaceholder')]: {
      image: { height: 300, width: '100%' },
      contentContainer: { flexDirection: 'column', alignItems: 'center' },
      titleLine: { height: 30, width: 200, marginTop: large, marginBottom: medium },
      shortLine: { height: 15, width: width - scoped('extraLargeGutter'), marginTop: small },
      longLine: { height: 15, width: width - large, marginTop: small },
    },
    [ext('FixedGridSkeletonPlaceholder')]: {
      card: { height: 200, width: '48%', borderWidth: 1, borderColor: 'rgba(102, 102, 102, 0.1)', overflow: 'hidden' },
      featuredItem: featured,
      image: { height: 88 },
      shortLine: { width: 80, marginBottom: small },
      longLine: { width: 100, marginBottom: small },
      dateStampLine: { height: 10, width: 70, marginTop: medium },
    },
    [ext('LargeListSkeletonPlaceholder')]: {
      image: { width, height: scaled(238) },
      shortLine,
      longLine: { height: 15, width: width / 2 + large, marginBottom: medium },
      dateStampLine,
    },
    [ext('TileListSkeletonPlaceholder')]: { itemContainer: { flex: 1, width: '100%', marginBottom: 1 } },
  }
}

export const themeStyles = (): Style => ({ ...gridRows(), ...skeletons() })
