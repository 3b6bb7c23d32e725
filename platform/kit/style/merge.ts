/**
 * A style record. Besides style properties, it can contain variants (`.name`), styles for inner components (`brivola.ui.Text`),
 * and nested records for parts of the component.
 */
export type Style = Record<string, any>

/** Returns whether a value is a plain record, which gets merged. Elements, animated values and lists are replaced as a whole. */
export function isRecord(value: unknown): value is Style {
  if (typeof value !== 'object' || value === null) return false
  const prototype = Object.getPrototypeOf(value)
  if (prototype !== Object.prototype && prototype !== null) return false
  return !('$$typeof' in value) && !('uri' in value)
}

/**
 * Merges `over` into `under`, including nested records. In `over`, `undefined` changes nothing, `null` removes a value, and a
 * list replaces the one in `under`.
 */
export function overlay(under: Style, over: Style): Style {
  const result = { ...under }
  for (const key of Object.keys(over)) {
    const value = over[key]
    if (value === undefined) continue
    const below = result[key]
    result[key] = isRecord(value) && isRecord(below) ? overlay(below, value) : value
  }
  return result
}

/** Under this key, a style entry lists other entries to include. Its own values override the included ones. */
export const include = '[include]'

const expandedEntries = new WeakMap<Style, Map<string, Style>>()

/** Returns a style entry, merged with the entries that it includes. Returns an empty record if the entry doesn't exist. */
export function entryOf(appStyle: Style, name: string): Style {
  return entry(appStyle, name, [])
}

/** Entries are merged when they are first used, because they may include others that are registered later. */
function entry(appStyle: Style, name: string, path: string[]): Style {
  const known = expandedEntries.get(appStyle) ?? new Map<string, Style>()
  expandedEntries.set(appStyle, known)
  const done = known.get(name)
  if (done) return done

  if (path.includes(name)) throw new Error(`Circular includes of style entries: ${[...path, name].join(' > ')}`)
  const record = Object.hasOwn(appStyle, name) ? appStyle[name] : undefined
  if (!record && path.length) console.warn(`The style entry "${path.at(-1)}" includes "${name}", which does not exist.`)
  const expanded = isRecord(record) ? expand(appStyle, record, [...path, name]) : {}
  known.set(name, expanded)
  return expanded
}

function expand(appStyle: Style, record: Style, path: string[]): Style {
  const result: Style = {}
  for (const key of Object.keys(record)) {
    if (key !== include) result[key] = isRecord(record[key]) ? expand(appStyle, record[key], path) : record[key]
  }
  const names: string[] = record[include] ?? []
  if (!names.length) return result
  return overlay(
    names.reduce((under, name) => overlay(under, entry(appStyle, name, path)), {}),
    result,
  )
}
