// For other extensions
export { ShimmerPlaceholder } from '@app/kit'
export { DetailsLayout, DetailsSkeletonPlaceholder } from './app/DetailsLayout'
export { Grid122Layout } from './app/grid/Grid122Layout'
export { assets } from './app/listParts'
export { CompactListLayout } from './app/lists/CompactListLayout'
export { LargeListLayout } from './app/lists/LargeListLayout'
export { RemoteDataListScreen } from './app/lists/RemoteDataListScreen'
export { LAYOUT_TYPES } from './app/names'
export {
  CompactListSkeletonPlaceholder,
  FixedGridSkeletonPlaceholder,
  LargeListSkeletonPlaceholder,
  TileListSkeletonPlaceholder,
} from './app/skeletons'
