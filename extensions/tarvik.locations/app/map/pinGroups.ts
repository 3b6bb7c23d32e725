import { createClusters } from '@app/device/map/cluster'
import type { PlaceMarker } from './markers'

/** Places that are nearer to each other than this part of the map's width become one pin. */
const NEAR = 0.025

/** With more of them phones can't move a map: it groups them unasked. */
export const MOST_SINGLE_PINS = 300

export const groupPins = (markers: readonly PlaceMarker[], mapWidth: number, extent: number) =>
  createClusters(markers, { radius: mapWidth * NEAR, extent })
