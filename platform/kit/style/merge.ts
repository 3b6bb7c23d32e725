/** A style record: properties, variants (`.name`), rules for descendants (`brivola.ui.Text`), parts and plain values. */
export type Style = Record<string, any>

/** Only plain records are merged; elements, animated values, lists and picture references are values. */
export function isRecord(value: unknown): value is Style {
  if (typeof value !== 'object' || value === null) return false
  const prototype = Object.getPrototypeOf(value)
  if (prototype !== Object.prototype && prototype !== null) return false
  return !('$$typeof' in value) && !('uri' in value)
}

/** Lays `over` over `under` at every depth: `undefined` changes nothing, `null` clears, lists are replaced. */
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

/** The key of an include list: names of top-level records of the finished app style, laid beneath the record. */
export const include = '[include]'

const expandedEntries = new WeakMap<Style, Map<string, Style>>()

/** An entry of the app style with its includes expanded and its variants kept; a missing entry is an empty record. */
export function entryOf(appStyle: Style, name: string): Style {
  return entry(appStyle, name, [])
}

/** Entries may include records that a later contribution defines, so they are expanded when first used, not before. */
function entry(appStyle: Style, name: string, path: string[]): Style {
  const known = expandedEntries.get(appStyle) ?? new Map<string, Style>()
  expandedEntries.set(appStyle, known)
  const done = known.get(name)
  if (done) return done

  if (path.includes(name)) throw new Error(`Style entries include each other in a circle: ${[...path, name].join(' > ')}`)
  const record = Object.hasOwn(appStyle, name) ? appStyle[name] : undefined
  if (!record && path.length) console.warn(`The style entry "${path.at(-1)}" includes "${name}", which does not exist.`)
  const expanded = isRecord(record) ? expand(appStyle, record, [...path, name]) : {}
  known.set(name, expanded)
  return expanded
}

function expand(appStyle: Style, record: Style, path: string[]): Style {
  const own: Style = {}
  for (const key of Object.keys(record)) {
    if (key !== include) own[key] = isRecord(record[key]) ? expand(appStyle, record[key], path) : record[key]
  }
  const names: string[] = record[include] ?? []
  if (!names.length) return own
  return overlay(
    names.reduce((under, name) => overlay(under, entry(appStyle, name, path)), {}),
    own,
  )
}
