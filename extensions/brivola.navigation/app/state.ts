import type { State } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { TAB_BAR } from 'brivola.application/app/names'
import { getConfiguration } from 'brivola.application/app/state/selectors'
import { preventStateRehydration } from 'brivola.redux/app/preventStateRehydration'
import type { Action } from 'redux'
import { ext } from './names'

export const SET_NAVIGATION_INITIALIZED = ext('SET_NAVIGATION_INITIALIZED')

export interface NavigationState {
  navigationInitialized: boolean
}

/** Dispatched when the navigation is ready: the first screen is visible, and pending links can be opened. */
export const setNavigationInitialized = () => ({ type: SET_NAVIGATION_INITIALIZED })

export const reducer = preventStateRehydration((state: NavigationState = { navigationInitialized: false }, action: Action) =>
  action.type === SET_NAVIGATION_INITIALIZED ? { navigationInitialized: true } : state,
)

export const getNavInitialized = (state: State): boolean => state['brivola.navigation']?.navigationInitialized ?? false

/** Returns the root shortcut of the client's navigation. */
export const getFirstShortcut = (state: State): Shortcut | undefined => getConfiguration(state).navigation?.[0]

/** Returns whether the main navigation is a tab bar. The root shortcut's first screen decides that. */
export const isTabBarNavigation = (state: State): boolean => getFirstShortcut(state)?.screens?.[0]?.canonicalName === TAB_BAR
