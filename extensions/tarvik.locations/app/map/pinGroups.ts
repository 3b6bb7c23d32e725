import { createClusters } from '@app/device/map/cluster'
import type { PlaceMarker } from './markers'

/** Places closer than this share of the map's width are grouped. */
const NEAR = 0.025

/** From this number on the map always groups places, because phones can't move a map with more pins smoothly. */
export const MOST_SINGLE_PINS = 300

export const groupPins = (markers: readonly PlaceMarker[], mapWidth: number, extent: number) =>
  createClusters(markers, { radius: mapWidth * NEAR, extent })
