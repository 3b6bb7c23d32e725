import { readJson } from '@app/resources'

/** Returns the path of every value in a record, at any depth. */
const pathsIn = (value: unknown): string[][] =>
  value && typeof value === 'object'
    ? Object.entries(value).flatMap(([key, inner]) => [[key], ...pathsIn(inner).map(path => [key, ...path])])
    : []

/** Returns copies of the record. In each copy, a different value is null, because servers may send null anywhere. */
export function emptied<Value extends object>(make: () => Value): [place: string, value: Value][] {
  return pathsIn(make()).map(path => {
    const value = make()
    const holder = path.slice(0, -1).reduce<any>((inner, key) => inner[key], value)
    holder[path.at(-1)!] = null
    return [path.join('.'), readJson(JSON.stringify(value)) as Value]
  })
}
