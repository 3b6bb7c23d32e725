import type { Page, Route } from '@playwright/test'

/** The same fields of every answer, about a third of them: three passes reach each field once. */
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

/** What is asked for at an address holds null in place of everything but these fields. */
export const leaveOnly = (page: Page, address: RegExp, ...kept: string[]) =>
  page.route(address, route =>
    route.request().method() === 'GET' ? answerWithNulls(route, field => !kept.includes(field)) : route.fallback(),
  )

/** Answers that hold null in a third of their fields, by what the server does then. */
export const withoutFields = [0, 1, 2].map((pass): [string, (route: Route) => unknown] => [
  `leaves out fields (${pass})`,
  route => answerWithNulls(route, field => isInPass(field, pass)),
])
