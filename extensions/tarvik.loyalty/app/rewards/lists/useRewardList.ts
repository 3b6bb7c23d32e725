import { type AnyValue, type State, type Thunk, useResourceList } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import type { FilterItem } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import type { Bounty, BountyLists } from '../../records'

type Kind = keyof BountyLists

/** The last filter of each kind of list. A new list uses it until its own filter panel reports a filter. */
const lastFilters: Record<Kind, { text: string; key: string }> = {
  in_shop: { text: '{}', key: 'filter_none' },
  contest: { text: '{}', key: 'filter_none' },
}

export interface RewardSource {
  /** Selects the lists, or a map of lists by filter if there are filters. */
  read: (state: State) => AnyValue
  /** Loads the list. Absent if the surrounding screen keeps it loaded. */
  fetch?: (query?: { filter: string }) => Thunk<Promise<unknown>>
  filters: FilterItem[]
}

/** Returns the rewards or contests of a list, and loads them. */
export function useRewardList(kind: Kind, { read, fetch, filters }: RewardSource) {
  const dispatch = useDispatch()
  const [filter, setFilter] = useState(lastFilters[kind])
  const isFiltered = filters.length > 0 && fetch !== undefined
  const { items, status, refresh } = useResourceList<Bounty, Bounty[] | BountyLists>(read, {
    key: isFiltered ? filter.key : undefined,
    // With filters, the first report of the filter panel starts the load.
    load: !isFiltered && fetch ? () => fetch() : false,
    pick: value => (Array.isArray(value) ? value : value?.[kind]),
  })

  function load(text = '{}') {
    if (!isFiltered) return void refresh()
    lastFilters[kind] = { text, key: generateFilterKey(text) }
    setFilter(lastFilters[kind])
    // A failure shows in the load status of the list.
    dispatch(fetch({ filter: text })).catch(() => undefined)
  }
  return {
    bounties: items,
    isLoading: status.isBusy || !status.isInitialized,
    hasFailed: fetch !== undefined && status.isError && !status.isBusy,
    load,
    refresh: () => load(filter.text),
  }
}
