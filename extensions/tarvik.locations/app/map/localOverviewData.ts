import type { Place } from '../places'

/** A client's build may contain its places. Maps then draw them without a request. */
export const localOverviewData: readonly Place[] = []

export const hasLocalOverviewData = (): boolean => localOverviewData.length > 0
