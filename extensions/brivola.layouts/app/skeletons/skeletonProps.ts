export interface SkeletonProps {
  /** Of the skeleton; its items take the sizes of their blocks from it, too. */
  style?: any
}

export interface FeaturedSkeletonProps extends SkeletonProps {
  hasFeaturedItem?: boolean
}
