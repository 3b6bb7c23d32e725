/** Priority of an extension's hook, provider, render function or middleware. Those with lower numbers come first. */
export type Place = number

export const priorities = {
  FIRST: 0,
  INIT: 10,
  STORE: 20,
  NETWORKING: 30,
  AUTH: 40,
  NAVIGATION: 50,
  DEFAULT: 60,
  LAST: 70,
} as const satisfies Record<string, Place>

export const before = (place: Place): Place => place - 1
export const after = (place: Place): Place => place + 1

const places = new WeakMap<object, Place>()

/** Sets the priority of a function, and returns the same function. */
export function setPriority<T extends object>(item: T, place: Place): T {
  places.set(item, place)
  return item
}

export const placeOf = (item: object): Place => places.get(item) ?? priorities.DEFAULT

/** Sorts items by priority. Items with the same priority keep their order. */
export function prioritizeItems<T>(items: readonly T[]): T[] {
  return [...items].sort((a, b) => placeOf(a as object) - placeOf(b as object))
}
