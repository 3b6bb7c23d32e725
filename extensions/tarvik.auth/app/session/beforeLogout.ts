import { before, priorities, setPriority } from '@app/framework'
import { hasType, kindOf, type State } from '@app/resources'
import type { Middleware } from 'redux'
import { LOGOUT } from '../state/actions'

const LIMIT_MS = 3000

/**
 * Runs a task that must not stop the app. If it fails, that is only logged. If it takes longer than 3 s, the app continues
 * without it.
 */
export async function attempt(what: string, task: () => unknown): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const limit = new Promise((_, reject) => {
    timer = setTimeout(() => reject(Object.assign(new Error('It takes too long'), { code: 'timeout' })), LIMIT_MS)
  })
  try {
    await Promise.race([task(), limit])
  } catch (error) {
    console.warn(`${what}:`, kindOf(error))
  } finally {
    clearTimeout(timer)
  }
}

interface Options {
  /** The task starts before actions of these types. Default: only the logout. */
  types?: string[]
  /** If this returns false, the task is skipped. */
  isDue?: () => boolean
}

const tasks: Promise<void>[] = []
/** Resolves when the tasks of all extensions have ended, after 3 s at the latest. */
export const tasksEnded = () => Promise.all(tasks)

/**
 * Returns a middleware that runs an extension's task before the customer is signed out. All tasks start at once, because the
 * customer may close the app during the logout. They can still send requests for the customer, but the stored session and state
 * are already being removed. A task can't prevent the logout, which continues after 3 s at the latest.
 */
export function beforeLogout(failure: string, task: (state: State) => unknown, options: Options = {}): Middleware {
  const { types = [LOGOUT], isDue = () => true } = options
  const middleware: Middleware =
    ({ getState }) =>
    next =>
    action => {
      if (hasType(action, ...types) && isDue()) tasks.push(attempt(failure, () => task(getState())))
      return next(action)
    }
  return setPriority(middleware, before(priorities.AUTH))
}
