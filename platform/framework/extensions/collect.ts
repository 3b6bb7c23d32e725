import { priorityOf } from './priorities'
import type { App, Registry } from './types'

/** Returns what the extensions export under this name, by extension id. */
export function extractNamedExports<T = unknown>(extensions: Registry, name: string): Record<string, T> {
  const found: Record<string, T> = {}
  for (const [id, extension] of Object.entries(extensions)) {
    if (extension[name] !== undefined) found[id] = extension[name] as T
  }
  return found
}

/** Returns what the extensions export under this name, in one list. If an extension exports a list, its entries are added. */
export function extractFlattenedNamedExports<T = unknown>(extensions: Registry, name: string): T[] {
  return Object.values(extractNamedExports<T | T[]>(extensions, name)).flat() as T[]
}

export function assertNotEmpty(value: object, message: string): void {
  if (!Object.keys(value).length) throw new Error(message)
}

/** Returns the functions that the extensions export under this name, sorted by priority (see `setPriority`). */
export function exportsByPriority<F extends (...args: any[]) => unknown>(app: App, name: string): [extension: string, item: F][] {
  const found = Object.entries(extractNamedExports<F>(app.getExtensions(), name))
  return found.sort(([, a], [, b]) => priorityOf(a) - priorityOf(b))
}
