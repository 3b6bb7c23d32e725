import type { Place } from '../places'

/** A client's build may carry its places: then maps draw them at once and ask nobody. */
export const localOverviewData: readonly Place[] = []

export const hasLocalOverviewData = (): boolean => localOverviewData.length > 0
