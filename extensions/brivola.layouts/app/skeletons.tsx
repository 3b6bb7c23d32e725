/*
 * Draws the grey shapes that stand in for four kinds of list until their items arrive. Each
 * placeholder repeats a fixed number of shapes, so nothing here depends on data. Except for the
 * tiles, a placeholder hands its whole `style` to a private item component, which takes the styles
 * of its image and lines from it. The `testID` on the outer view tells which skeleton is on
 * screen.
 */
import { bindStyle, Card, Divider, Row, ShimmerPlaceholder, View } from '@app/kit'
import { ext } from './names'

/**
 * For the placeholders that can start with a block for a featured item: the compact list and the
 * grid. Both leave the block out by default.
 */
interface FeaturedSkeletonProps {
  hasFeaturedItem?: boolean
}

/**
 * An image beside three lines, closed by a divider as in a real compact row. The fragment adds no
 * view of its own, so the row and its divider are laid out directly in the parent.
 */
const CompactListSkeletonItem = bindStyle(ext('CompactListSkeletonItem'))(({ style }) => (
  <>
    <Row>
      <ShimmerPlaceholder style={style.image} />
      <View styleName="vertical stretch space-between">
        <ShimmerPlaceholder style={style.shortLine} />
        <ShimmerPlaceholder style={style.longLine} />
        <ShimmerPlaceholder style={style.dateStampLine} />
      </View>
    </Row>
    <Divider styleName="line" />
  </>
))

/** Shows grey shapes in place of a compact list while it loads. */
export const CompactListSkeletonPlaceholder = bindStyle(ext('CompactListSkeletonPlaceholder'))<FeaturedSkeletonProps>(
  ({ hasFeaturedItem = false, style }) => (
    <View styleName="flexible" testID="skeleton.compactList">
      {hasFeaturedItem ? <ShimmerPlaceholder style={style.featuredItem} /> : null}
      <View styleName="paper flexible">
        <CompactListSkeletonItem style={style} />
        <CompactListSkeletonItem style={style} />
        <CompactListSkeletonItem style={style} />
      </View>
    </View>
  ),
)

/**
 * The image is outside `Row`, so it stands above the lines, not beside them as in the compact
 * skeleton. Space below each item separates them in place of a divider.
 */
const LargeListSkeletonItem = bindStyle(ext('LargeListSkeletonItem'))(({ style }) => (
  <View styleName="paper md-gutter-bottom">
    <ShimmerPlaceholder style={style.image} />
    <Row>
      <View styleName="vertical stretch space-between">
        <ShimmerPlaceholder style={style.shortLine} />
        <ShimmerPlaceholder style={style.longLine} />
        <ShimmerPlaceholder style={style.dateStampLine} />
      </View>
    </Row>
  </View>
))

/** Shows grey shapes in place of a large list while it loads. */
export const LargeListSkeletonPlaceholder = bindStyle(ext('LargeListSkeletonPlaceholder'))(({ style }) => (
  <View styleName="flexible" testID="skeleton.largeList">
    <View styleName="flexible">
      <LargeListSkeletonItem style={style} />
      <LargeListSkeletonItem style={style} />
    </View>
  </View>
))

/** Shows three grey blocks in place of a list of tiles while it loads. */
export const TileListSkeletonPlaceholder = bindStyle(ext('TileListSkeletonPlaceholder'))(({ style }) => (
  <View styleName="flexible" testID="skeleton.tileList">
    <View styleName="flexible">
      <ShimmerPlaceholder style={style.itemContainer} />
      <ShimmerPlaceholder style={style.itemContainer} />
      <ShimmerPlaceholder style={style.itemContainer} />
    </View>
  </View>
))

/** The height of the grey lines in a card, in px. The theme sets only their width. */
const LINE_HEIGHT = 15

/**
 * One card of the two-by-two grid: an image and four lines. The first and third line share one
 * style object.
 */
const FixedGridSkeletonItem = bindStyle(ext('FixedGridSkeletonItem'))(({ style }) => {
  // The spread comes after `height`, so a height in the style entry wins over the default. For
  // example, `{ width: 80 }` gives `{ height: 15, width: 80 }`, but `{ width: 80, height: 20 }`
  // keeps 20. If the entry is missing, the spread adds nothing and the line still has its height.
  const shortLine = { height: LINE_HEIGHT, ...style.shortLine }
  return (
    <Card style={style.card}>
      <ShimmerPlaceholder style={style.image} />
      <View styleName="flexible content">
        <ShimmerPlaceholder style={shortLine} />
        <ShimmerPlaceholder style={{ height: LINE_HEIGHT, ...style.longLine }} />
        <ShimmerPlaceholder style={shortLine} />
        <ShimmerPlaceholder style={style.dateStampLine} />
      </View>
    </Card>
  )
})

/** Shows grey shapes in place of a grid while it loads. */
export const FixedGridSkeletonPlaceholder = bindStyle(ext('FixedGridSkeletonPlaceholder'))<FeaturedSkeletonProps>(
  ({ hasFeaturedItem = false, style }) => (
    <View styleName="flexible" testID="skeleton.fixedGrid">
      {hasFeaturedItem ? <ShimmerPlaceholder style={style.featuredItem} /> : null}
      <View styleName="paper flexible sm-gutter-top">
        <View styleName="horizontal space-around sm-gutter-horizontal">
          <FixedGridSkeletonItem style={style} />
          <FixedGridSkeletonItem style={style} />
        </View>
        <View styleName="horizontal space-around sm-gutter">
          <FixedGridSkeletonItem style={style} />
          <FixedGridSkeletonItem style={style} />
        </View>
      </View>
    </View>
  ),
)
