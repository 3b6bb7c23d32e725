import type { AnyRecord, AnyValue } from '@app/resources'
import { tellDevelopers } from './tellDevelopers'

/**
 * Settings come from outside: each is read by the type that is expected. Null and values of another type read as absent,
 * and so the default applies that stands where a setting is used.
 */
export type Reader<T> = (value: unknown) => T | undefined
export type ValueOf<R> = R extends Reader<infer T> ? T : never

type Shape = Record<string, Reader<AnyValue>>
/** Settings may always be missing. */
type Members<S extends Shape> = { [Key in keyof S]?: ValueOf<S[Key]> }

const ofType =
  <T>(type: string): Reader<T> =>
  value =>
    typeof value === type ? (value as T) : undefined

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

export const flag = ofType<boolean>('boolean')
export const text = ofType<string>('string')
/** Never out of a text: for numbers that could shut customers out by mistake. */
export const exactNumber: Reader<number> = value => (Number.isFinite(value) ? (value as number) : undefined)
/** Some back offices write "20" for 20. */
export const number: Reader<number> = value => exactNumber(typeof value === 'string' && value.trim() ? Number(value) : value)
/** For limits: one of 0 or less would let nothing through. */
export const positive: Reader<number> = value => {
  const found = number(value)
  return found && found > 0 ? found : undefined
}
/** Ids, and amounts that are only shown. */
export const textOrNumber: Reader<string | number> = value => text(value) ?? exactNumber(value)

export const oneOf =
  <T extends string>(...choices: T[]): Reader<T> =>
  value =>
    choices.find(choice => choice === value)

export const either =
  <A, B>(first: Reader<A>, second: Reader<B>): Reader<A | B> =>
  value =>
    first(value) ?? second(value)

/** Entries of the wrong type are left out. */
export const listOf =
  <T>(entry: Reader<T>): Reader<T[]> =>
  value =>
    Array.isArray(value) ? value.map(entry).filter(found => found !== undefined) : undefined

/** A record whose keys are the client's own: look them up with `entry` of @app/resources. */
export const mapOf =
  <T>(member: Reader<T>): Reader<Record<string, T>> =>
  value => {
    if (!isRecord(value)) return undefined
    const members = Object.entries(value).map(([key, inner]) => [key, member(inner)] as const)
    return Object.fromEntries(members.filter(([, inner]) => inner !== undefined)) as Record<string, T>
  }

/** A record that is handed on, such as the properties of a component: null would get past their defaults. */
export const anyRecord: Reader<AnyRecord> = value => mapOf(anything)(value)
/** For the few settings that come in several forms: whoever uses one looks which it is. */
export const anything: Reader<AnyValue> = value => value ?? undefined

interface Dropped {
  name: string
  /** A reader has a line for it: only its value can't be followed. */
  isKnown: boolean
}
let dropped: Dropped[] | undefined
/** What stands there as null or empty was meant to say nothing. */
export const drop = (name: string, value: unknown, isKnown = true) => void (value && dropped?.push({ name, isKnown }))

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

/** Names of the settings that `read` comes across and drops: no reader has a line for them, or they are of another type. */
export const findUnread = (read: () => unknown): string[] => findDropped(read).map(({ name }) => name)

/** Of those, the ones that this version knows with other values. Servers may have settings for other versions. */
const findMisread = (read: () => unknown): string[] =>
  findDropped(read)
    .filter(({ isKnown }) => isKnown)
    .map(({ name }) => name)

/** A record with these members. One that lacks a `needed` one makes no sense, and reads as absent. */
export function recordOf<S extends Shape, N extends Shape = {}>(
  shape: S,
  needed?: N,
): Reader<Members<S> & { [Key in keyof N]: ValueOf<N[Key]> }> {
  const readers: Shape = { ...shape, ...needed }
  return value => {
    if (!isRecord(value)) return undefined
    const found: AnyRecord = {}
    // By what is there: a shortcut names few of the many settings that it could have.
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
 * Reads each record once: the same settings give the same result, however often they are asked for. Developers hear which of
 * them this version can't follow.
 */
export function remembered<T>(name: string, read: Reader<T>): Reader<T> {
  const known = new WeakMap<object, T | undefined>()
  return value => {
    if (typeof value !== 'object' || value === null) return undefined
    if (!known.has(value)) {
      const misread = findMisread(() => known.set(value, read(value)))
      if (misread.length)
        tellDevelopers(`${name}: the usual value counts, this version can't follow that of ${misread.join(', ')}.`)
    }
    return known.get(value)
  }
}
