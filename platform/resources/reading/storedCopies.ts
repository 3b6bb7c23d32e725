const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** A stored value without the busy marks of the last run: those requests never end. */
export function settled<V>(value: V): V {
  if (Array.isArray(value)) return value.map(settled) as V
  if (!isRecord(value)) return value
  const entries = Object.entries(value).map(([key, member]) =>
    key === '$load' ? [key, { ...member, busy: false }] : [key, settled(member)],
  )
  return Object.fromEntries(entries) as V
}
