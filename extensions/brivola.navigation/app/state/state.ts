import { preventStateRehydration } from 'brivola.redux/app/preventStateRehydration'
import type { Action } from 'redux'
import { ext } from '../names'

export const SET_NAVIGATION_INITIALIZED = ext('SET_NAVIGATION_INITIALIZED')

export interface NavigationState {
  navigationInitialized: boolean
}

/** The container is ready: the first screen can be seen, links that waited can be followed. */
export const setNavigationInitialized = () => ({ type: SET_NAVIGATION_INITIALIZED })

export const reducer = preventStateRehydration((state: NavigationState = { navigationInitialized: false }, action: Action) =>
  action.type === SET_NAVIGATION_INITIALIZED ? { navigationInitialized: true } : state,
)

export const getNavInitialized = (state: any): boolean => state[ext()]?.navigationInitialized ?? false
