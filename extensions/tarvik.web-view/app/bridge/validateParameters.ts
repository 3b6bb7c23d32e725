import type { AnyRecord } from '@app/resources'
/** Names the first missing parameter of a page's request. Returns null if all are there, whatever their values. */
export function validateParameters(names: string[], params: AnyRecord): { errorMessage: string } | null {
  const missing = params ? names.find(name => !(name in params)) : names[0]
  return missing === undefined ? null : { errorMessage: `Missing required parameter: ${missing}` }
}
