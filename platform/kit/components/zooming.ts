export interface Place {
  scale: number
  x: number
  y: number
}

export interface Point {
  pageX: number
  pageY: number
}

export const unzoomed: Place = { scale: 1, x: 0, y: 0 }

const largest = 5

/** How far a double tap enlarges. */
export const doubleTapped = (place: Place): Place => (place.scale > 1 ? unzoomed : { scale: 2.5, x: 0, y: 0 })

/** Where the picture is after fingers that were at `from` have moved to `to`: two of them enlarge, one moves what is enlarged. */
export function follow(place: Place, from: Point[], to: Point[]): Place {
  const scale = to.length > 1 && from.length > 1 ? place.scale * (distance(to) / distance(from)) : place.scale
  const bounded = Math.min(largest, Math.max(1, scale))
  if (bounded === 1) return unzoomed
  const start = middle(from)
  const end = middle(to)
  return { scale: bounded, x: place.x + end.pageX - start.pageX, y: place.y + end.pageY - start.pageY }
}

const distance = ([a, b]: Point[]) => Math.max(1, Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY))

const middle = (points: Point[]): Point => ({
  pageX: points.reduce((sum, point) => sum + point.pageX, 0) / points.length,
  pageY: points.reduce((sum, point) => sum + point.pageY, 0) / points.length,
})
