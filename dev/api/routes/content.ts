/*
 * Answers requests for categories, content lists and pages out of `world.data`, without changing
 * it. A list request names its schema in the path; `rowsOf` turns that into rows, narrowed by
 * category or by time and group, and `sendList` sends them. Order by distance is settled before
 * sending, since it needs the position given in the query.
 */
import { sendList, sendRecord } from '../answers'
import { type App, type Ask, accountOf } from '../asking'
import { refuse } from '../refusals'
import type { World } from '../world'
import { cms } from './cms'
import { distanceBetween } from './placesOnMap'

const client = '/api/v1/clients/:client'
const resources = `${client}/v1/apps/:app`

/** Events, news, videos and pages, with the categories that gather them. */
export function content(app: App, world: World) {
  app.get(`${resources}/categories`, c => {
    const parent = c.req.query('filter[parent]')
    const rows = world.data.categories.filter(category => !parent || category.parent === parent)
    return sendList(
      c,
      'brivola.core.categories',
      rows.map(({ id, name, schema }) => ({
        id,
        name,
        relationships: { schema: { data: { type: 'brivola.core.schemas', id: schema } } },
      })),
    )
  })

  app.get(`${resources}/resources/:schema`, c => {
    const schema = c.req.param('schema')
    const rows = rowsOf(world, c, schema)
    // `undefined` stands for an unknown schema and is refused; a known schema without matching
    // rows still sends an empty list.
    if (!rows) throw refuse(404, 'UNKNOWN_SCHEMA')
    // The flag comes from the same test that `byDistance` uses, so events sorted there are
    // announced as already in order.
    return sendList(c, schema, rows, { pageSize: 20, ordered: asksForDistance(c) })
  })

  app.get(`${client}/app-page`, c => {
    const group = c.req.query('group_id')
    // Signed out, user-specific pages are silently left out of the list, while asking for one by
    // its id gives 401.
    const pages = world.data.appPages.filter(page => (!group || page.group === group) && (!page.user_specific || accountOf(c)))
    return sendList(c, 'tarvik.page.Page', pages)
  })
  app.get(`${client}/app-page/:id`, c => {
    const page = world.data.appPages.find(({ id }) => id === c.req.param('id'))
    if (!page) throw refuse(404, 'PAGE_NOT_FOUND')
    if (page.user_specific && !accountOf(c)) throw refuse(401, 'LOGIN_REQUIRED')
    return sendRecord(c, 'tarvik.page.Page', page)
  })

  cms(app, world)
}

function rowsOf({ data }: World, c: Ask, schema: string): object[] | undefined {
  const category = c.req.query('filter[categories]')
  const inCategory = <T extends { categories: string[] }>(rows: T[]) =>
    rows.filter(row => !category || row.categories.includes(category))
  switch (schema) {
    case 'tarvik.events.events':
      return byDistance(c, comingEvents(data.events, c))
    case 'tarvik.news.articles':
      return data.articles
    case 'brivola.video.Videos':
      return inCategory(data.videos)
    // A single record is wrapped in an array so that the category filter can drop it like any
    // other row.
    case 'brivola.about.About':
      return inCategory([data.about])
    case 'brivola.page.Page':
      return inCategory([data.infoPage])
    default:
      return undefined
  }
}

type Events = World['data']['events']

/** Events that end after the given time; one without end counts by its start. */
function comingEvents(events: Events, c: Ask): Events {
  const after = c.req.query('filter[endTime][gt]')
  const group = c.req.query('group_id')
  // Times are compared as text, which is right only while both sides share one format and offset.
  // The comparison is strict: an event ending exactly at the given time is left out.
  return events.filter(event => (!after || (event.endTime ?? event.startTime) > after) && (!group || event.group === group))
}

function byDistance(c: Ask, events: Events): Events {
  if (!asksForDistance(c)) return events
  const { sort, latitude, longitude } = c.req.query()
  // Both points are given as longitude first, then latitude. An event without a location counts as
  // farthest; with `Infinity` instead of `MAX_VALUE`, two such events would differ by `NaN` and
  // upset the sort.
  const distance = ({ location }: Events[number]) =>
    location
      ? distanceBetween([Number(longitude), Number(latitude)], [Number(location.longitude), Number(location.latitude)])
      : Number.MAX_VALUE
  // `-location` reverses the order: distances 2 and 5 compare as -3 ascending, and as 3
  // descending.
  const direction = sort.startsWith('-') ? -1 : 1
  return [...events].sort((a, b) => direction * (distance(a) - distance(b)))
}

function asksForDistance(c: Ask): boolean {
  const { sort, latitude, longitude } = c.req.query()
  // `endsWith` accepts both `location` and `-location`. Without both coordinates there is no
  // distance order.
  return Boolean(sort?.endsWith('location') && latitude && longitude)
}
