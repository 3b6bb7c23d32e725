import { priorities, setPriority } from '@app/framework'
import { hasType } from '@app/resources'
import type { Middleware } from 'redux'
import { RESTART_APP } from '../names'
import { restartApp } from './restartApp'

const restartAppMiddleware: Middleware = () => next => action => {
  if (hasType(action, RESTART_APP)) restartApp()
  return next(action)
}

export const middleware = setPriority(restartAppMiddleware, priorities.LAST)
