import { before, priorities, setPriority } from '@app/framework'
import type { Middleware } from 'redux'
import { LOGOUT } from '../state/actions'
import { attempt } from './attempt'

/**
 * A middleware for an extension that has to end something of the customer's while he is still signed in. It can't keep
 * him signed in: the logout goes on after 3 s at the latest.
 */
export function beforeLogout(failure: string, step: (state: any) => unknown): Middleware {
  const middleware: Middleware =
    ({ getState }) =>
    next =>
    (action: any) =>
      action?.type === LOGOUT ? attempt(failure, () => step(getState())).then(() => next(action)) : next(action)
  return setPriority(middleware, before(priorities.AUTH))
}
