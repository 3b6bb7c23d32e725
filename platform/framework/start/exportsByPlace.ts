import { extractNamedExports } from '../extensions/namedExports'
import { placeOf } from '../extensions/priorities'
import type { App } from '../extensions/types'

/** The functions that the extensions export under one name, with the extension's id, by place. */
export function exportsByPlace<F extends (...args: any[]) => unknown>(app: App, name: string): [extension: string, item: F][] {
  const found = Object.entries(extractNamedExports<F>(app.getExtensions(), name))
  return found.sort(([, a], [, b]) => placeOf(a) - placeOf(b))
}
