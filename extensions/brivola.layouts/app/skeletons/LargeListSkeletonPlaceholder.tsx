/*
 * Draws two fixed items of grey shapes, each an image with three lines below. The placeholder
 * passes its style whole to both items, which take the styles of the image and the lines from it.
 */
import { bindStyle, Row, ShimmerPlaceholder, View } from '@app/kit'
import { ext } from '../names'
import type { SkeletonProps } from './skeletonProps'

/**
 * The space below belongs to the item, so the last one has it too.
 */
const LargeListSkeletonItem = bindStyle(ext('LargeListSkeletonItem'))(({ style }: SkeletonProps) => (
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

/** Stands for a large list while it loads. */
export const LargeListSkeletonPlaceholder = bindStyle(ext('LargeListSkeletonPlaceholder'))(({ style }: SkeletonProps) => (
  <View styleName="flexible" testID="skeleton.largeList">
    <View styleName="flexible">
      <LargeListSkeletonItem style={style} />
      <LargeListSkeletonItem style={style} />
    </View>
  </View>
))
