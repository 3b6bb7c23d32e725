import type { AppStore } from '@app/framework'
import type { Dispatch, State } from '@app/resources'
// biome-ignore lint/style/noRestrictedImports: this file gives the hooks their types
import { useDispatch as useAnyDispatch, useSelector as useAnySelector, useStore as useAnyStore } from 'react-redux'
import { type Action, isAction } from 'redux'

/** Returns a dispatch for actions, thunks and resource calls. Dispatching a resource call returns a promise of the response. */
export const useDispatch = useAnyDispatch as () => Dispatch

export const useSelector = useAnySelector.withTypes<State>()

/**
 * Returns the store, for reading state in event handlers. Unlike `useSelector`, this doesn't render the component when the state
 * changes.
 */
export const useStore = useAnyStore as () => AppStore

/** Returns whether the store can dispatch a value. For example, it can't dispatch a promise. */
export const isDispatchable = (value: unknown): value is Action => typeof value === 'function' || isAction(value)
