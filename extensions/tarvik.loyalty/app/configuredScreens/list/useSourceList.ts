import { type AnyRecord, type ResourceList, type State, shouldRefresh, useResourceList } from '@app/resources'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useCallback, useEffect, useRef } from 'react'
import type { ListQuery } from '../registries'
import { getDataSource } from './listParts'

interface SourceUse {
  dataType?: string
  /** The key under which the source stores this list. It consists of the filter and the order. */
  dataKey: string
  query: ListQuery
  /** True while the customer can see the list. Otherwise only `refresh` loads it. */
  isVisible: boolean
}

/** Loads the rows of a configured list. */
export function useSourceList({
  dataType,
  dataKey,
  query,
  isVisible,
}: SourceUse): ResourceList<AnyRecord> & { canLoad: boolean } {
  const source = getDataSource(dataType)
  const select = useCallback((state: State) => source.get(state, dataKey), [source, dataKey])
  const { fetch } = source
  const list = useResourceList<AnyRecord>(select, { load: isVisible && fetch ? () => fetch(query) : false })
  const store = useStore()
  const latest = useRef(query)
  latest.current = query
  // Reloads the list even while another screen covers it, because that screen may have changed an entry of the list.
  const refresh = useCallback(async () => {
    if (fetch) await Promise.resolve(store.dispatch(fetch(latest.current))).catch(() => undefined)
  }, [store, fetch])

  // Also retries after a failure: when the list becomes visible again, or when its filter changes.
  useEffect(() => {
    if (isVisible && fetch && shouldRefresh(select(store.getState()), true)) void refresh()
  }, [isVisible, fetch, select, store, refresh])

  const isBusy = useSelector(state => source.isLoading?.(state))
  const isError = useSelector(state => source.isError?.(state))
  const status = { ...list.status, isBusy: isBusy ?? list.status.isBusy, isError: isError ?? list.status.isError }
  return { ...list, refresh, status, canLoad: fetch !== undefined }
}
