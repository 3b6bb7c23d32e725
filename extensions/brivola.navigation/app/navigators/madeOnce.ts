/** One value per key for the whole run: a navigator made anew while drawing would lose every history below it. */
export function madeOnce<Value>(make: () => Value): (key: string) => Value {
  const made = new Map<string, Value>()
  return key => {
    if (!made.has(key)) made.set(key, make())
    return made.get(key)!
  }
}
