import { bindStyle, ShimmerPlaceholder, View } from '@app/kit'
import { ext } from '../names'
import type { SkeletonProps } from './skeletonProps'

/** Stands for a list of tiles while it loads: three blocks share the height. */
export const TileListSkeletonPlaceholder = bindStyle(ext('TileListSkeletonPlaceholder'))(({ style }: SkeletonProps) => (
  <View styleName="flexible" testID="skeleton.tileList">
    <View styleName="flexible">
      <ShimmerPlaceholder style={style.itemContainer} />
      <ShimmerPlaceholder style={style.itemContainer} />
      <ShimmerPlaceholder style={style.itemContainer} />
    </View>
  </View>
))
