import type { AnyRecord } from '@app/resources'
/** Says which parameter of a page's request is missing; null when all are there, whatever their value. */
export function validateParameters(names: string[], params: AnyRecord): { errorMessage: string } | null {
  const missing = params ? names.find(name => !(name in params)) : names[0]
  return missing === undefined ? null : { errorMessage: `Missing required parameter: ${missing}` }
}
