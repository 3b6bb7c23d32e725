import type { Id } from '../types'

/** One segment of a path. Nothing, "." and ".." would lead to another address than the one meant. */
export function segment(value: unknown): string {
  const text = value === null || value === undefined ? '' : String(value)
  if (text === '' || text === '.' || text === '..') throw new Error(`"${text}" can't be part of a path.`)
  return encodeURIComponent(text)
}

/** A request path with ids or codes in it: path`/clients/${id}/forms/`. */
export const path = (texts: TemplateStringsArray, ...values: Id[]): string =>
  texts.reduce((whole, text, i) => whole + segment(values[i - 1]) + text)
