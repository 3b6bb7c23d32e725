/*
 * Draws three fixed rows of grey shapes, below a block for the featured item if `hasFeaturedItem`
 * is set. The placeholder passes its style whole to each row, so one style object serves the block
 * and the rows.
 */
import { bindStyle, Divider, Row, ShimmerPlaceholder, View } from '@app/kit'
import { ext } from '../names'
import type { FeaturedSkeletonProps, SkeletonProps } from './skeletonProps'

/**
 * Reads `image`, `shortLine`, `longLine` and `dateStampLine` from the style it gets, so renaming
 * one of these entries affects the row.
 */
const CompactListSkeletonItem = bindStyle(ext('CompactListSkeletonItem'))(({ style }: SkeletonProps) => (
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

/** Stands for a compact list while it loads. */
export const CompactListSkeletonPlaceholder = bindStyle(ext('CompactListSkeletonPlaceholder'))(
  ({ hasFeaturedItem = false, style }: FeaturedSkeletonProps) => (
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
