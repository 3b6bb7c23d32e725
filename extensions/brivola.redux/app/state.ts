import type { AppStore } from '@app/framework'
import type { Dispatch, State } from '@app/resources'
// biome-ignore lint/style/noRestrictedImports: here they get their types
import { useDispatch as useAnyDispatch, useSelector as useAnySelector, useStore as useAnyStore } from 'react-redux'
import { type Action, isAction } from 'redux'

/** Takes actions, thunks and resource calls; a resource call gives the promise of its answer. */
export const useDispatch = useAnyDispatch as () => Dispatch

export const useSelector = useAnySelector.withTypes<State>()

/** For what is read once, when something happens: reading it draws nothing again. */
export const useStore = useAnyStore as () => AppStore

/** For what other code gives to be dispatched: some functions do their work themselves, and give nothing or a promise. */
export const isDispatchable = (value: unknown): value is Action => typeof value === 'function' || isAction(value)
