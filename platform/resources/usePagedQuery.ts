import { type InfiniteData, useInfiniteQuery, useQueryClient } from '@tanstack/react-query'
import { useMemo, useState } from 'react'
import type { ResourceList } from './reading/useResourceList'

export interface Page<Item> {
  results?: Item[] | null
  /** Address of the following page. */
  next?: string | null
}
export type Pages<P> = InfiniteData<P, string | undefined>

interface PagedQuery<P> {
  queryKey: readonly unknown[]
  /** The first page without an address, else the page behind it. */
  fetchPage: (address?: string) => Promise<P>
  /** False where the screen itself says when to look again. */
  refetchOnMount?: boolean
  /** False until it is known what to ask for. */
  enabled?: boolean
}

/** A list that lies in the query cache, in the form that `useResourceList` gives: one way to draw and page both. */
export function usePagedQuery<Item, P extends Page<Item> = Page<Item>>({
  queryKey,
  fetchPage,
  refetchOnMount,
  enabled,
}: PagedQuery<P>): ResourceList<Item> {
  const client = useQueryClient()
  const [isReloading, setReloading] = useState(false)
  const query = useInfiniteQuery<P, Error, Pages<P>, readonly unknown[], string | undefined>({
    queryKey,
    queryFn: ({ pageParam }) => fetchPage(pageParam),
    initialPageParam: undefined,
    getNextPageParam: last => last?.next || undefined,
    refetchOnMount,
    enabled,
  })
  const pages = query.data?.pages
  const items = useMemo(
    () => pages?.flatMap(page => (Array.isArray(page?.results) ? page.results.filter(Boolean) : [])) ?? [],
    [pages],
  )

  /** One request, however far the customer has scrolled: the other pages are loaded again when he gets there. */
  async function refresh() {
    if (isReloading) return
    setReloading(true)
    const changedAt = () => client.getQueryState(queryKey)?.dataUpdatedAt
    try {
      await client.cancelQueries({ queryKey })
      const before = changedAt()
      const first = await fetchPage()
      // What was deleted meanwhile is still in this answer.
      if (changedAt() === before) client.setQueryData<Pages<P>>(queryKey, { pages: [first], pageParams: [undefined] })
    } catch {
      // What was loaded stays; without anything the query itself shows the failure.
      if (!items.length) await query.refetch()
    } finally {
      setReloading(false)
    }
  }

  const isBusy = query.isFetching || isReloading
  return {
    items,
    status: { isBusy, isError: query.isError, isInitialized: query.isFetched, hasMore: query.hasNextPage },
    refresh,
    next: async () => void (query.hasNextPage && !isBusy && (await query.fetchNextPage())),
  }
}
