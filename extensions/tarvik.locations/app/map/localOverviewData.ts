import type { Place } from '../places'

/** A client's build can contain its places here. Maps then show them without a request. */
export const localOverviewData: readonly Place[] = []

export const hasLocalOverviewData = (): boolean => localOverviewData.length > 0
