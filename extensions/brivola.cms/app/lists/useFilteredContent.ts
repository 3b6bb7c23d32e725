import type { Collection, ResourceCall, State, Thunk } from '@app/resources'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { FILTER_ON_ICON } from 'tarvik.core-ui/app/pictures/packaged'
import { parseFilterDefinition } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { useFilterButton } from 'tarvik.vrelmont/app/lists/useFilterButton'
import { filterKey, getScreenState, setScreenState } from '../state'
import { t } from '../texts'
import type { ContentQuery } from './contentQuery'
import { useContentList, useContentQuery, useSearch } from './useContentList'

interface Source {
  lists: (state: State) => Record<string, Collection>
  /** Makes the action that loads the list. */
  load: (query: Record<string, unknown>) => ResourceCall | Thunk
  /** They can be sorted by their distance. */
  hasPlaces?: boolean
  groupId?: string | number
}

/** A list that is narrowed by the shortcut's filters and a search, and leaves out what is over. */
export function useFilteredContent<Item>({ route }: Pick<ScreenProps, 'route'>, { lists, load, hasPlaces, groupId }: Source) {
  const dispatch = useDispatch()
  const { shortcut, screenId = route.name } = getRouteParams({ route })
  const filterDefinition = shortcut?.settings?.filterDefinition
  const filters = useMemo(() => parseFilterDefinition(filterDefinition)?.filters ?? [], [filterDefinition])
  const activeFilter: string | undefined = useSelector(state => getScreenState(state, screenId).activeFilter)
  const { searchText, setSearchText, search } = useSearch()

  const query: ContentQuery = {
    ...useContentQuery(shortcut, search, hasPlaces),
    filter: (filters.length > 0 && activeFilter) || '{}',
    group_id: groupId || undefined,
  }
  // The panel tells first what the list begins with.
  const isKnown = !filters.length || activeFilter !== undefined
  const list = useContentList<Item>({
    lists,
    key: isKnown ? filterKey(query) : undefined,
    query,
    load: asked => load({ ...asked, 'filter[endTime][gt]': new Date().toISOString() }),
    // What is over changes by the minute.
    isAlwaysAsked: true,
  })
  const changeFilter = (filter = '{}') => void dispatch(setScreenState(screenId, { activeFilter: filter }))
  return { list, filters, changeFilter, searchText, setSearchText }
}

export type FilteredContent<Item> = ReturnType<typeof useFilteredContent<Item>>

type FilterButton = Partial<Parameters<typeof useFilterButton>[1]>

/** The button that opens the panel, where the shortcut wants it. */
export function useContentFilterButton({ navigation, route }: ScreenProps, filters: unknown[], more?: FilterButton) {
  const position = getRouteParams({ route }).shortcut?.settings?.filterPosition || 'left'
  const button = { hasFilters: filters.length > 0, text: t('filterButton'), position, closedIcon: FILTER_ON_ICON }
  return useFilterButton(navigation, { ...button, ...more })
}
