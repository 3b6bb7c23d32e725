import { bindStyle, ShimmerPlaceholder, View } from '@app/kit'
import { ext } from '../names'
import type { SkeletonProps } from './skeletonProps'

/** Stands for the page of a record while it loads. */
export const DetailsSkeletonPlaceholder = bindStyle(ext('DetailsSkeletonPlaceholder'))(({ style }: SkeletonProps) => (
  <View styleName="flexible" testID="skeleton.details">
    <ShimmerPlaceholder style={style.image} />
    <View style={style.contentContainer}>
      <ShimmerPlaceholder style={style.titleLine} />
      <ShimmerPlaceholder style={style.longLine} />
      <ShimmerPlaceholder style={style.shortLine} />
      <ShimmerPlaceholder style={style.longLine} />
      <ShimmerPlaceholder style={style.shortLine} />
    </View>
  </View>
))
