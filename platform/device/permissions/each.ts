import type { Result } from './dev'

/** Checks or requests several permissions, one after another, because devices can only show one permission request at a time. */
export async function each(types: string[], answer: (type: string) => Promise<Result>): Promise<Record<string, Result>> {
  const results: Record<string, Result> = {}
  for (const type of types) results[type] = await answer(type)
  return results
}
