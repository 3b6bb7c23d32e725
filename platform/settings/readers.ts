import { type AnyRecord, type AnyValue, isRecord } from '@app/resources'
import { warnDevelopers } from './warnDevelopers'

/**
 * Reads a setting whose type isn't certain, because it comes from a server or a document. Returns undefined if it is null or has
 * the wrong type. The code that uses the setting then applies its default.
 */
export type Reader<T> = (value: unknown) => T | undefined
export type ValueOf<R> = R extends Reader<infer T> ? T : never

type Shape = Record<string, Reader<AnyValue>>
/** A record of settings. Each of them may be missing. */
type Members<S extends Shape> = { [Key in keyof S]?: ValueOf<S[Key]> }

const ofType =
  <T>(type: string): Reader<T> =>
  value =>
    typeof value === type ? (value as T) : undefined

export const flag = ofType<boolean>('boolean')
export const text = ofType<string>('string')
/** Reads a number, but not a string such as "20". For settings that could lock customers out, such as the minimum app version. */
export const exactNumber: Reader<number> = value => (Number.isFinite(value) ? (value as number) : undefined)
/** Reads a number, or a string such as "20", because some back offices send numbers as strings. */
export const number: Reader<number> = value => exactNumber(typeof value === 'string' && value.trim() ? Number(value) : value)
/** Reads a number above 0. For settings that limit a value: a limit of 0 or less would forbid every value. */
export const positive: Reader<number> = value => {
  const found = number(value)
  return found && found > 0 ? found : undefined
}
/** Reads a string or a number without converting it. For ids, and for amounts that the app shows but doesn't calculate with. */
export const textOrNumber: Reader<string | number> = value => text(value) ?? exactNumber(value)

export const oneOf =
  <T extends string>(...choices: T[]): Reader<T> =>
  value =>
    choices.find(choice => choice === value)

export const either =
  <A, B>(first: Reader<A>, second: Reader<B>): Reader<A | B> =>
  value =>
    first(value) ?? second(value)

/** Reads a list. Leaves out entries of the wrong type. */
export const listOf =
  <T>(entry: Reader<T>): Reader<T[]> =>
  value =>
    Array.isArray(value) ? value.map(entry).filter(found => found !== undefined) : undefined

/** Reads a record with arbitrary keys. To get a member, use `entry` of @app/resources, which ignores inherited properties. */
export const mapOf =
  <T>(member: Reader<T>): Reader<Record<string, T>> =>
  value => {
    if (!isRecord(value)) return undefined
    const members = Object.entries(value).map(([key, inner]) => [key, member(inner)] as const)
    return Object.fromEntries(members.filter(([, inner]) => inner !== undefined)) as Record<string, T>
  }

/** Reads a record without checking its members, such as props for a component. Leaves out null, which would override defaults. */
export const anyRecord: Reader<AnyRecord> = value => mapOf(anything)(value)
/** Reads a setting that may have several types. Check its type where you use it. */
export const anything: Reader<AnyValue> = value => value ?? undefined

interface Dropped {
  name: string
  /** True if the app knows the setting, but can't use its value. False if the app doesn't know the setting. */
  isKnown: boolean
}
let dropped: Dropped[] | undefined
/** Reports that a setting was ignored. Doesn't report falsy values, such as null or an empty string: they are intentional. */
export function drop(name: string, value: unknown, isKnown = true): void {
  if (value) dropped?.push({ name, isKnown })
}

function findDropped(read: () => unknown): Dropped[] {
  const found: Dropped[] = []
  dropped = found
  try {
    read()
  } finally {
    dropped = undefined
  }
  return found
}

/** Returns the names of all settings that `read` ignores: those that the app doesn't know, and those with a wrong type. */
export const findUnread = (read: () => unknown): string[] => findDropped(read).map(({ name }) => name)

/** Returns the names of the settings with a wrong type. Leaves out unknown settings, which other versions of the app may use. */
const findMisread = (read: () => unknown): string[] =>
  findDropped(read)
    .filter(({ isKnown }) => isKnown)
    .map(({ name }) => name)

/** Reads a record with the settings in `shape`. Settings in `needed` are required: if one is missing, returns undefined. */
export function recordOf<S extends Shape, N extends Shape = {}>(
  shape: S,
  needed?: N,
): Reader<Members<S> & { [Key in keyof N]: ValueOf<N[Key]> }> {
  const readers: Shape = { ...shape, ...needed }
  return value => {
    if (!isRecord(value)) return undefined
    const found: AnyRecord = {}
    // Loops over the record's settings, not over all known ones: there are many, and most records contain only a few.
    for (const key of Object.keys(value)) {
      const isKnown = Object.hasOwn(readers, key)
      const member = isKnown ? readers[key]!(value[key]) : undefined
      if (member !== undefined) found[key] = member
      else drop(key, value[key], isKnown)
    }
    return Object.keys(needed ?? {}).every(key => Object.hasOwn(found, key)) ? (found as AnyValue) : undefined
  }
}

/**
 * Caches the result, so that reading the same record again returns the same object. During development, also logs which settings
 * have wrong values.
 */
export function cachedReader<T>(name: string, read: Reader<T>): Reader<T> {
  const known = new WeakMap<object, T | undefined>()
  return value => {
    if (typeof value !== 'object' || value === null) return undefined
    if (!known.has(value)) {
      const misread = findMisread(() => known.set(value, read(value)))
      if (misread.length)
        warnDevelopers(`${name}: the defaults apply, because these settings have unusable values: ${misread.join(', ')}.`)
    }
    return known.get(value)
  }
}
