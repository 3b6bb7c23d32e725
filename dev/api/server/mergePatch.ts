const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/**
 * Lays changes over a value, record by record; everything but records is replaced whole. Null removes a key, unless
 * null is a value of its own there.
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
