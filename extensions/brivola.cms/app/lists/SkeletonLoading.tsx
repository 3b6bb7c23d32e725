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

/** Stands for a list that has never been loaded, in the shape that it will have. */
export function SkeletonLoading({ hasFeaturedItem, listType }: SkeletonLoadingProps) {
  const Skeleton = skeletons.get(listType) ?? CompactListSkeletonPlaceholder
  return <Skeleton hasFeaturedItem={hasFeaturedItem} />
}
