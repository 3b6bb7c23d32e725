import { before, priorities, setPriority } from '@app/framework'
import { hasType, kindOf, type State } from '@app/resources'
import type { Middleware } from 'redux'
import { LOGOUT } from '../state/actions'

const LIMIT_MS = 3000

/** For steps after which the app has to go on in any case, also when they fail or never end. */
export async function attempt(what: string, step: () => unknown): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const limit = new Promise((_, reject) => {
    timer = setTimeout(() => reject(Object.assign(new Error('It takes too long'), { code: 'timeout' })), LIMIT_MS)
  })
  try {
    await Promise.race([step(), limit])
  } catch (error) {
    console.warn(`${what}:`, kindOf(error))
  } finally {
    clearTimeout(timer)
  }
}

interface Options {
  /** The actions that wait for the step. */
  types?: string[]
  /** Without anything to end, they pass at once. */
  isDue?: () => boolean
}

/**
 * A middleware for an extension that has to end something of the customer's while he is still signed in. It can't keep
 * him signed in: the logout goes on after 3 s at the latest.
 */
export function beforeLogout(failure: string, step: (state: State) => unknown, options: Options = {}): Middleware {
  const { types = [LOGOUT], isDue = () => true } = options
  const middleware: Middleware =
    ({ getState }) =>
    next =>
    action =>
      hasType(action, ...types) && isDue() ? attempt(failure, () => step(getState())).then(() => next(action)) : next(action)
  return setPriority(middleware, before(priorities.AUTH))
}
