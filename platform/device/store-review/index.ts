import type { StoreReview } from './dev'

export type { StoreReview } from './dev'

export const storeReview: StoreReview = process.env.EXPO_PUBLIC_DEV ? require('./dev').storeReview : require('./real').storeReview
