import { type InfiniteData, type QueryClient, useInfiniteQuery, useQueryClient } from '@tanstack/react-query'
import { useMemo, useState } from 'react'
import { useOnReturn } from './reading/useOnReturn'
import type { ResourceList } from './reading/useResourceList'

export interface Page<Item> {
  results?: Item[]
  next?: string
}
export type Pages<P> = InfiniteData<P, string | undefined>

/** Removes repeated items. Pages overlap if the server's list grows between two requests. */
export const withoutRepeats = <Item extends { id?: unknown }>(items: readonly Item[]): Item[] => [
  ...new Map(items.map(item => [String(item.id), item])).values(),
]

/** Puts a newly loaded first page on top of a list that shows its newest items first. Items already loaded below it stay. */
function onTopOf<P extends Page<any>>(held: Pages<P>, first: P): Pages<P> {
  const all = held.pages.flatMap(page => page.results ?? [])
  const last = first.results?.at(-1)
  const at = last ? all.findIndex(item => item?.id === last.id) : -1
  const older = new Set(at < 0 ? [] : all.slice(at + 1))
  const pages = held.pages.map(page => ({ ...page, results: page.results?.filter(item => older.has(item)) }))
  const kept = [first, ...pages.filter(page => page.results?.length)]
  return { pages: kept, pageParams: kept.map(() => undefined) }
}

interface PagedQuery<P> {
  queryKey: readonly unknown[]
  /** Loads the first page, or the page at this address. */
  fetchPage: (address?: string) => Promise<P>
  /** False if the screen decides when to reload. */
  refetchOnMount?: boolean
  /**
   * True if new items only appear at the top. A refresh then keeps the other loaded pages, and with them the customer's place in
   * the list.
   */
  isNewestFirst?: boolean
  /** False until the parameters of the request are known. */
  enabled?: boolean
}

/**
 * Reloads only the first page, however far the customer has scrolled. Later pages stay, or are loaded again when the customer
 * scrolls there.
 */
export async function refreshPages<P extends Page<any>>(
  client: QueryClient,
  { queryKey, fetchPage, isNewestFirst }: PagedQuery<P>,
): Promise<void> {
  const changedAt = () => client.getQueryState(queryKey)?.dataUpdatedAt
  await client.cancelQueries({ queryKey })
  const before = changedAt()
  const first = await fetchPage()
  // The list has changed during the request, so this answer may contain deleted items.
  if (changedAt() !== before) return
  const alone = { pages: [first], pageParams: [undefined] }
  client.setQueryData<Pages<P>>(queryKey, held => (isNewestFirst && held ? onTopOf(held, first) : alone))
}

/**
 * Reads a paged list from the query cache. Returns the same shape as `useResourceList`, so that both are drawn and paged alike.
 */
export function usePagedQuery<Item, P extends Page<Item> = Page<Item>>({
  queryKey,
  fetchPage,
  refetchOnMount,
  isNewestFirst = false,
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

  async function refresh() {
    if (isReloading) return
    setReloading(true)
    try {
      await refreshPages(client, { queryKey, fetchPage, isNewestFirst })
    } catch {
      // Loaded items stay. Without any, the query itself must show the failure.
      if (!items.length) await query.refetch()
    } finally {
      setReloading(false)
    }
  }

  const isBusy = query.isFetching || isReloading
  useOnReturn(() => {
    if (refetchOnMount !== false && query.isError && !isBusy) refresh()
  })
  return {
    items,
    status: { isBusy, isError: query.isError, isInitialized: query.isFetched, hasMore: query.hasNextPage },
    refresh,
    next: async () => {
      if (query.hasNextPage && !isBusy) await query.fetchNextPage()
    },
  }
}
