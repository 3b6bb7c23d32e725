import { type InfiniteData, keepPreviousData, type QueryClient, useInfiniteQuery, useQueryClient } from '@tanstack/react-query'
import { useMemo, useState } from 'react'
import { useOnReturn } from './reading/useOnReturn'
import type { ResourceList } from './reading/useResourceList'

export interface Page<Item> {
  results?: Item[]
  next?: string
}
export type Pages<P> = InfiniteData<P, string | undefined>

interface Identified {
  id?: unknown
  uuid?: unknown
}

const idOf = (item?: Identified) => item?.uuid ?? item?.id

/** Removes items that appear twice. That happens if the server's list has grown between the requests for two pages. */
export const withoutRepeats = <Item extends Identified>(items: readonly Item[]): Item[] => [
  ...new Map(items.map((item, index) => [String(idOf(item) ?? `without id ${index}`), item])).values(),
]

/** Replaces the top of a loaded list with a newly loaded first page. Keeps the older items that were loaded below it. */
function replaceTop<P extends Page<any>>(loaded: Pages<P>, first: P): Pages<P> {
  const all = loaded.pages.flatMap(page => page.results ?? [])
  const last = idOf(first.results?.at(-1))
  const at = last === undefined ? -1 : all.findIndex(item => idOf(item) === last)
  const older = new Set(at < 0 ? [] : all.slice(at + 1))
  const pages = loaded.pages.map(page => ({ ...page, results: page.results?.filter(item => older.has(item)) }))
  const kept = [first, ...pages.filter(page => page.results?.length)]
  return { pages: kept, pageParams: kept.map(() => undefined) }
}

interface PagedQuery<P> {
  queryKey: readonly unknown[]
  /** Loads a page of the list. Without `address`, it loads the first one. */
  fetchPage: (address?: string) => Promise<P>
  /** By default, the list is reloaded whenever the screen is opened. Set this to false if the screen reloads it itself. */
  refetchOnMount?: boolean
  /** True if new items only appear at the top of the list. A refresh then only reloads the first page. */
  isNewestFirst?: boolean
  /** Set this to false to delay the first request, for example until its parameters are known. */
  enabled?: boolean
  /** If true, the items of the previous query stay until those of this one have loaded. */
  keepsItems?: boolean
}

/**
 * Reloads the first page of a list. With `isNewestFirst`, the other pages stay. Otherwise, they are removed, and load again when
 * the customer scrolls down.
 */
export async function refreshPages<P extends Page<any>>(
  client: QueryClient,
  { queryKey, fetchPage, isNewestFirst }: PagedQuery<P>,
): Promise<void> {
  const changedAt = () => client.getQueryState(queryKey)?.dataUpdatedAt
  await client.cancelQueries({ queryKey })
  const before = changedAt()
  const first = await fetchPage()
  // If the list was changed during the request, the response may still contain deleted items.
  if (changedAt() !== before) return
  const alone = { pages: [first], pageParams: [undefined] }
  client.setQueryData<Pages<P>>(queryKey, loaded => (isNewestFirst && loaded ? replaceTop(loaded, first) : alone))
}

/**
 * Loads a list with several pages, and caches it outside the store. Returns the same as `useResourceList`, so that screens can
 * use both alike.
 */
export function usePagedQuery<Item extends Identified, P extends Page<Item> = Page<Item>>({
  queryKey,
  fetchPage,
  refetchOnMount,
  isNewestFirst = false,
  enabled,
  keepsItems = false,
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
    placeholderData: keepsItems ? keepPreviousData : undefined,
  })
  const pages = query.data?.pages
  const items = useMemo(
    () => withoutRepeats(pages?.flatMap(page => (Array.isArray(page?.results) ? page.results.filter(Boolean) : [])) ?? []),
    [pages],
  )

  async function refresh() {
    if (isReloading) return
    setReloading(true)
    try {
      await refreshPages(client, { queryKey, fetchPage, isNewestFirst })
    } catch {
      // If there are no items, or only those of the previous query, runs the query again, so that the screen can show its error.
      if (!items.length || query.isPlaceholderData) await query.refetch()
    } finally {
      setReloading(false)
    }
  }

  const isBusy = query.isFetching || isReloading
  useOnReturn(() => {
    if (refetchOnMount !== false && query.isError && !isBusy) void query.refetch()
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
