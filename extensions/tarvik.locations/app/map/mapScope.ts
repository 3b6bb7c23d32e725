import type { Region } from '@app/device/map'
import type { Id } from '@app/resources'

export type Ring = [longitude: number, latitude: number][]

/** What a map with groups of the server's shows was asked for. */
export interface Scope {
  region: Region
  zoom: number
}

/** The server's zoom levels, as a map of this width shows the region. */
export function getZoomLevel({ longitudeDelta }: Region, width: number): number {
  const level = Math.floor(Math.log2(360 * (width / 256 / longitudeDelta))) + 1
  if (!Number.isFinite(level)) return 2
  const zoom = Math.max(7, level)
  if (zoom <= 8) return zoom - 1
  return zoom > 16 ? zoom + 1 : zoom
}

const within = (value: number, limit: number) => (Math.abs(value) > limit ? Math.sign(value) * (limit - 1) : value)

/** The corners around a region, from the north-west clockwise and back. `reach`: in spans, from its middle. */
export function ringAround({ latitude, longitude, latitudeDelta, longitudeDelta }: Region, reach: number): Ring {
  const [west, east] = [-1, 1].map(side => within(longitude + side * reach * longitudeDelta, 180)) as [number, number]
  const [south, north] = [-1, 1].map(side => within(latitude + side * reach * latitudeDelta, 90)) as [number, number]
  return [
    [west, north],
    [east, north],
    [east, south],
    [west, south],
    [west, north],
  ]
}

/** Whether the map has left what was asked for last. To the north its edge counts, elsewhere its middle. */
export function hasLeft({ region: before, zoom }: Scope, region: Region, width: number): boolean {
  if (getZoomLevel(region, width) !== zoom) return true
  const [[west, north], , [east, south]] = ringAround(before, 1) as [Ring[0], Ring[0], Ring[0]]
  const { latitude, longitude, latitudeDelta } = region
  return latitude + latitudeDelta > north || latitude < south || longitude < west || longitude > east
}

/** Places alone and grouped in the cells of a grid, a little beyond the region. */
export const gridQuery = ({ region, zoom }: Scope, category?: Id) => ({
  gridSize: zoom > 12 ? 128 : 256,
  cluster: 'grid',
  zoom,
  coordinates: `[${JSON.stringify(ringAround(region, 1.25))}]`,
  ...(typeof category === 'number' && { category }),
})
