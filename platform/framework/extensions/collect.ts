import { placeOf } from './priorities'
import type { App, Registry } from './types'

/** Extension id → its export of that name, for the extensions that have it. */
export function extractNamedExports<T = unknown>(extensions: Registry, name: string): Record<string, T> {
  const found: Record<string, T> = {}
  for (const [id, extension] of Object.entries(extensions)) {
    if (extension[name] !== undefined) found[id] = extension[name] as T
  }
  return found
}

/** One list over all extensions; an export that is a list gives its items. */
export function extractFlattenedNamedExports<T = unknown>(extensions: Registry, name: string): T[] {
  return Object.values(extractNamedExports<T | T[]>(extensions, name)).flat() as T[]
}

/** Throws the message for a record without members. */
export function assertNotEmpty(value: object, message: string): void {
  if (!Object.keys(value).length) throw new Error(message)
}

/** The functions that the extensions export under one name, with the extension's id, by place. */
export function exportsByPlace<F extends (...args: any[]) => unknown>(app: App, name: string): [extension: string, item: F][] {
  const found = Object.entries(extractNamedExports<F>(app.getExtensions(), name))
  return found.sort(([, a], [, b]) => placeOf(a) - placeOf(b))
}
