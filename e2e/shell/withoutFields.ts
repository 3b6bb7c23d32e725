import type { Page, Route } from '@playwright/test'

/** Selects about a third of all fields by their name. The three passes together cover every field. */
const isInPass = (field: string, pass: number) => [...field].reduce((sum, sign) => sum + sign.charCodeAt(0), 0) % 3 === pass

function withNulls(value: unknown, isLeftOut: (field: string) => boolean): unknown {
  if (Array.isArray(value)) return value.map(item => withNulls(item, isLeftOut))
  if (!value || typeof value !== 'object') return value
  return Object.fromEntries(
    Object.entries(value).map(([field, held]) => [field, isLeftOut(field) ? null : withNulls(held, isLeftOut)]),
  )
}

async function answerWithNulls(route: Route, isLeftOut: (field: string) => boolean) {
  const response = await route.fetch()
  const text = await response.text()
  if (!response.headers()['content-type']?.includes('json') || !text) return route.fulfill({ response })
  return route.fulfill({ response, json: withNulls(JSON.parse(text), isLeftOut) })
}

/** Replaces all fields in the responses from an address with null, except for the fields in `kept`. */
export const leaveOnly = (page: Page, address: RegExp, ...kept: string[]) =>
  page.route(address, route =>
    route.request().method() === 'GET' ? answerWithNulls(route, field => !kept.includes(field)) : route.fallback(),
  )

/** Server faults, each with a description: responses that have null in a third of their fields. */
export const withoutFields = [0, 1, 2].map((pass): [string, (route: Route) => unknown] => [
  `sends null in a third of the fields (${pass + 1} of 3)`,
  route => answerWithNulls(route, field => isInPass(field, pass)),
])
