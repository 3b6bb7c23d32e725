import type { Id } from './types'

/** Compares two ids as strings, because some responses and links contain them as strings, and others as numbers. */
export const isSameId = (a: Id | null | undefined, b: Id | null | undefined): boolean =>
  a !== undefined && a !== null && String(a) === String(b)
