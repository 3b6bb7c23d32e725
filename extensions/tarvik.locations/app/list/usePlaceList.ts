import { type Collection, entry, find, type Id, type ResourceList, type State, useResourceList } from '@app/resources'
import { usePagedQuery } from '@app/resources/usePagedQuery'
import { useKeptOrder } from 'brivola.cms/app/lists/useContentList'
import { getScreenState, setScreenState } from 'brivola.cms/app/state'
import { useDispatch, useSelector, useStore } from 'brivola.redux/app/state'
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { parseFilterDefinition } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { generateFilterKey, generateFilterQuery } from 'tarvik.vrelmont/app/lists/filterKey'
import { useInitialFilter } from 'tarvik.vrelmont/app/lists/useFilter'
import { CATEGORIES_SCHEMA, LOCATIONS_QUERY_KEYS, PLACES_SCHEMA } from '../names'
import type { Place } from '../places'
import { fetchLocations, fetchNextLocations, type PlacesPage } from '../state/requests'
import { getLocationsState, type PlaceCategory } from '../state/state'
import { useDevicePosition } from '../useDevicePosition'
import type { ListSettings } from './listSettings'
import { type PlaceChoice, placeQuery } from './placeOrder'
import { useThrottled } from './useThrottled'

/** The minimum time between two requests while the customer types. The first request is sent at once. */
const SEARCH_PAUSE_MS = 500

/** The key of an empty list, used until the category or filter is known. */
const NOTHING_YET = 'waiting'

/**
 * Returns the categories and the selected one. The first is selected by default, and also if the customer's choice no longer
 * exists.
 */
function useCategories({ categoryId: parent, showAllCategory }: ListSettings, isNeeded: boolean, chosenId?: Id) {
  const query = { parent_category: parent, all: showAllCategory === 'yes' ? 'true' : 'false' }
  const categories = useResourceList<PlaceCategory>(state => getLocationsState(state).childCategories, {
    key: parent ?? NOTHING_YET,
    load: isNeeded && parent !== undefined && (() => find(CATEGORIES_SCHEMA, '', { query })),
  })
  const selected = categories.items.find(({ id }) => id === chosenId) ?? categories.items[0]
  return { ...categories, selected }
}

/** Returns everything that a list of places needs: places, categories or filters, search, and the customer's position. */
export function usePlaceList(settings: ListSettings, screenId: string, hasFilterPanel = true) {
  const dispatch = useDispatch()
  const { selectedCategoryId } = useSelector(state => getScreenState(state, screenId))
  const filters = useMemo(() => parseFilterDefinition(settings.filterDefinition)?.filters ?? [], [settings.filterDefinition])
  const isFiltered = filters.length > 0
  const categories = useCategories(settings, !isFiltered, selectedCategoryId)
  const [chosenFilter, changeFilter] = useState<string>()
  const initialFilter = useInitialFilter(filters)
  // Without a filter panel, customers couldn't undo a default from their profile.
  const activeFilter = hasFilterPanel ? (chosenFilter ?? initialFilter) : generateFilterQuery(filters)
  const choice: PlaceChoice = isFiltered ? { filter: activeFilter } : { category: categories.selected?.id }

  const { currentLocation, checkPermissionStatus } = useDevicePosition()
  const isByDistance = settings.sortField === 'location'
  useEffect(() => {
    if (isByDistance) void checkPermissionStatus()
  }, [isByDistance, checkPermissionStatus])

  const [searchText, setSearchText] = useState('')
  const search = useThrottled(searchText, SEARCH_PAUSE_MS)

  const isReady = (isFiltered || choice.category !== undefined) && !(isByDistance && currentLocation === undefined)
  const key = isFiltered ? generateFilterKey(activeFilter) : choice.category
  const places = usePlaces(isReady ? key : NOTHING_YET, placeQuery(choice, { ...settings, search, position: currentLocation }))
  const featuredChoice = isFiltered ? choice : { category: settings.featuredCategoryId ?? choice.category }
  const featured = useResourceList<Place>(state => getLocationsState(state).featuredPlaces, {
    key: isReady ? (isFiltered ? key : featuredChoice.category) : NOTHING_YET,
    load: isReady && (() => find(PLACES_SCHEMA, 'featured', { query: { featured: 'True', ...featuredChoice } })),
  })

  const hasNoCategories = !isFiltered && (settings.categoryId === undefined || isEmptied(categories))
  return {
    places,
    featured: featured.items,
    categories: isFiltered ? [] : categories.items,
    selectedCategory: isFiltered ? undefined : categories.selected,
    filters,
    activeFilter: isFiltered ? activeFilter : undefined,
    currentLocation,
    searchText,
    setSearchText,
    /** True if there are no categories, or they could not be loaded. Without categories, there are no places. */
    isWithoutPlaces: hasNoCategories,
    hasFailed: hasNoCategories ? categories.status.isError : places.status.isError,
    /** Also true while the categories or the customer's position are still loading. */
    isLoading: !hasNoCategories && (!isReady || places.status.isBusy),
    selectCategory: ({ id }: PlaceCategory) => void dispatch(setScreenState(screenId, { selectedCategoryId: id })),
    changeFilter,
    async refresh() {
      if (hasNoCategories) return categories.refresh()
      // Reads the position again, because the customer may have moved. If the position has changed, the list reloads.
      if (currentLocation) void checkPermissionStatus(0)
      await Promise.all([places.refresh(), featured.refresh()])
    },
  }
}

export type PlaceList = ReturnType<typeof usePlaceList>

const isEmptied = ({ items, status }: { items: unknown[]; status: { isInitialized: boolean; isBusy: boolean } }) =>
  !items.length && status.isInitialized && !status.isBusy

/** Returns the results of a search, or the places of a category or filter. Search results aren't stored for offline use. */
function usePlaces(key: Id | undefined, query: Record<string, unknown>): ResourceList<Place> {
  const isSearch = Boolean(query.search)
  const stored = useStoredPlaces(isSearch ? NOTHING_YET : key, query)
  const found = usePagedQuery<Place, PlacesPage>({
    queryKey: [LOCATIONS_QUERY_KEYS.FOUND, query],
    fetchPage: address => (address ? fetchNextLocations(address) : fetchLocations(query)),
    enabled: isSearch && key !== NOTHING_YET,
  })
  return isSearch ? found : stored
}

function useStoredPlaces(key: Id | undefined, query: Record<string, unknown>): ResourceList<Place> {
  const list = useResourceList<Place>(state => getLocationsState(state).allPlaces, {
    key,
    load: key !== NOTHING_YET && (() => find(PLACES_SCHEMA, '', { query })),
  })
  const store = useStore()
  const storedIn = (state: State): Collection | undefined => entry(getLocationsState(state).allPlaces, key)
  const loadedQuery = useSelector(state => JSON.stringify(storedIn(state)?.params.query))
  const loadIfChanged = useEffectEvent((wantedQuery: string) => {
    if (loadedQuery !== wantedQuery) void list.refresh()
  })
  const wantedQuery = JSON.stringify(query)
  const hasLoaded = loadedQuery !== undefined
  // Runs when the query changes, and after the first load, because the query may have changed meanwhile. Doesn't run each time
  // the stored list changes. Otherwise, two screens that sort the list differently would keep reloading it.
  useEffect(() => {
    if (hasLoaded) loadIfChanged(wantedQuery)
  }, [wantedQuery, hasLoaded])
  useKeptOrder(list, () => storedIn(store.getState()), query.sort)
  return list
}
