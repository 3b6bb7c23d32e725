import { type AppStateName, appState } from '@app/device/app-state'
import { platform } from '@app/device/platform'
import { type Collection, entry, type ResourceCall, type State, type Thunk, useResourceList } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { selectors } from 'brivola.i18n/app/state'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useCurrentLocation } from '../currentLocation'
import { type ContentQuery, contentQuery } from './contentQuery'

const SEARCH_PAUSE_MS = 500

/** Typing asks the server when it pauses, emptying the field at once. */
export function useSearch() {
  const [searchText, setSearchText] = useState('')
  const [search, setSearch] = useState('')
  useEffect(() => {
    const timer = setTimeout(() => setSearch(searchText), searchText ? SEARCH_PAUSE_MS : 0)
    return () => clearTimeout(timer)
  }, [searchText])
  return { searchText, setSearchText, search: searchText ? search : '' }
}

/** Where the customer is, for lists that begin with what is near. */
function useNearness(sortField?: string) {
  const { currentLocation, checkPermissionStatus } = useCurrentLocation()
  const isMissing = sortField === 'location' && !currentLocation
  useEffect(() => {
    if (!isMissing) return
    void checkPermissionStatus()
    // On iOS he may come back from the settings, where he has allowed it.
    let before: AppStateName = appState.current()
    return appState.on(now => {
      if (platform.os === 'ios' && before === 'background' && now === 'active') void checkPermissionStatus()
      if (now !== 'inactive') before = now
    })
  }, [isMissing, checkPermissionStatus])
  return currentLocation
}

/** The part of a request that a shortcut, the search and the customer's place decide. */
export function useContentQuery(shortcut: Shortcut | undefined, search?: string, hasPlaces = true): ContentQuery {
  const settings = shortcut?.settings ?? {}
  const position = useNearness(hasPlaces ? settings.sortField : undefined)
  const channelId = useSelector(selectors.getActiveChannelId)
  return contentQuery({ settings, search, position, channelId })
}

interface Question {
  /** Where the lists lie, by key. */
  lists: (state: State) => Record<string, Collection>
  /** Which of them; nothing while it is not known what to ask for. */
  key: string | undefined
  query: ContentQuery
  /** Makes the action that loads the list. */
  load: (query: ContentQuery) => ResourceCall | Thunk
  /** Asks also for a list that is still fresh when the screen opens. */
  isAlwaysAsked?: boolean
}

const NOTHING_YET = 'waiting'

/** A list of content. It is asked for again, once, when its key, its order or the customer's place changes. */
export function useContentList<Item>({ lists, key, query, load, isAlwaysAsked = false }: Question) {
  const store = useStore()
  const question = JSON.stringify([key, query.sort, query.latitude, query.longitude])
  const asked = useRef<string>(undefined)
  const list = useResourceList<Item>(lists, {
    key: key ?? NOTHING_YET,
    isAlwaysAsked,
    load:
      key !== undefined &&
      (() => {
        asked.current = question
        return load(query)
      }),
  })
  // Once for each question, however it ends.
  const ask = useEffectEvent((question: string) => {
    if (key === undefined || asked.current === question) return
    const isOpening = asked.current === undefined
    asked.current = question
    // Another shortcut may have loaded the same list in another order.
    const known = entry(lists(store.getState()), key)?.params.query
    if (!isOpening || known?.sort !== query.sort) void list.refresh()
  })
  useEffect(() => ask(question), [question])
  return list
}
