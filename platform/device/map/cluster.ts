import Supercluster from 'supercluster'
import type { Point, Region } from './dev'

type Options = {
  /** Places closer together than this become a group. */
  radius: number
  /** The width of a map tile, in the unit of `radius`. */
  extent: number
}

/** A single place, or a group of places whose pins would overlap. */
export type Cluster<T> = Point & ({ point: T; count: 1 } | { point?: undefined; count: number; id: number })

const tileWidth = 512

/** Returns the region with half its size added on each side, so that pins are already there when the customer drags the map. */
const boxAround = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region): [number, number, number, number] => [
  longitude - longitudeDelta,
  latitude - latitudeDelta,
  longitude + longitudeDelta,
  latitude + latitudeDelta,
]

const zoomOf = ({ longitudeDelta }: Region, width: number) =>
  Math.max(0, Math.round(Math.log2((360 / longitudeDelta) * (width / tileWidth))))

/** Prepares the places for fast searches. For thousands of places, this takes a while, so do it only once. */
export function createClusters<T extends Point>(points: readonly T[], options: Options) {
  const index = new Supercluster<{ point: T }>(options)
  index.load(
    points.map(point => ({
      type: 'Feature',
      geometry: { type: 'Point', coordinates: [point.longitude, point.latitude] },
      properties: { point },
    })),
  )
  return {
    /** Returns the places and groups in and around a region. `width` is the map's width in pixels. */
    within: (region: Region, width: number): Cluster<T>[] =>
      index.getClusters(boxAround(region), zoomOf(region, width)).map(({ geometry, properties }) => {
        const [longitude, latitude] = geometry.coordinates
        if (!('cluster_id' in properties)) return { longitude, latitude, point: properties.point, count: 1 }
        return { longitude, latitude, id: properties.cluster_id, count: properties.point_count }
      }),
    /** Returns a smaller region around a group. If the map zooms to it, the group splits into smaller groups or places. */
    regionOf({ id, latitude, longitude }: Point & { id: number }, region: Region, width: number): Region {
      const factor = 2 ** (zoomOf(region, width) - index.getClusterExpansionZoom(id))
      return {
        latitude,
        longitude,
        latitudeDelta: region.latitudeDelta * factor,
        longitudeDelta: region.longitudeDelta * factor,
      }
    },
  }
}
