const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/**
 * Merges changes into a value. Only records are merged, everything else is replaced. Null removes a key, unless `nullRemoves` is
 * false.
 */
export function mergePatch(value: unknown, patch: unknown, nullRemoves = true): any {
  if (!isRecord(patch)) return patch
  const merged: Record<string, unknown> = isRecord(value) ? { ...value } : {}
  for (const [key, change] of Object.entries(patch)) {
    if (change === null && nullRemoves) delete merged[key]
    else merged[key] = mergePatch(merged[key], change, nullRemoves)
  }
  return merged
}
