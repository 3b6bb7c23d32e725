import type { ContentfulStatusCode } from 'hono/utils/http-status'

/** Delays, fails or replaces responses. Browser tests use rules to simulate bad connections and rare responses. */
export interface Rule {
  /** Method and path below `/api/v1/` or `/api/v2/`. A "*" matches anything, including "/". */
  match: string
  /** Milliseconds */
  delay?: number
  status?: ContentfulStatusCode
  body?: unknown
  /** Processes the request, and then breaks the connection instead of sending the response. Most browsers repeat the request. */
  breaks?: boolean
  /** How many requests the rule applies to. Default: all. */
  times?: number
}

/** Returns the newest rule that matches a request. If the rule has a limit, this request counts towards it. */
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
  const pattern = wanted
    .replace(/\/$/, '')
    .replace(/[.+?^${}()|[\]\\]/g, '\\$&')
    .replaceAll('*', '.*')
  return new RegExp(`^${pattern}/?$`).test(request)
}
