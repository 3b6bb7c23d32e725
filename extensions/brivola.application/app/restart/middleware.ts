import { splash } from '@app/device/splash'
import { priorities, setPriority } from '@app/framework'
import { hasType } from '@app/resources'
import { SET_NAVIGATION_INITIALIZED } from 'brivola.navigation/app/state'
import type { Middleware } from 'redux'
import { RESTART_APP } from '../names'
import { getAppInitQueueComplete } from '../state/selectors'
import { restartApp } from './restartApp'

/** The first screen can be seen. */
export const openInitialScreen = () => splash.hide()

const restartAppMiddleware: Middleware = () => next => action => {
  if (hasType(action, RESTART_APP)) restartApp()
  return next(action)
}

const navigationInitializedMiddleware: Middleware = store => next => action => {
  if (hasType(action, SET_NAVIGATION_INITIALIZED) && getAppInitQueueComplete(store.getState())) openInitialScreen()
  return next(action)
}

export const middleware = [
  setPriority(restartAppMiddleware, priorities.LAST),
  setPriority(navigationInitializedMiddleware, priorities.INIT),
]
