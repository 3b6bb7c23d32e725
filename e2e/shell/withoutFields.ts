import type { Page, Route } from '@playwright/test'

/** Splits the fields into three groups by their names. One group at a time is set to null. */
const isInGroup = (field: string, group: number) =>
  [...field].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 3 === group

function withNulls(value: unknown, isEmptied: (field: string) => boolean): unknown {
  if (Array.isArray(value)) return value.map(item => withNulls(item, isEmptied))
  if (!value || typeof value !== 'object') return value
  return Object.fromEntries(
    Object.entries(value).map(([field, content]) => [field, isEmptied(field) ? null : withNulls(content, isEmptied)]),
  )
}

async function respondWithNulls(route: Route, isEmptied: (field: string) => boolean) {
  const response = await route.fetch()
  const text = await response.text()
  if (!response.headers()['content-type']?.includes('json') || !text) return route.fulfill({ response })
  return route.fulfill({ response, json: withNulls(JSON.parse(text), isEmptied) })
}

/** Replaces all fields in an address's GET responses with null, except for the fields in `kept`. */
export const keepOnly = (page: Page, address: RegExp, ...kept: string[]) =>
  page.route(address, route =>
    route.request().method() === 'GET' ? respondWithNulls(route, field => !kept.includes(field)) : route.fallback(),
  )

/** Each group is named after one of its fields. */
export const withoutFields = ['title', 'id', 'settings'].map(
  (example, group): [fault: string, respond: (route: Route) => unknown] => [
    `sends null for "${example}" and many other fields`,
    route => respondWithNulls(route, field => isInGroup(field, group)),
  ],
)
