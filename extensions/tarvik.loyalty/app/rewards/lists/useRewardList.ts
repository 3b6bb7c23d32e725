import { type AnyValue, type State, type Thunk, useResourceList } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import type { FilterItem } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import type { Bounty, BountyLists } from '../../records'

type Kind = keyof BountyLists

/** The last filters used for rewards and for contests. A new list starts with them. */
const lastFilters: Record<Kind, { text: string; key: string }> = {
  in_shop: { text: '{}', key: 'filter_none' },
  contest: { text: '{}', key: 'filter_none' },
}

export interface RewardSource {
  /** Reads the list from the store. With filters, returns a record with one list per filter. */
  read: (state: State) => AnyValue
  /** Loads the list. Undefined if the surrounding screen does that. */
  fetch?: (query?: { filter: string }) => Thunk<Promise<unknown>>
  filters: FilterItem[]
}

/** Loads the rewards or contests of a list, and returns them with their load status. */
export function useRewardList(kind: Kind, { read, fetch, filters }: RewardSource) {
  const dispatch = useDispatch()
  const [filter, setFilter] = useState(lastFilters[kind])
  const isFiltered = filters.length > 0 && fetch !== undefined
  // When the filter panel appears, it calls `load` with its default values. Until then, the filter isn't known.
  const [isFilterKnown, setFilterKnown] = useState(false)
  const { items, status, refresh } = useResourceList<Bounty, Bounty[] | BountyLists>(read, {
    key: isFiltered ? filter.key : undefined,
    load: fetch && (isFilterKnown || !isFiltered) ? () => fetch(isFiltered ? { filter: filter.text } : undefined) : false,
    pick: value => (Array.isArray(value) ? value : value?.[kind]),
  })

  function load(text = '{}'): Promise<unknown> {
    if (!isFiltered) return refresh()
    lastFilters[kind] = { text, key: generateFilterKey(text) }
    setFilter(lastFilters[kind])
    setFilterKnown(true)
    // The error is ignored here, because the list's load status contains it.
    return dispatch(fetch({ filter: text })).catch(() => undefined)
  }
  return {
    bounties: items,
    isLoading: status.isBusy || !status.isInitialized,
    hasFailed: fetch !== undefined && status.isError && !status.isBusy,
    load,
    refresh: () => load(filter.text),
  }
}
