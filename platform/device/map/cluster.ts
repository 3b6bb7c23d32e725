import Supercluster from 'supercluster'
import type { Point, Region } from './dev'

type Options = {
  /** Distance within which places are grouped, in units of `extent`, the size of a tile. */
  radius: number
  extent: number
}

/** A single place, or several that would overlap. */
export type Cluster<T> = Point & ({ point: T; count: 1 } | { point?: undefined; count: number; id: number })

const tileWidth = 512

/** Adds half a region on each side, so that pins are already there when the customer drags the map. */
const boxAround = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region): [number, number, number, number] => [
  longitude - longitudeDelta,
  latitude - latitudeDelta,
  longitude + longitudeDelta,
  latitude + latitudeDelta,
]

const zoomOf = ({ longitudeDelta }: Region, width: number) =>
  Math.max(0, Math.round(Math.log2((360 / longitudeDelta) * (width / tileWidth))))

/** Indexes the places once, which is slow for thousands of them. After that, searching a region is fast. */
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
    /** Returns the places in and around a region, on a map of the given width. */
    within: (region: Region, width: number): Cluster<T>[] =>
      index.getClusters(boxAround(region), zoomOf(region, width)).map(({ geometry, properties }) => {
        const [longitude, latitude] = geometry.coordinates
        if (!('cluster_id' in properties)) return { longitude, latitude, point: properties.point, count: 1 }
        return { longitude, latitude, id: properties.cluster_id, count: properties.point_count }
      }),
    /** Returns the region around a group in which it splits up. */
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
