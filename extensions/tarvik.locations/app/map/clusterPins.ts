import { createClusters } from '@app/device/map/cluster'
import type { PlaceMarker } from './markers'

/** Places are combined into a cluster if they are closer than this fraction of the map's width. */
const NEAR = 0.025

/** With more places than this, the map always shows clusters, because phones can't move that many pins smoothly. */
export const MOST_SINGLE_PINS = 300

export const clusterPins = (markers: readonly PlaceMarker[], mapWidth: number, extent: number) =>
  createClusters(markers, { radius: mapWidth * NEAR, extent })
