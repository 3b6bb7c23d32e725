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
  /** True if a request is in flight, or is about to be sent because the list was never loaded. */
  isBusy: boolean
  /** True if the list or its next page couldn't be loaded. `items` still contains the items that were loaded before. */
  isError: boolean
  /** True if the first load has ended, successfully or not. Before that, an empty `items` doesn't mean that there are none. */
  isInitialized: boolean
  hasMore: boolean
}

export interface ResourceList<Item> {
  /** The loaded items. Screens may filter, sort and group them. This doesn't affect paging. */
  items: Item[]
  status: ListStatus
  /** Reloads the list from its first page. Never rejects. If it fails, `status.isError` becomes true. */
  refresh: () => Promise<void>
  /** Loads the next page, if there is one. */
  next: () => Promise<void>
}

interface Source<Item, Value> {
  /** Which list to show, if the state contains several (see `keyed`). */
  key?: Id
  /**
   * Returns the action that loads the list. By default, a `collection` repeats its last request. False if the list is loaded
   * elsewhere.
   */
  load?: (() => ResourceCall | Thunk) | false
  /**
   * If true, reloads the list each time the screen is opened, even if its data is still fresh. The old items stay visible
   * meanwhile.
   */
  reloadsOnVisit?: boolean
  /** Returns the action that loads the next page. By default, follows the link in the server's response. */
  loadNext?: (list: any) => ResourceCall | Thunk
  /** If the list is only a part of the server's response, returns the list's items. */
  pick?: (value: Value) => Item[] | undefined
}

const noItems: never[] = []

/** Reads a list or response from the state, unless the selector has already done so. */
function read(source: any, state: unknown, key?: Id): any {
  const found = key === undefined ? source : entry(source, key)
  if (!found || Array.isArray(found) || !('$load' in found)) return found
  return 'ids' in found ? readList(found as Collection, state) : readAnswer(found as Answer)
}

/** True for copied lists, such as filtered ones. They have no load status, and count as loaded. */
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

/** Returns the action that loads the list. Without `load`, repeats the list's last request. */
function loadAction(value: unknown, load: Source<any, any>['load']) {
  if (load !== undefined) return load ? load() : undefined
  const { schema, tag, params } = (containerOf(value) ?? {}) as Partial<Collection>
  if (schema) return find(schema, tag, params)
  return warn('needs `load`, because its list is not a collection')
}

/**
 * Returns a list from the server with its load status. Loads the list if it was never loaded, if its data has expired, or if it
 * was invalidated. If a load fails, tries again when the customer next opens the screen or comes back to it.
 */
export function useResourceList<Item = any, Value = any>(
  select: (state: State) => Value,
  { key, load, reloadsOnVisit = false, loadNext = nextPage, pick }: Source<Item, Value> = {},
): ResourceList<Item> {
  const store = useStore<State>()
  const dispatch = useDispatch() as Dispatch
  const value = useSelector((state: State) => read(select(state), state, key))
  const latest = useRef({ value, load, loadNext })
  latest.current = { value, load, loadNext }

  const { refresh, next } = useMemo(() => {
    // Errors are ignored here, because the list's status contains them.
    const settle = async (action?: ResourceCall | Thunk) =>
      void (await Promise.resolve(action && dispatch(action)).catch(() => undefined))
    return {
      refresh: () => settle(loadAction(latest.current.value, latest.current.load)),
      next: () => settle(latest.current.loadNext(latest.current.value ?? noItems)),
    }
  }, [dispatch])

  /** Returns the latest value from the store. Since the last render, another component may have requested the same list. */
  const current = () => read(select(store.getState()), store.getState(), key)
  useLoadWhenDue(key, shouldRefresh(value), isNewVisit => {
    if (isNewVisit && hasLostStatus(value))
      warn('got a list without its status. Select the container, and filter `items` instead')
    const mustReload = reloadsOnVisit && isNewVisit && !isBusy(current())
    if (load !== false && (mustReload || shouldRefresh(current(), isNewVisit))) refresh()
  })
  useOnReturn(() => {
    if (load !== false && shouldRefresh(current(), true)) refresh()
  })

  const found = pick ? pick(value) : value
  const items = useMemo(() => (Array.isArray(found) && found.includes(null) ? found.filter(Boolean) : found), [found])
  return { items: Array.isArray(items) ? items : noItems, status: listStatus(value, load !== false), refresh, next }
}
