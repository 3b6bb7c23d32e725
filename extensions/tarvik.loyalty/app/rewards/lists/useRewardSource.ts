import { afterInteractions } from '@app/device/after-interactions'
import { entry, isBusy, isError, isInitialized, isValid, readList } from '@app/resources'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useRef, useState } from 'react'
import { useStore } from 'react-redux'
import type { FilterItem } from 'tarvik.vrelmont/app/lists/filterDefinition'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import type { Bounty, BountyLists } from '../../records'

type Kind = 'rewards' | 'contests'
interface LastFilter {
  text: string
  key: string
}

/** A new list starts with what the last one of its kind was filtered by, until its own filter panel reports. */
const lastFilters: Record<Kind, LastFilter> = {
  rewards: { text: '{}', key: 'filter_none' },
  contests: { text: '{}', key: 'filter_none' },
}

export interface RewardSource {
  /** The lists without filters; with them, a map of lists by filter. */
  read: (state: any) => any
  /** Makes the load; absent where the host keeps the list loaded. */
  fetch?: (query?: { filter: string }) => any
  filters: FilterItem[]
}

/** The rewards or contests of a list, and how it loads them. */
export function useRewardSource(kind: Kind, { read, fetch, filters }: RewardSource) {
  const dispatch = useDispatch()
  const store = useStore()
  const [filter, setFilter] = useState(lastFilters[kind])
  const isFiltered = filters.length > 0 && fetch !== undefined
  const data: Bounty[] | BountyLists = useSelector((state: any) =>
    isFiltered ? readList(entry(read(state), filter.key) as any, state) : read(state),
  )

  const isMounted = useRef(true)
  function loadNow(text = '{}') {
    if (!fetch) return
    if (isFiltered) {
      lastFilters[kind] = { text, key: generateFilterKey(text) }
      if (isMounted.current) setFilter(lastFilters[kind])
    }
    // A failure shows in the load status of the list.
    dispatch(isFiltered ? fetch({ filter: text }) : fetch()).catch(() => undefined)
  }
  const load = (text?: string) => void afterInteractions(() => loadNow(text))
  /** Rewards and contests come in one answer: the list that is first asks for both. */
  const loadUnlessAsked = () => void afterInteractions(() => read(store.getState()) === data && loadNow())

  // biome-ignore lint/correctness/useExhaustiveDependencies: with filters the panel's first report loads
  useEffect(() => {
    isMounted.current = true
    if (!isFiltered && (!isInitialized(data) || isError(data)) && !isBusy(data)) loadUnlessAsked()
    return () => {
      isMounted.current = false
    }
  }, [])

  return {
    data,
    isLoading: isBusy(data) || ((!isInitialized(data) || !isValid(data)) && !isError(data)),
    hasFailed: fetch !== undefined && isError(data) && !isBusy(data),
    load,
    refresh: () => load(filter.text),
  }
}
