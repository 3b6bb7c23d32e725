import { useEffect, useRef, useState } from 'react'
import { idOf } from './ListView'

interface Paging {
  loading: boolean
  onLoadMore?: () => void
  /** True if the screen leaves out some of the loaded items. */
  isFiltered?: boolean
  /** True if a filtered list has only a few rows. It may then never report that the customer has reached its end. */
  isShort?: boolean
}

/**
 * Requests the next page when the customer reaches the end of the list, or if a filtered list is short. Requests each page only
 * once.
 */
function useNextPage(data: readonly unknown[], { loading, onLoadMore, isFiltered, isShort }: Paging) {
  // Identifies the list that is shown. Its length isn't enough, because a different list may have the same length.
  const listKey = `${data.length} ${idOf(data[0])}`
  const endReachedFor = useRef<string>(undefined)
  const requestedFor = useRef<string>(undefined)
  const isLoadingPage = useRef(false)

  // When a filtered list is reloaded, it needs its further pages again, even if the customer doesn't scroll.
  useEffect(() => {
    if (!loading) isLoadingPage.current = false
    else if (isFiltered && !isLoadingPage.current) requestedFor.current = undefined
  }, [loading, isFiltered])

  const canRequest = onLoadMore && !loading && data.length > 0
  const isDue = () => canRequest && requestedFor.current !== listKey && (isShort || endReachedFor.current === listKey)
  const requestPage = () => {
    if (!isDue()) return
    requestedFor.current = listKey
    isLoadingPage.current = true
    onLoadMore?.()
  }
  // If the end is reached during loading, the next page is requested after a later render.
  useEffect(requestPage)

  return {
    isDue: isDue(),
    onEndReached() {
      endReachedFor.current = listKey
      requestPage()
    },
    /** Call this when the customer scrolls. Retries the next page if it failed to load. */
    tryAgain() {
      if (loading) return
      requestedFor.current = undefined
      requestPage()
    },
    /** Call this on a refresh. Otherwise, a reloaded list of the same length wouldn't load its next page again. */
    startAgain() {
      endReachedFor.current = requestedFor.current = undefined
    },
  }
}

interface Loading extends Paging {
  onRefresh?: () => void
}

/**
 * Handles refreshing and paging of a list. The loading indicator is at the top after a pull to refresh, and at the end while the
 * next page is loading (`isLoadingMore`).
 */
export function useListLoading(data: readonly unknown[], { onRefresh, ...paging }: Loading) {
  const { loading, onLoadMore } = paging
  const [isPulled, setPulled] = useState(false)
  useEffect(() => {
    if (!loading) setPulled(false)
  }, [loading])

  const loadMore = () => {
    setPulled(false)
    onLoadMore?.()
  }
  const nextPage = useNextPage(data, { ...paging, onLoadMore: onLoadMore && loadMore })
  const refresh = () => {
    setPulled(true)
    nextPage.startAgain()
    onRefresh?.()
  }
  const isBusy = loading && data.length > 0
  return {
    isLoadingMore: isBusy && !isPulled,
    /** True while an empty list may still get rows. */
    isWaiting: loading || nextPage.isDue,
    tryAgain: nextPage.tryAgain,
    handlers: { refreshing: isBusy && isPulled, onRefresh: onRefresh && refresh, onEndReached: nextPage.onEndReached },
  }
}
