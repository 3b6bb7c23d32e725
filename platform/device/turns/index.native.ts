/** The last task of each name. */
const last = new Map<string, Promise<unknown>>()

/** Runs tasks of one name one after the other. An app on a phone runs once: nobody else can come between. */
export function inTurn<Result>(name: string, task: () => Promise<Result>): Promise<Result> {
  const result = (last.get(name) ?? Promise.resolve()).then(task)
  last.set(
    name,
    result.catch(() => undefined),
  )
  return result
}
