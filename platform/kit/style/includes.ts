import { isRecord, overlay, type Style } from './merge'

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
