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

/**
 * Joins the kit's base theme with the app's own entries into a new record. Here lists merge by position. What only one
 * of them has is shared with the result: themes are large, and the first screen waits for them.
 */
export function mergeTheme(base: Style, union: Style): Style {
  const result = { ...base }
  for (const key of Object.keys(union)) result[key] = mergeValue(result[key], union[key])
  return result
}

function mergeValue(below: unknown, value: unknown): unknown {
  if (value === undefined) return below
  if (Array.isArray(value) && Array.isArray(below)) {
    const list = below.slice()
    value.forEach((item, index) => {
      list[index] = mergeValue(list[index], item)
    })
    return list
  }
  return isRecord(value) && isRecord(below) ? mergeTheme(below, value) : value
}
