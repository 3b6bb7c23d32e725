import type { Id } from '../records'

/** Links bring ids as texts, lists as numbers. */
export const isSameId = (a: Id | undefined, b: Id | undefined): boolean =>
  a !== undefined && b !== undefined && String(a) === String(b)
