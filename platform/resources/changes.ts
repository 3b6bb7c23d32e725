import { onlineManager, QueryClient } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'
import { invalidate } from './requests/actions'
import { invalidateListeners } from './requests/middleware'
import type { ResourceCall, Thunk } from './types'

// By default, queries wait while the device is offline. In this app, they fail at once, so that screens can tell the customer.
onlineManager.setEventListener(() => () => undefined)

/** Caches the server's responses as long as the app runs. Used for data that isn't in the store. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { retry: 0, gcTime: Number.POSITIVE_INFINITY, staleTime: 0 } },
})

// A screen may load one record of a list with `useQuery`. If its key begins with the list's schema, it reloads with the list.
invalidateListeners.add(schema => void queryClient.invalidateQueries({ queryKey: [schema] }))

/**
 * Changes after which cached data must be reloaded: another language or country, another customer, or another number of points.
 */
type Cause = 'language' | 'customer' | 'points'

type Target = string | (() => ResourceCall | Thunk)

const registered: Record<Cause, Set<Target>> = { language: new Set(), customer: new Set(), points: new Set() }

/**
 * Sets what happens when `cause` changes. A target is a schema or query key to reload, or a function whose action is dispatched.
 * After a login, all data is reloaded, so schemas and query keys needn't be registered for 'customer'.
 */
export function reloadOnChange(cause: Cause, ...targets: Target[]): () => void {
  for (const target of targets) registered[cause].add(target)
  return () => {
    for (const target of targets) registered[cause].delete(target)
  }
}

/**
 * Calls `load` each time that `announceChange` is dispatched for `cause`. Lists that `useResourceList` loads don't need this:
 * register their schema with `reloadOnChange` instead.
 */
export function useOnChange(cause: Cause, load: () => unknown): void {
  const loadAgain = useEffectEvent(load)
  useEffect(() => reloadOnChange(cause, () => async () => void (await loadAgain())), [cause])
}

/** Calls `load` with the schema each time that `invalidate` is dispatched. Lists that `useResourceList` loads don't need this. */
export function useOnInvalidate(load: (schema: string) => unknown): void {
  const loadAgain = useEffectEvent(load)
  useEffect(() => {
    const tell = (schema: string) => void loadAgain(schema)
    invalidateListeners.add(tell)
    return () => void invalidateListeners.delete(tell)
  }, [])
}

/**
 * Marks the data that `reloadOnChange` has registered for `cause` as stale, and calls the registered functions. Visible lists
 * reload at once, others when they are shown.
 */
export const announceChange =
  (cause: Cause): Thunk<void> =>
  dispatch => {
    const all = [...registered[cause]]
    for (const name of all.filter(one => typeof one === 'string')) {
      // First loads start again, because `invalidate` would keep the response to the old request.
      void queryClient.resetQueries({ queryKey: [name], type: 'active', predicate: ({ state }) => state.data === undefined })
      dispatch(invalidate(name))
    }
    // Starts these loads last, so that `invalidate` doesn't mark their new data as stale.
    for (const load of all.filter(one => typeof one !== 'string')) Promise.resolve(dispatch(load())).catch(() => undefined)
  }
