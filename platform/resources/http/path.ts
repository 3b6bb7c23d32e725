import type { Id } from '../types'

/** Encodes a value as a segment of a path. Throws for a missing value, "", "." and "..", which would lead to another address. */
export function segment(value: unknown): string {
  const text = value === null || value === undefined ? '' : String(value)
  if (text === '' || text === '.' || text === '..') throw new Error(`"${text}" can't be part of a path.`)
  return encodeURIComponent(text)
}

/** Builds the path of a request, and encodes the values in it: path`/clients/${id}/forms/`. */
export const path = (texts: TemplateStringsArray, ...values: Id[]): string =>
  texts.reduce((whole, text, i) => whole + segment(values[i - 1]) + text)
