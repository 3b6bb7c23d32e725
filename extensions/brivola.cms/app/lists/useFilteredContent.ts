import type { Collection, ResourceCall, State, Thunk } from '@app/resources'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useMemo, useState } from 'react'
import { FILTER_ON_ICON } from 'tarvik.core-ui/app/pictures/packaged'
import { parseFilterDefinition } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { useFilterButton } from 'tarvik.vrelmont/app/lists/useFilterButton'
import { filterKey } from '../state'
import { t } from '../texts'
import type { ContentQuery } from './contentQuery'
import { useContentList, useContentQuery, useSearch } from './useContentList'

interface Source {
  lists: (state: State) => Record<string, Collection>
  /** Returns the action that loads the list. */
  load: (query: Record<string, unknown>) => ResourceCall | Thunk
  /** False if the items have no place. The app then doesn't ask for the customer's location to sort them by distance. */
  hasPlaces?: boolean
  groupId?: string | number
}

/** Returns a list narrowed by the shortcut's filters and a search. Leaves out items that have ended, such as past events. */
export function useFilteredContent<Item>({ route }: Pick<ScreenProps, 'route'>, { lists, load, hasPlaces, groupId }: Source) {
  const { shortcut } = getRouteParams({ route })
  const filterDefinition = shortcut?.settings?.filterDefinition
  const filters = useMemo(() => parseFilterDefinition(filterDefinition)?.filters ?? [], [filterDefinition])
  const [activeFilter, changeFilter] = useState<string>()
  const { searchText, setSearchText, search } = useSearch()

  const query: ContentQuery = {
    ...useContentQuery(shortcut, search, hasPlaces),
    filter: activeFilter || '{}',
    group_id: groupId || undefined,
  }
  // Waits until the filter panel has reported its initial filter. Loading earlier would load an unfiltered list.
  const isKnown = !filters.length || activeFilter !== undefined
  const list = useContentList<Item>({
    lists,
    key: isKnown ? filterKey(query) : undefined,
    query,
    load: asked => load({ ...asked, 'filter[endTime][gt]': new Date().toISOString() }),
    // A stored list may contain items that have ended since it was loaded.
    reloadsOnVisit: true,
  })
  return { list, filters, changeFilter, searchText, setSearchText, search }
}

export type FilteredContent<Item> = ReturnType<typeof useFilteredContent<Item>>

type FilterButton = Partial<Parameters<typeof useFilterButton>[1]>

/** If the shortcut has filters, adds a button for the filter panel to the navigation bar. */
export function useContentFilterButton({ navigation, route }: ScreenProps, filters: unknown[], more?: FilterButton) {
  const position = getRouteParams({ route }).shortcut?.settings?.filterPosition || 'left'
  const button = { hasFilters: filters.length > 0, text: t('filterButton'), position, closedIcon: FILTER_ON_ICON }
  return useFilterButton(navigation, { ...button, ...more })
}
