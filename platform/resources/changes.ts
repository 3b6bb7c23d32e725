import { onlineManager, QueryClient } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'
import { invalidate } from './requests/actions'
import type { ResourceCall, Thunk } from './types'

// A request without a connection fails at once, in the browser as on phones, instead of waiting unseen.
onlineManager.setEventListener(() => () => undefined)

/** The one cache of plain answers for the whole run of the app. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { retry: 0, gcTime: Number.POSITIVE_INFINITY, staleTime: 0 } },
})

/** What many answers of the server depend on: the language of the app, who is signed in, how many points he has. */
type Cause = 'language' | 'customer' | 'points'

type Follower = string | (() => ResourceCall | Thunk)

const followers: Record<Cause, Set<Follower>> = { language: new Set(), customer: new Set(), points: new Set() }

/**
 * These answers change with it. They are named by their schema, or by the first member of their key in the query cache. What
 * screens can't do without for a moment is given by the action that loads it. The result ends it.
 */
export function follow(cause: Cause, ...names: Follower[]): () => void {
  for (const name of names) followers[cause].add(name)
  return () => {
    for (const name of names) followers[cause].delete(name)
  }
}

/** For a screen that loads by itself what `useResourceList` does not: calls back when that has changed. */
export function useChanged(cause: Cause, load: () => unknown): void {
  const loadAgain = useEffectEvent(load)
  useEffect(() => follow(cause, () => async () => void (await loadAgain())), [cause])
}

/** Has all that follows asked for again: at once where it shows, else when it shows next. */
export const changed =
  (cause: Cause): Thunk<void> =>
  dispatch => {
    const all = [...followers[cause]]
    for (const name of all.filter(one => typeof one === 'string')) {
      dispatch(invalidate(name))
      queryClient.invalidateQueries({ queryKey: [name] })
    }
    // What is asked for now must not count as asked before the change.
    for (const load of all.filter(one => typeof one !== 'string')) Promise.resolve(dispatch(load())).catch(() => undefined)
  }
