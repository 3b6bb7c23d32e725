/** Priority of an extension's hook, provider, render function or middleware. Those with lower numbers come first. */
export type Priority = number

export const priorities = {
  FIRST: 0,
  INIT: 10,
  STORE: 20,
  NETWORKING: 30,
  AUTH: 40,
  NAVIGATION: 50,
  DEFAULT: 60,
  LAST: 70,
} as const satisfies Record<string, Priority>

export const before = (priority: Priority): Priority => priority - 1
export const after = (priority: Priority): Priority => priority + 1

const itemPriorities = new WeakMap<object, Priority>()

/** Sets the priority of a function, and returns the same function. */
export function setPriority<T extends object>(item: T, priority: Priority): T {
  itemPriorities.set(item, priority)
  return item
}

export const priorityOf = (item: object): Priority => itemPriorities.get(item) ?? priorities.DEFAULT

/** Sorts items by priority. Items with the same priority keep their order. */
export function prioritizeItems<T>(items: readonly T[]): T[] {
  return [...items].sort((a, b) => priorityOf(a as object) - priorityOf(b as object))
}
