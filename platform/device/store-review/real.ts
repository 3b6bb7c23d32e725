import type { StoreReview } from './dev'

export const storeReview: StoreReview = { isAvailable: async () => false, request: async () => false }
