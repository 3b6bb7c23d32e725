import { onlineManager, QueryClient } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'
import { invalidate } from './requests/actions'
import type { ResourceCall, Thunk } from './types'

// By default, queries wait while the device is offline. The app wants them to fail at once, so that screens can say so.
onlineManager.setEventListener(() => () => undefined)

/** Caches plain answers for as long as the app runs. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { retry: 0, gcTime: Number.POSITIVE_INFINITY, staleTime: 0 } },
})

/** Changes that make cached answers stale: the app's language, who is signed in, the customer's points. */
type Cause = 'language' | 'customer' | 'points'

type Follower = string | (() => ResourceCall | Thunk)

const followers: Record<Cause, Set<Follower>> = { language: new Set(), customer: new Set(), points: new Set() }

/**
 * Registers answers that become stale when `cause` changes. A string names a schema, or the first member of a query key. These
 * are reloaded when a screen needs them. A function makes the action that reloads data at once, for screens that can't do without
 * it. Returns a function that removes them again.
 */
export function reloadOnChange(cause: Cause, ...names: Follower[]): () => void {
  for (const name of names) followers[cause].add(name)
  return () => {
    for (const name of names) followers[cause].delete(name)
  }
}

/** Calls `load` when `cause` changes. For screens that load without `useResourceList`, which does this by itself. */
export function useOnChange(cause: Cause, load: () => unknown): void {
  const loadAgain = useEffectEvent(load)
  useEffect(() => reloadOnChange(cause, () => async () => void (await loadAgain())), [cause])
}

/** Marks everything registered with `reloadOnChange` as stale. Visible lists reload at once, hidden ones when they are next shown. */
export const announceChange =
  (cause: Cause): Thunk<void> =>
  dispatch => {
    const all = [...followers[cause]]
    for (const name of all.filter(one => typeof one === 'string')) {
      dispatch(invalidate(name))
      queryClient.invalidateQueries({ queryKey: [name] })
    }
    // These loads start after the invalidation, which would otherwise mark their answers as stale too.
    for (const load of all.filter(one => typeof one !== 'string')) Promise.resolve(dispatch(load())).catch(() => undefined)
  }
