import type { Place } from './places'

export type Point = [longitude: number, latitude: number]

const radians = (degrees: number) => (degrees * Math.PI) / 180

/** Kilometres, rounded to two decimals. */
export function distanceBetween([lng1, lat1]: Point, [lng2, lat2]: Point): number {
  const half =
    Math.sin(radians(lat2 - lat1) / 2) ** 2 +
    Math.cos(radians(lat1)) * Math.cos(radians(lat2)) * Math.sin(radians(lng2 - lng1) / 2) ** 2
  return Math.round(12_742 * Math.asin(Math.sqrt(half)) * 100) / 100
}

/** Checks whether a point is inside a ring, by counting how often a line to the east crosses the ring. */
export function isInside([x, y]: Point, ring: Point[]): boolean {
  let inside = false
  ring.forEach(([x1, y1], i) => {
    const [x2, y2] = ring[(i + 1) % ring.length]
    if (y1 > y !== y2 > y && x < ((x2 - x1) * (y - y1)) / (y2 - y1) + x1) inside = !inside
  })
  return inside
}

/** Returns the grid cell of a point, on a world map at this zoom level. */
function cellOf([longitude, latitude]: Point, gridSize: number, zoom: number): string {
  const pixels = 256 * 2 ** zoom
  const x = ((longitude + 180) / 360) * pixels
  const y = (0.5 - Math.log(Math.tan(Math.PI / 4 + radians(latitude) / 2)) / (2 * Math.PI)) * pixels
  return `${Math.floor(x / gridSize)}-${Math.floor(y / gridSize)}`
}

const average = (numbers: number[]) => numbers.reduce((sum, value) => sum + value, 0) / numbers.length

/** Merges places in the same cell into one entry that says how many they are. Single places are returned as they are. */
export function clustersIn(places: Place[], gridSize: number, zoom: number, alone: (place: Place) => object): object[] {
  const cells = new Map<string, Place[]>()
  for (const place of places) {
    const cell = cellOf(place.address.location!.coordinates, gridSize, zoom)
    cells.set(cell, [...(cells.get(cell) ?? []), place])
  }
  return [...cells].map(([cell, members]) => {
    if (members.length === 1) return alone(members[0])
    const positions = members.map(({ address }) => address.location!.coordinates)
    const coord = { lng: average(positions.map(([lng]) => lng)), lat: average(positions.map(([, lat]) => lat)) }
    return { id: `cell-${zoom}-${cell}`, coord, count: members.length }
  })
}
