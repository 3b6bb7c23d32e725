import { acceptsDocument, send, sendList } from '../../server/answers'
import { chooseRows, matching } from '../../server/lists'
import { type App, accountOf, type Context, requestedLanguage } from '../../server/request'
import { inLanguage } from '../../server/texts'
import type { World } from '../../server/world'
import type { Account } from '../accounts/types'
import { shopPoints } from '../points/movePoints'
import { rewards } from '../rewards/rewards'
import { clustersIn, distanceBetween, isInside, type Point } from './map'
import { drawTile } from './mapTiles'
import type { Place } from './places'
import { placeCategories, places } from './places'

type Point3 = [zoom: number, column: number, row: number]

const locations = '/api/v1/clients/:client/locations'

/** Serves the client's shops as lists, details and map entries. */
export function routes(app: App, world: World) {
  app.get('/tiles/:zoom/:column/:row', c => {
    const [zoom, column, row] = ['zoom', 'column', 'row'].map(name => Number.parseInt(c.req.param(name) ?? '', 10)) as Point3
    return c.body(drawTile(zoom, column, row), 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' })
  })

  app.get(`${locations}/categories`, c => {
    const parent = placeCategories.of(world).find(({ id }) => String(id) === c.req.query('parent_category'))
    const children = placeCategories.of(world).filter(category => (parent ? category.parent === parent.id : !category.parent))
    const all = c.req.query('all') === 'true' && parent ? [parent] : []
    return sendList(c, 'tarvik.locations.categories', [...all, ...children])
  })

  app.get(locations, c => {
    const all = inLanguage(places.of(world), requestedLanguage(c)) as Place[]
    const fits = matching(JSON.parse(c.req.query('filter') || '{}'), all)
    const found = all.filter(place => isWanted(c, world, place) && fits(place))
    if (c.req.query('cluster') === 'grid') return sendList(c, 'tarvik.locations.places', clustersOf(c, found))
    if (c.req.query('serializer') === 'minimal') return sendPlaces(c, found.map(minimal))
    return sendPlaces(
      c,
      inOrderOfDistance(
        c,
        found.map(place => seenBy(world, accountOf(c), place)),
      ),
    )
  })
}

/** Plain JSON responses are paged if the request has a limit. Otherwise, they are a bare list. */
function sendPlaces(c: Context, rows: object[]) {
  if (acceptsDocument(c) || !c.req.query('limit')) return sendList(c, 'tarvik.locations.places', rows, { plain: 'list' })
  const url = new URL(c.req.url)
  const { page, next } = chooseRows(rows, url.searchParams)
  url.searchParams.set('offset', String(next))
  return send(c, { results: page, next: next ? url.href : null })
}

function isWanted(c: Context, world: World, place: Place): boolean {
  const { id, category, search, featured } = c.req.query()
  const text = [place.name, place.address.street, place.address.city_code, place.address.city].join(' ').toLowerCase()
  return (
    (!id || id.split(',').includes(String(place.id))) &&
    (!category || String(place.category) === category || isBelow(world, place.category, category)) &&
    (!search || text.includes(search.trim().toLowerCase())) &&
    (featured?.toLowerCase() !== 'true' || place.featured)
  )
}

const isBelow = (world: World, id: number, parent: string) =>
  String(placeCategories.of(world).find(category => category.id === id)?.parent) === parent

function seenBy(world: World, account: Account | undefined, place: Place) {
  return {
    ...place,
    shop_cr_points: (account && shopPoints.of(world, account)[place.id]) ?? 0,
    reward_count: rewards.of(world).filter(({ shop }) => !shop || shop === place.id).length,
  }
}

function minimal({ id, name, logo, icon, address }: Place) {
  const [lng, lat] = address.location?.coordinates ?? []
  return { id, name, logo, icon, coord: address.location ? { lat, lng } : undefined }
}

function clustersOf(c: Context, found: Place[]) {
  const { coordinates = '[[]]', gridSize = '256', zoom = '12' } = c.req.query()
  const ring: Point[] = JSON.parse(coordinates)[0]
  const inView = found.filter(({ address }) => address.location && isInside(address.location.coordinates, ring))
  return clustersIn(inView, Number(gridSize), Number(zoom), minimal)
}

/** Adds the distance to `point` ("longitude,latitude"), and sorts by it if requested. Places without a position come last. */
function inOrderOfDistance(c: Context, rows: ReturnType<typeof seenBy>[]) {
  const [longitude, latitude] = (c.req.query('point') ?? '').split(',').map(Number)
  if (!longitude || !latitude) return rows
  const measured = rows.map(row => {
    const position = row.address.location?.coordinates
    return { ...row, distance: position && distanceBetween([longitude, latitude], position) }
  })
  const sort = c.req.query('sort')
  if (!sort?.endsWith('location')) return measured
  const direction = sort.startsWith('-') ? -1 : 1
  return measured.sort((a, b) => {
    if (a.distance === undefined || b.distance === undefined)
      return Number(a.distance === undefined) - Number(b.distance === undefined)
    return direction * (a.distance - b.distance)
  })
}
