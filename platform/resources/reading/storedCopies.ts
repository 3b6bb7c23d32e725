import { isExpired } from './loadStatus'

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

/** A slice without the keyed containers whose time is over. */
export function dropExpired<S extends object>(slice: S): S {
  const entries = Object.entries(slice).map(([key, member]) => {
    if (!isRecord(member) || '$load' in member) return [key, member]
    return [key, Object.fromEntries(Object.entries(member).filter(([, inner]) => !isRecord(inner) || !isExpired(inner)))]
  })
  return Object.fromEntries(entries) as S
}
