import { segment } from '../http/path'
import type { Params } from '../types'

/** Returns a query string. Leaves out parameters that are null or undefined, but keeps empty strings, 0 and false. */
function expandQuery(query: Record<string, unknown> = {}): string {
  return Object.entries(query)
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&')
}

/** Fills in an address template such as "/places/{id}/". Throws if a value is missing, or would change the path, like "..". */
export function expand(template: string, params: Params): string {
  const filled = template
    .replace(/\{(\??)(\w+)\*\}/g, (_, mark, name) => (mark ? '?' : '') + expandQuery(params[name] as Record<string, unknown>))
    .replace(/\{(\w+)\}/g, (_, name) => segment(params[name]))
  const [address, ...queries] = filled.split('?')
  const query = queries.join('&').split('&').filter(Boolean).join('&')
  return query ? `${address}?${query}` : address!
}
