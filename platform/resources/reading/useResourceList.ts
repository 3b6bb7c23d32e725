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
import { useOnReturn } from './useOnReturn'

export interface ListStatus {
  /** A request is in flight, or the first one is about to start. */
  isBusy: boolean
  /** The last load, or the last next page, has failed. `items` still holds what was loaded before. */
  isError: boolean
  /** A load has ended, successfully or not. Until then, an empty `items` doesn't mean that there are none. */
  isInitialized: boolean
  hasMore: boolean
}

export interface ResourceList<Item> {
  /** Safe to filter, sort and group: loading and paging don't depend on this array. */
  items: Item[]
  status: ListStatus
  /** Reloads the list from its first page. Never rejects: `status` shows a failure. */
  refresh: () => Promise<void>
  /** Loads the next page, if there is one. */
  next: () => Promise<void>
}

interface Source<Item, Value> {
  /** Selects one list of a keyed container. */
  key?: Id
  /**
   * Makes the action that loads the list. Collections don't need it, because they know their request. Lists of a keyed container,
   * unregistered resources and plain answers do. `false` means that something else keeps the list loaded.
   */
  load?: (() => ResourceCall | Thunk) | false
  /** Reloads on each visit, even if the list is still fresh. The stored items are shown meanwhile. */
  isAlwaysAsked?: boolean
  /** Makes the action that loads the next page, if the default request isn't enough. */
  loadNext?: (list: any) => ResourceCall | Thunk
  /** Finds the items in an answer that isn't a list itself. */
  pick?: (value: Value) => Item[] | undefined
}

const noItems: never[] = []

/** Reads the list or answer of a container. A value that the selector has already read is returned as it is. */
function read(source: any, state: unknown, key?: Id): any {
  const found = key === undefined ? source : entry(source, key)
  if (!found || Array.isArray(found) || !('$load' in found)) return found
  return 'ids' in found ? readList(found as Collection, state) : readAnswer(found as Answer)
}

/** True for a list that the selector has filtered or mapped. It has no load status, so it can't tell when to load. */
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

/** Returns the screen's own action, or repeats the last request of the collection. */
function loadAction(value: unknown, load: Source<any, any>['load']) {
  if (load !== undefined) return load ? load() : undefined
  const { schema, tag, params } = (containerOf(value) ?? {}) as Partial<Collection>
  if (schema) return find(schema, tag, params)
  return warn('needs `load`, because its list is not a collection')
}

/**
 * Returns a list of the server's data with its load status, and keeps it loaded. Loads it if that never happened, or if it has
 * expired or was invalidated. Retries a failed load on the next visit, or when the customer comes back to the screen.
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
    // Failures are shown by the status.
    const settle = async (action?: ResourceCall | Thunk) =>
      void (await Promise.resolve(action && dispatch(action)).catch(() => undefined))
    return {
      refresh: () => settle(loadAction(latest.current.value, latest.current.load)),
      next: () => settle(latest.current.loadNext(latest.current.value ?? noItems)),
    }
  }, [dispatch])

  /** Reads the state again: another component may have requested the same list since this one was rendered. */
  const current = () => read(select(store.getState()), store.getState(), key)
  useLoadWhenDue(key, shouldRefresh(value), isNewVisit => {
    if (isNewVisit && hasLostStatus(value))
      warn('got a list without its status. Select the container, and filter `items` instead')
    const isAsked = isAlwaysAsked && isNewVisit && !isBusy(current())
    if (load !== false && (isAsked || shouldRefresh(current(), isNewVisit))) refresh()
  })
  useOnReturn(() => {
    if (load !== false && shouldRefresh(current(), true)) refresh()
  })

  const found = pick ? pick(value) : value
  const items = useMemo(() => (Array.isArray(found) && found.includes(null) ? found.filter(Boolean) : found), [found])
  return { items: Array.isArray(items) ? items : noItems, status: listStatus(value, load !== false), refresh, next }
}
