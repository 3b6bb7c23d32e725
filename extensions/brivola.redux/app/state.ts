import type { AppStore } from '@app/framework'
import type { Dispatch, State } from '@app/resources'
// biome-ignore lint/style/noRestrictedImports: here they get their types
import { useDispatch as useAnyDispatch, useSelector as useAnySelector, useStore as useAnyStore } from 'react-redux'
import { type Action, isAction } from 'redux'

/** Returns a dispatch for actions, thunks and resource calls. Dispatching a resource call returns the promise of its answer. */
export const useDispatch = useAnyDispatch as () => Dispatch

export const useSelector = useAnySelector.withTypes<State>()

/** For values that are read once, in a handler: reading them this way causes no rendering. */
export const useStore = useAnyStore as () => AppStore

/** Returns whether a value can be dispatched. Actions of other extensions may return nothing or a promise instead. */
export const isDispatchable = (value: unknown): value is Action => typeof value === 'function' || isAction(value)
