/** The latest task for each name. */
const last = new Map<string, Promise<unknown>>()

/** Runs tasks with the same name one after another, never at the same time. */
export function runExclusively<Result>(name: string, task: () => Promise<Result>): Promise<Result> {
  const result = (last.get(name) ?? Promise.resolve()).then(task)
  last.set(
    name,
    result.catch(() => undefined),
  )
  return result
}
