/*
 * Draws two rows of two cards made of grey shapes, with an optional block for the featured item
 * above them. The placeholder hands its style on to the cards, and each card adds a default height
 * to its first three lines.
 */
import { bindStyle, Card, ShimmerPlaceholder, View } from '@app/kit'
import { ext } from '../names'
import type { FeaturedSkeletonProps, SkeletonProps } from './skeletonProps'

/** The style entry tells only how wide the lines of a card are. */
const LINE_HEIGHT = 15

const FixedGridSkeletonItem = bindStyle(ext('FixedGridSkeletonItem'))(({ style }: SkeletonProps) => {
  // Because the entry is spread last, its own `height` would replace the 15. An entry of `{ width:
  // 60 }` becomes `{ height: 15, width: 60 }`, and a missing entry leaves just the height.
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

/** Stands for a grid while it loads. */
export const FixedGridSkeletonPlaceholder = bindStyle(ext('FixedGridSkeletonPlaceholder'))(
  ({ hasFeaturedItem = false, style }: FeaturedSkeletonProps) => (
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
