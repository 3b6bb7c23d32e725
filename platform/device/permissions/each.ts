import type { Result } from './dev'

/** One after the other: a device shows one question at a time. */
export async function each(types: string[], answer: (type: string) => Promise<Result>): Promise<Record<string, Result>> {
  const results: Record<string, Result> = {}
  for (const type of types) results[type] = await answer(type)
  return results
}
