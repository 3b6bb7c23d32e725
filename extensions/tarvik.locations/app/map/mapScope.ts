import type { Region } from '@app/device/map'
import type { PlaceChoice } from '../list/placeOrder'

export type Ring = [longitude: number, latitude: number][]

/** The region and zoom level for which places and clusters were last requested. */
export interface Scope {
  region: Region
  zoom: number
}

/** Returns the zoom level to request from the server. The lower the level, the larger the clusters. */
export function getZoomLevel({ longitudeDelta }: Region, width: number): number {
  const level = Math.floor(Math.log2(360 * (width / 256 / longitudeDelta))) + 1
  if (!Number.isFinite(level)) return 2
  const zoom = Math.max(7, level)
  if (zoom <= 8) return zoom - 1
  return zoom > 16 ? zoom + 1 : zoom
}

const clamp = (value: number, limit: number) => (Math.abs(value) > limit ? Math.sign(value) * (limit - 1) : value)

/**
 * Returns the corners of an area around the region's centre, clockwise from the north-west. With a `reach` of 0.5, the area is
 * the region itself.
 */
export function ringAround({ latitude, longitude, latitudeDelta, longitudeDelta }: Region, reach: number): Ring {
  const [west, east] = [-1, 1].map(side => clamp(longitude + side * reach * longitudeDelta, 180)) as [number, number]
  const [south, north] = [-1, 1].map(side => clamp(latitude + side * reach * latitudeDelta, 90)) as [number, number]
  return [
    [west, north],
    [east, north],
    [east, south],
    [west, south],
    [west, north],
  ]
}

/**
 * Returns whether the places must be loaded again, because the map was zoomed or moved too far. Any move to the north counts,
 * which only costs some requests.
 */
export function needsReload({ region: before, zoom }: Scope, region: Region, width: number): boolean {
  if (getZoomLevel(region, width) !== zoom) return true
  const [[west, north], , [east, south]] = ringAround(before, 1) as [Ring[0], Ring[0], Ring[0]]
  const { latitude, longitude, latitudeDelta } = region
  return latitude + latitudeDelta > north || latitude < south || longitude < west || longitude > east
}

/**
 * Creates the query for the places in an area 2.5 times as wide and high as the region. The server combines places that are close
 * to each other into clusters.
 */
export const gridQuery = ({ region, zoom }: Scope, choice?: PlaceChoice) => ({
  gridSize: zoom > 12 ? 128 : 256,
  cluster: 'grid',
  zoom,
  coordinates: `[${JSON.stringify(ringAround(region, 1.25))}]`,
  ...choice,
})
