import type { StoreReview } from './types'

export type { StoreReview } from './types'

export const storeReview: StoreReview = process.env.EXPO_PUBLIC_DEV ? require('./dev').storeReview : require('./real').storeReview
