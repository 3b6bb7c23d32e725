import { useEffect, useRef, useState } from 'react'
import { idOf } from './ListView'

/** Loads the next page at the end of the list, once per list length, and not while another request is running. */
function useNextPage(data: readonly unknown[], loading: boolean, onLoadMore?: () => void) {
  // Includes the first item, to notice a different list of the same length.
  const state = `${data.length} ${idOf(data[0])}`
  const reachedIn = useRef<string>(undefined)
  const askedIn = useRef<string>(undefined)

  const ask = () => {
    if (!onLoadMore || loading || !data.length || reachedIn.current !== state || askedIn.current === state) return
    askedIn.current = state
    onLoadMore()
  }
  // The list reports only once that its end is reached, possibly during another request. So this is checked after each render.
  useEffect(ask)

  return {
    onEndReached() {
      reachedIn.current = state
      ask()
    },
    /** Retries a next page that failed to load. Called when the customer scrolls on. */
    tryAgain() {
      if (loading) return
      askedIn.current = undefined
      ask()
    },
    /** After a refresh, there may be further pages again, even if the length is the same. */
    startAgain() {
      reachedIn.current = askedIn.current = undefined
    },
  }
}

interface Loading {
  loading: boolean
  onRefresh?: () => void
  onLoadMore?: () => void
}

/** Tells whether a list loads at its top, after a pull, or at its end, and returns the props for both. */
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
