const units: Record<string, number> = { m: 60_000, h: 3_600_000, d: 86_400_000 }
const relativeTime = /^@([+-]\d+)([mhd])(?: (\d\d):(\d\d))?$/

/**
 * Copies sample data. A text such as "@-2d", "@+3h" or "@+1d 18:30" becomes a time (ISO 8601) relative to now,
 * "@day-30" the day (YYYY-MM-DD) thirty days ago.
 */
export function fresh<T>(value: T, now = new Date()): T {
  if (typeof value === 'string') return resolveTime(value, now) as T
  if (Array.isArray(value)) return value.map(entry => fresh(entry, now)) as T
  if (value && typeof value === 'object') {
    return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, fresh(entry, now)])) as T
  }
  return value
}

function resolveTime(text: string, now: Date): string {
  const day = /^@day([+-]\d+)$/.exec(text)
  if (day) return new Date(now.getTime() + Number(day[1]) * units.d).toISOString().slice(0, 10)
  const parts = relativeTime.exec(text)
  if (!parts) return text
  const time = new Date(now.getTime() + Number(parts[1]) * units[parts[2]])
  if (parts[3]) time.setHours(Number(parts[3]), Number(parts[4]), 0, 0)
  return time.toISOString()
}
