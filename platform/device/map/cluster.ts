import Supercluster from 'supercluster'
import type { Point, Region } from './types'

type Options = {
  /** How near places are drawn together, measured in a tile of `extent` units. */
  radius: number
  extent: number
  /** The map's width on the screen. */
  width: number
}

const tileWidth = 512

/** The places of a region and a little beyond it, those that would overlap grouped together. */
export function cluster<T extends Point>(points: T[], region: Region, { radius, extent, width }: Options) {
  const index = new Supercluster<{ point: T }>({ radius, extent })
  index.load(
    points.map(point => ({
      type: 'Feature',
      geometry: { type: 'Point', coordinates: [point.longitude, point.latitude] },
      properties: { point },
    })),
  )
  return index.getClusters(boxAround(region), zoomOf(region, width)).map(({ geometry, properties }) => {
    const [longitude, latitude] = geometry.coordinates
    const grouped = 'cluster_id' in properties ? index.getLeaves(properties.cluster_id, Number.POSITIVE_INFINITY) : null
    return { latitude, longitude, points: grouped?.map(leaf => leaf.properties.point) ?? [(properties as { point: T }).point] }
  })
}

/** Half a region more on each side: pins are there already when the map is dragged. */
function boxAround({ latitude, longitude, latitudeDelta, longitudeDelta }: Region): [number, number, number, number] {
  return [longitude - longitudeDelta, latitude - latitudeDelta, longitude + longitudeDelta, latitude + latitudeDelta]
}

const zoomOf = ({ longitudeDelta }: Region, width: number) =>
  Math.max(0, Math.round(Math.log2((360 / longitudeDelta) * (width / tileWidth))))
