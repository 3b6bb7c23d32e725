import { isRecord, type Style } from './merge'
import { currentVariables, withVariables } from './variables'

/** Style entries by name. Each entry is a function, so that a style is only computed when a screen needs it. */
export type Entries = Record<string, () => Style>

/** Merges the app's style entries with those of the kit. An entry is only computed when it is first read. */
export function mergeTheme(base: Entries, appEntries: Entries): Style {
  const variables = currentVariables()
  const style: Style = {}
  for (const name of Object.keys({ ...base, ...appEntries })) {
    let entry: Style | undefined
    const make = () => mergeValue(base[name]?.(), appEntries[name]?.()) as Style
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

/** Merges lists by index, unlike `overlay`, which replaces them. */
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
