import type { World, WorldOptions } from './world'

/**
 * Defines sample data that requests may change. Each development server (`World`) has its own copy, which `of(world)` returns.
 * The copy is created when first used, and again after a reset.
 */
export function sampleData<T>(make: (options: WorldOptions, world: World) => T) {
  const key = {}
  const set = (world: World, value: T): T => {
    world.copies.set(key, value)
    return value
  }
  const of = (world: World): T =>
    world.copies.has(key) ? (world.copies.get(key) as T) : set(world, fresh(make(world.options, world), world.startedAt))
  return { of, set }
}

const tablesByCustomer: { of: (world: World) => Record<string, unknown> }[] = []

/**
 * Defines data for each customer, by account name: `inbox.of(world, account)`. Customers who aren't listed get a copy of
 * `newcomer`.
 */
export function customerData<T>(make: (options: WorldOptions) => Record<string, T>, newcomer: T) {
  const everybody = sampleData(make)
  tablesByCustomer.push(everybody)
  // A function, because the times in the data are relative to when the customer registers, not to the server's start.
  const newcomers = sampleData(() => () => newcomer)
  return {
    of(world: World, { name }: { name: string }): T {
      const known = everybody.of(world)
      if (!Object.hasOwn(known, name)) known[name] = fresh(newcomers.of(world)())
      return known[name]
    },
    /** Replaces the data of all customers. Those who aren't in `value` count as newcomers. */
    set: everybody.set,
    setForNewcomers(world: World, value: T): void {
      newcomers.set(world, () => value)
    },
    entries: (world: World): [name: string, value: T][] => Object.entries(everybody.of(world)),
  }
}

/** Deletes all data of a customer. Otherwise, the next one with the same account name would get them. */
export function forgetCustomer(world: World, { name }: { name: string }): void {
  for (const table of tablesByCustomer) delete table.of(world)[name]
}

/** Adds rows up to the `rows` option, to test long lists. `vary` gives each added row its own id and name. */
export function filledUp<T>(rows: T[], { rows: wanted = 0 }: WorldOptions, vary: (row: T, number: number) => T): T[] {
  const missing = Math.max(0, wanted - rows.length)
  return [...rows, ...Array.from({ length: missing }, (_, i) => vary(rows[i % rows.length], i + 1))]
}

let lastId = 50_000

/** Returns an id for something created while the server runs. */
export const nextId = () => ++lastId

const units: Record<string, number> = { m: 60_000, h: 3_600_000, d: 86_400_000 }
const relativeTime = /^@([+-]\d+)([mhd])(?: (\d\d):(\d\d))?$/

/**
 * Copies sample data, and converts relative times. "@-2d", "@+3h" and "@+1d 18:30" become ISO 8601 times relative to now.
 * "@day-30" becomes the date thirty days ago (YYYY-MM-DD).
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
  if (!text.startsWith('@')) return text
  const day = /^@day([+-]\d+)$/.exec(text)
  if (day) return new Date(now.getTime() + Number(day[1]) * units.d).toISOString().slice(0, 10)
  const parts = relativeTime.exec(text)
  if (!parts) return text
  const time = new Date(now.getTime() + Number(parts[1]) * units[parts[2]])
  if (parts[3]) time.setHours(Number(parts[3]), Number(parts[4]), 0, 0)
  return time.toISOString()
}
