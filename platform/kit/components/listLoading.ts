import { useEffect, useRef, useState } from 'react'
import { idOf } from './ListView'

/** Asks for the next page when the end is reached: once for each length of the list, and never while it loads. */
function useNextPage(data: readonly unknown[], loading: boolean, onLoadMore?: () => void) {
  // With the first item in it, a list of another category is another one even if it is as long.
  const state = `${data.length} ${idOf(data[0])}`
  const reachedIn = useRef<string>(undefined)
  const askedIn = useRef<string>(undefined)

  const ask = () => {
    if (!onLoadMore || loading || !data.length || reachedIn.current !== state || askedIn.current === state) return
    askedIn.current = state
    onLoadMore()
  }
  // The list tells only once that its end is reached, which may have been while something was loading.
  useEffect(ask)

  return {
    onEndReached() {
      reachedIn.current = state
      ask()
    },
    /** A page that did not come is asked for again when the customer goes on scrolling. */
    tryAgain() {
      if (loading) return
      askedIn.current = undefined
      ask()
    },
    /** The same length may have further pages again. */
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

/** What a list shows and reports while it loads: after a pull at its top, else at its end. */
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
