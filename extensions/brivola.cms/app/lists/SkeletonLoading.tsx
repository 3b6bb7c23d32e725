import {
  CompactListSkeletonPlaceholder,
  FixedGridSkeletonPlaceholder,
  LargeListSkeletonPlaceholder,
  TileListSkeletonPlaceholder,
} from 'brivola.layouts/app/skeletons'
import type { ComponentType } from 'react'

const skeletons = new Map<string | undefined, ComponentType<{ hasFeaturedItem?: boolean }>>([
  ['fixed-grid', FixedGridSkeletonPlaceholder],
  ['grid-list', FixedGridSkeletonPlaceholder],
  ['tile-list', TileListSkeletonPlaceholder],
  ['large-list', LargeListSkeletonPlaceholder],
])

interface SkeletonLoadingProps {
  hasFeaturedItem?: boolean
  listType?: string
}

/** Shows grey shapes in the layout of a list while it loads for the first time. */
export function SkeletonLoading({ hasFeaturedItem, listType }: SkeletonLoadingProps) {
  const Skeleton = skeletons.get(listType) ?? CompactListSkeletonPlaceholder
  return <Skeleton hasFeaturedItem={hasFeaturedItem} />
}
