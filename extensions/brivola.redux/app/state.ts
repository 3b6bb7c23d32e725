import type { AppStore } from '@app/framework'
import type { Dispatch, State } from '@app/resources'
// biome-ignore lint/style/noRestrictedImports: this file gives the hooks their types
import { useDispatch as useAnyDispatch, useSelector as useAnySelector, useStore as useAnyStore } from 'react-redux'
import { type Action, isAction } from 'redux'

/** Returns a dispatch for actions, thunks and resource calls. Dispatching a resource call returns a promise of the response. */
export const useDispatch = useAnyDispatch as () => Dispatch

export const useSelector = useAnySelector.withTypes<State>()

/** For values that only an event handler reads. Unlike `useSelector`, it doesn't render the component again when they change. */
export const useStore = useAnyStore as () => AppStore

/** Returns whether the store can dispatch a value. The functions that shortcuts call may also return nothing or a promise. */
export const isDispatchable = (value: unknown): value is Action => typeof value === 'function' || isAction(value)
