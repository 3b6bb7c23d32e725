import { useMemo, useRef } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { find, next as nextPage } from '../requests/calls'
import { entry } from '../state/keyed'
import type { Answer, Collection, Dispatch, Id, ResourceCall, State, Thunk } from '../types'
import { isBusy, shouldRefresh } from './loadStatus'
import { readAnswer } from './readAnswer'
import { readList } from './readRecords'
import { containerOf, hasStatus, statusOf } from './status'
import { useLoadWhenDue } from './useLoadWhenDue'
import { useSeenAgain } from './useSeenAgain'

export interface ListStatus {
  /** A request runs, or the first one is about to. */
  isBusy: boolean
  /** The last load, or the last next page, has failed. What was there before stays in `items`. */
  isError: boolean
  /** A load has ended, successfully or not: only then does "no items" mean that there are none. */
  isInitialized: boolean
  /** The server has a further page. */
  hasMore: boolean
}

export interface ResourceList<Item> {
  /** To be filtered, sorted and grouped freely: what loads and pages does not look at them. */
  items: Item[]
  status: ListStatus
  /** Loads everything anew. Never rejects: a failure shows in `status`. */
  refresh: () => Promise<void>
  /** Loads the next page, if there is one. */
  next: () => Promise<void>
}

interface Source<Item, Value> {
  /** Which list of a keyed container. */
  key?: Id
  /**
   * Makes the action that loads the list. A collection knows its own; lists of a keyed container, resources without a
   * registration and other answers need it. False: somebody else keeps the list loaded.
   */
  load?: (() => ResourceCall | Thunk) | false
  /** Asks on each visit, also for a list that is still fresh: that one bridges the wait. */
  isAlwaysAsked?: boolean
  /** Makes the action that loads the next page, where the usual one lacks something. */
  loadNext?: (list: any) => ResourceCall | Thunk
  /** Where the items lie in an answer that is no list itself. */
  pick?: (value: Value) => Item[] | undefined
}

const noItems: never[] = []

/** The list or answer in a container; what a selector has read already stays as it is. */
function read(source: any, state: unknown, key?: Id): any {
  const found = key === undefined ? source : entry(source, key)
  if (!found || Array.isArray(found) || !('$load' in found)) return found
  return 'ids' in found ? readList(found as Collection, state) : readAnswer(found as Answer)
}

/** Made by `filter` or `map` before the hook saw it: when to load, and whether it has, can't be known any more. */
const hasLostStatus = (value: unknown) => Array.isArray(value) && !hasStatus(value)

function listStatus(value: unknown, isLoadedHere: boolean): ListStatus {
  const { busy, error, initialized } = statusOf(value)
  const isInitialized = initialized || hasLostStatus(value)
  return {
    isBusy: busy !== false || (isLoadedHere && !isInitialized),
    isError: error,
    isInitialized,
    hasMore: Boolean((containerOf(value) as Partial<Collection> | undefined)?.links?.next),
  }
}

function warn(problem: string): undefined {
  if (process.env.NODE_ENV !== 'production') console.warn(`useResourceList ${problem}`)
}

/** How the list is loaded: as its screen says, else as its collection was before. */
function loadAction(value: unknown, load: Source<any, any>['load']) {
  if (load !== undefined) return load ? load() : undefined
  const { schema, tag, params } = (containerOf(value) ?? {}) as Partial<Collection>
  if (schema) return find(schema, tag, params)
  return warn('needs `load` for a list that is no collection')
}

/**
 * A list of the server's data with its load status. Asks for it when it was never loaded, has expired or was invalidated,
 * and once more after a failure, on the next visit or when the customer comes back to the screen, which needs to do nothing.
 */
export function useResourceList<Item = any, Value = any>(
  select: (state: State) => Value,
  { key, load, isAlwaysAsked = false, loadNext = nextPage, pick }: Source<Item, Value> = {},
): ResourceList<Item> {
  const store = useStore<State>()
  const dispatch = useDispatch() as Dispatch
  const value = useSelector((state: State) => read(select(state), state, key))
  const latest = useRef({ value, load, loadNext })
  latest.current = { value, load, loadNext }

  const { refresh, next } = useMemo(() => {
    // A failure shows in the status.
    const settle = async (action?: ResourceCall | Thunk) =>
      void (await Promise.resolve(action && dispatch(action)).catch(() => undefined))
    return {
      refresh: () => settle(loadAction(latest.current.value, latest.current.load)),
      next: () => settle(latest.current.loadNext(latest.current.value ?? noItems)),
    }
  }, [dispatch])

  /** Another list of the same container may have asked since this one was drawn. */
  const current = () => read(select(store.getState()), store.getState(), key)
  useLoadWhenDue(key, shouldRefresh(value), isNewVisit => {
    if (isNewVisit && hasLostStatus(value)) warn('got a list without its status: select the container, then filter `items`')
    const isAsked = isAlwaysAsked && isNewVisit && !isBusy(current())
    if (load !== false && (isAsked || shouldRefresh(current(), isNewVisit))) refresh()
  })
  useSeenAgain(() => load !== false && shouldRefresh(current(), true) && refresh())

  const found = pick ? pick(value) : value
  const items = useMemo(() => (Array.isArray(found) && found.includes(null) ? found.filter(Boolean) : found), [found])
  return { items: Array.isArray(items) ? items : noItems, status: listStatus(value, load !== false), refresh, next }
}
