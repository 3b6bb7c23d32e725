import { readJson } from '@app/resources'

/** Where the record holds something, however deep. */
const pathsIn = (value: unknown): string[][] =>
  value && typeof value === 'object'
    ? Object.entries(value).flatMap(([key, inner]) => [[key], ...pathsIn(inner).map(path => [key, ...path])])
    : []

/** The record once for each thing in it, with null in that place, as it arrives from a server. */
export function emptied<Value extends object>(make: () => Value): [place: string, value: Value][] {
  return pathsIn(make()).map(path => {
    const value = make()
    const holder = path.slice(0, -1).reduce<any>((inner, key) => inner[key], value)
    holder[path.at(-1)!] = null
    return [path.join('.'), readJson(JSON.stringify(value)) as Value]
  })
}
