import {
  type Collection,
  entry,
  isBusy,
  type ResourceCall,
  type ResourceList,
  type State,
  type Thunk,
  useOnReturn,
  useResourceList,
} from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { selectors } from 'brivola.i18n/app/state'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useCurrentLocation } from '../currentLocation'
import { type ContentQuery, contentQuery } from './contentQuery'

const SEARCH_PAUSE_MS = 500

/** Debounces the search text. Clearing the field takes effect at once. */
export function useSearch() {
  const [searchText, setSearchText] = useState('')
  const [search, setSearch] = useState('')
  useEffect(() => {
    const timer = setTimeout(() => setSearch(searchText), searchText ? SEARCH_PAUSE_MS : 0)
    return () => clearTimeout(timer)
  }, [searchText])
  return { searchText, setSearchText, search: searchText ? search : '' }
}

/** Returns the customer's position if the list is sorted by distance. */
function useNearness(sortField?: string) {
  const { currentLocation, checkPermissionStatus } = useCurrentLocation({ needsServices: false })
  const isMissing = sortField === 'location' && !currentLocation
  useEffect(() => {
    if (isMissing) void checkPermissionStatus()
  }, [isMissing, checkPermissionStatus])
  return currentLocation
}

/** Creates the query from the shortcut's settings, the search text and the customer's position. */
export function useContentQuery(shortcut: Shortcut | undefined, search?: string, hasPlaces = true): ContentQuery {
  const settings = shortcut?.settings ?? {}
  const position = useNearness(hasPlaces ? settings.sortField : undefined)
  const channelId = useSelector(selectors.getActiveChannelId)
  return contentQuery({ settings, search, position, channelId })
}

/** Reloads a list when customers return to it, if another screen has meanwhile loaded it in a different order. */
export function useKeptOrder(list: ResourceList<unknown>, getStored: () => Collection | undefined, sort: unknown): void {
  useOnReturn(() => {
    const stored = getStored()
    if (stored && !isBusy(stored) && stored.params.query?.sort !== sort) void list.refresh()
  })
}

interface ListOptions {
  /** Returns the stored lists by key. */
  lists: (state: State) => Record<string, Collection>
  /** The key of the list to show. Undefined until the screen knows what to load. */
  key: string | undefined
  query: ContentQuery
  /** Returns the action that loads the list. */
  load: (query: ContentQuery) => ResourceCall | Thunk
  /** Loads the list whenever the screen opens, even if the stored one is fresh. */
  reloadsOnVisit?: boolean
}

const NOTHING_YET = 'waiting'

/** Returns a list of content. Reloads it when its key, its sort order or the customer's position changes. */
export function useContentList<Item>({ lists, key, query, load, reloadsOnVisit = false }: ListOptions) {
  const store = useStore()
  const version = JSON.stringify([key, query.sort, query.latitude, query.longitude])
  const requestedVersion = useRef<string>(undefined)
  const list = useResourceList<Item>(lists, {
    key: key ?? NOTHING_YET,
    reloadsOnVisit,
    load:
      key !== undefined &&
      (() => {
        requestedVersion.current = version
        return load(query)
      }),
  })
  const reloadIfChanged = useEffectEvent((version: string) => {
    if (key === undefined || requestedVersion.current === version) return
    const isOpening = requestedVersion.current === undefined
    requestedVersion.current = version
    // When the screen opens, reloads only if another shortcut has stored the list in a different order.
    const known = entry(lists(store.getState()), key)?.params.query
    if (!isOpening || known?.sort !== query.sort) void list.refresh()
  })
  useEffect(() => reloadIfChanged(version), [version])
  useKeptOrder(list, () => entry(lists(store.getState()), key), query.sort)
  return list
}
