import { isRecord, type Style } from './merge'
import { currentVariables, withVariables } from './variables'

/** Style entries by name. Each is a function, so that nobody works out the look of screens that are never opened. */
export type Entries = Record<string, () => Style>

/**
 * The app style: the app's own entries laid over those of the kit. It reads like any record, but an entry is made when it
 * is first looked up, from the theme variables that are in force now.
 */
export function mergeTheme(base: Entries, own: Entries): Style {
  const variables = currentVariables()
  const style: Style = {}
  for (const name of Object.keys({ ...base, ...own })) {
    let entry: Style | undefined
    const make = () => mergeValue(base[name]?.(), own[name]?.()) as Style
    Object.defineProperty(style, name, {
      enumerable: true,
      get: () => {
        entry ??= withVariables(variables, make)
        return entry
      },
    })
  }
  return style
}

/** Unlike the styles that are laid over each other while drawing, lists merge by position here. */
function mergeValue(below: unknown, value: unknown): unknown {
  if (value === undefined) return below
  if (Array.isArray(value) && Array.isArray(below)) {
    const list = below.slice()
    value.forEach((item, index) => {
      list[index] = mergeValue(list[index], item)
    })
    return list
  }
  if (!isRecord(value) || !isRecord(below)) return value
  const result = { ...below }
  for (const key of Object.keys(value)) result[key] = mergeValue(result[key], value[key])
  return result
}
