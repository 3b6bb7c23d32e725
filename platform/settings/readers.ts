import type { AnyRecord, AnyValue } from '@app/resources'
import { warnDevelopers } from './warnDevelopers'

/**
 * Reads a setting from outside. Returns undefined for null and for values of another type, so that the default applies. Defaults
 * are set where a setting is used.
 */
export type Reader<T> = (value: unknown) => T | undefined
export type ValueOf<R> = R extends Reader<infer T> ? T : never

type Shape = Record<string, Reader<AnyValue>>
/** Any setting may be missing. */
type Members<S extends Shape> = { [Key in keyof S]?: ValueOf<S[Key]> }

const ofType =
  <T>(type: string): Reader<T> =>
  value =>
    typeof value === type ? (value as T) : undefined

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

export const flag = ofType<boolean>('boolean')
export const text = ofType<string>('string')
/** Doesn't accept text, for numbers that could lock customers out by mistake. */
export const exactNumber: Reader<number> = value => (Number.isFinite(value) ? (value as number) : undefined)
/** Also accepts "20", because some back offices write numbers as text. */
export const number: Reader<number> = value => exactNumber(typeof value === 'string' && value.trim() ? Number(value) : value)
/** For limits, which would let nothing through if they were 0 or less. */
export const positive: Reader<number> = value => {
  const found = number(value)
  return found && found > 0 ? found : undefined
}
/** For ids, and amounts that are only shown. */
export const textOrNumber: Reader<string | number> = value => text(value) ?? exactNumber(value)

export const oneOf =
  <T extends string>(...choices: T[]): Reader<T> =>
  value =>
    choices.find(choice => choice === value)

export const either =
  <A, B>(first: Reader<A>, second: Reader<B>): Reader<A | B> =>
  value =>
    first(value) ?? second(value)

/** Leaves out entries of the wrong type. */
export const listOf =
  <T>(entry: Reader<T>): Reader<T[]> =>
  value =>
    Array.isArray(value) ? value.map(entry).filter(found => found !== undefined) : undefined

/** Reads a record whose keys the client chooses. Look them up with `entry` of @app/resources. */
export const mapOf =
  <T>(member: Reader<T>): Reader<Record<string, T>> =>
  value => {
    if (!isRecord(value)) return undefined
    const members = Object.entries(value).map(([key, inner]) => [key, member(inner)] as const)
    return Object.fromEntries(members.filter(([, inner]) => inner !== undefined)) as Record<string, T>
  }

/** Reads a record that is passed on, such as a component's props. Leaves out null, which would override default values. */
export const anyRecord: Reader<AnyRecord> = value => mapOf(anything)(value)
/** For settings that come in several types. Check the type where the setting is used. */
export const anything: Reader<AnyValue> = value => value ?? undefined

interface Dropped {
  name: string
  /** True if a reader exists for this setting, so that only its value is wrong. */
  isKnown: boolean
}
let dropped: Dropped[] | undefined
/** Notes a dropped setting. Null and empty values are intentional, so they aren't noted. */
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

/** Returns the names of settings that `read` drops because they are unknown or have the wrong type. */
export const findUnread = (read: () => unknown): string[] => findDropped(read).map(({ name }) => name)

/** Like `findUnread`, but only known settings with a wrong value. Unknown ones may be for other versions of the app. */
const findMisread = (read: () => unknown): string[] =>
  findDropped(read)
    .filter(({ isKnown }) => isKnown)
    .map(({ name }) => name)

/** Reads a record with these members. Returns undefined if one of the `needed` members is missing. */
export function recordOf<S extends Shape, N extends Shape = {}>(
  shape: S,
  needed?: N,
): Reader<Members<S> & { [Key in keyof N]: ValueOf<N[Key]> }> {
  const readers: Shape = { ...shape, ...needed }
  return value => {
    if (!isRecord(value)) return undefined
    const found: AnyRecord = {}
    // Loops over the given keys, because a shortcut sets only few of its many possible settings.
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
 * Caches the result for each record, so that the same settings give the same object. Logs settings with wrong values to
 * developers.
 */
export function remembered<T>(name: string, read: Reader<T>): Reader<T> {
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
