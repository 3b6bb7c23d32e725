import { type AnyValue, type State, type Thunk, useResourceList } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import type { FilterItem } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import type { Bounty, BountyLists } from '../../records'

type Kind = keyof BountyLists

/** A new list starts with what the last one of its kind was filtered by, until its own filter panel reports. */
const lastFilters: Record<Kind, { text: string; key: string }> = {
  in_shop: { text: '{}', key: 'filter_none' },
  contest: { text: '{}', key: 'filter_none' },
}

export interface RewardSource {
  /** The lists without filters; with them, a map of lists by filter. */
  read: (state: State) => AnyValue
  /** Makes the load; absent where the host keeps the list loaded. */
  fetch?: (query?: { filter: string }) => Thunk<Promise<unknown>>
  filters: FilterItem[]
}

/** The rewards or contests of a list, and how it loads them. */
export function useRewardList(kind: Kind, { read, fetch, filters }: RewardSource) {
  const dispatch = useDispatch()
  const [filter, setFilter] = useState(lastFilters[kind])
  const isFiltered = filters.length > 0 && fetch !== undefined
  const { items, status, refresh } = useResourceList<Bounty, Bounty[] | BountyLists>(read, {
    key: isFiltered ? filter.key : undefined,
    // With filters the first report of their panel loads.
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
