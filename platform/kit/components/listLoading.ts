import { useEffect, useRef, useState } from 'react'
import { idOf } from './ListView'

/** Requests the next page when the customer reaches the end of the list, but each page only once. */
function useNextPage(data: readonly unknown[], loading: boolean, onLoadMore?: () => void) {
  // Identifies the list that is shown. Its length isn't enough, because a different list may have the same length.
  const listKey = `${data.length} ${idOf(data[0])}`
  const endReachedFor = useRef<string>(undefined)
  const requestedFor = useRef<string>(undefined)

  const requestPage = () => {
    if (!onLoadMore || loading || !data.length || endReachedFor.current !== listKey || requestedFor.current === listKey) return
    requestedFor.current = listKey
    onLoadMore()
  }
  // If the end is reached during loading, the next page is requested after a later render.
  useEffect(requestPage)

  return {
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

interface Loading {
  loading: boolean
  onRefresh?: () => void
  onLoadMore?: () => void
}

/**
 * Handles refreshing and paging of a list. The loading indicator is at the top after a pull to refresh, and at the end while the
 * next page is loading (`isLoadingMore`).
 */
export function useListLoading(data: readonly unknown[], { loading, onRefresh, onLoadMore }: Loading) {
  const [isPulled, setPulled] = useState(false)
  useEffect(() => {
    if (!loading) setPulled(false)
  }, [loading])

  const loadMore = () => {
    setPulled(false)
    onLoadMore?.()
  }
  const nextPage = useNextPage(data, loading, onLoadMore && loadMore)
  const refresh = () => {
    setPulled(true)
    nextPage.startAgain()
    onRefresh?.()
  }
  const isBusy = loading && data.length > 0
  return {
    isLoadingMore: isBusy && !isPulled,
    tryAgain: nextPage.tryAgain,
    handlers: { refreshing: isBusy && isPulled, onRefresh: onRefresh && refresh, onEndReached: nextPage.onEndReached },
  }
}
