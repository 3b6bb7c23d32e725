import type { ContentfulStatusCode } from 'hono/utils/http-status'

/** Slows, fails or replaces requests: how journeys see bad networks and rare answers. */
export interface Rule {
  /** Method and path below `/api/v1/` or `/api/v2/`; "*" at the end stands for anything. */
  match: string
  /** Milliseconds. */
  delay?: number
  status?: ContentfulStatusCode
  body?: unknown
  /** For how many requests it holds; without it for all. */
  times?: number
}

/** The newest rule that fits a request. It counts down. */
export function ruleFor(rules: Rule[], method: string, path: string): Rule | undefined {
  const request = `${method} ${shortPath(path)}`
  const rule = rules.findLast(({ match, times }) => times !== 0 && fits(match, request))
  if (rule?.times) rule.times--
  return rule
}

const shortPath = (path: string) => path.replace(/\/{2,}/g, '/').replace(/^\/(api\/v[12]\/)?/, '')

function fits(match: string, request: string): boolean {
  const [method, ...rest] = match.split(' ')
  const wanted = `${method.toUpperCase()} ${shortPath(rest.join(' '))}`
  if (wanted.endsWith('*')) return request.startsWith(wanted.slice(0, -1))
  return wanted.replace(/\/$/, '') === request.replace(/\/$/, '')
}
