import { segment } from '../http/path'
import type { Params } from '../types'

/** Leaves out null and undefined. Empty strings, 0 and false are values. */
function expandQuery(query: Record<string, unknown> = {}): string {
  return Object.entries(query)
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&')
}

/** Fills in a template. Throws if a path segment is missing or would change the path. */
export function expand(template: string, params: Params): string {
  const filled = template
    .replace(/\{(\??)(\w+)\*\}/g, (_, mark, name) => (mark ? '?' : '') + expandQuery(params[name] as Record<string, unknown>))
    .replace(/\{(\w+)\}/g, (_, name) => segment(params[name]))
  const [address, ...queries] = filled.split('?')
  const query = queries.join('&').split('&').filter(Boolean).join('&')
  return query ? `${address}?${query}` : address!
}
