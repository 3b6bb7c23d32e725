import { type InfiniteData, type QueryClient, useInfiniteQuery, useQueryClient } from '@tanstack/react-query'
import { useMemo, useState } from 'react'
import type { ResourceList } from './reading/useResourceList'
import { useSeenAgain } from './reading/useSeenAgain'

export interface Page<Item> {
  results?: Item[]
  /** Address of the following page. */
  next?: string
}
export type Pages<P> = InfiniteData<P, string | undefined>

/** Each item once, where it stands first: pages that moved on the server bring one twice. */
export const withoutRepeats = <Item extends { id?: unknown }>(items: readonly Item[]): Item[] => [
  ...new Map(items.map(item => [String(item.id), item])).values(),
]

/** What a list with its newest items first holds after a look for new ones: all that was loaded below them stays. */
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
  /** The first page without an address, else the page behind it. */
  fetchPage: (address?: string) => Promise<P>
  /** False where the screen itself says when to look again. */
  refetchOnMount?: boolean
  /** The list can be refreshed wherever the customer stands in it: he keeps his place. */
  isNewestFirst?: boolean
  /** False until it is known what to ask for. */
  enabled?: boolean
}

/** One request, however far the customer has scrolled: the other pages are loaded again when he gets there, or stay. */
export async function refreshPages<P extends Page<any>>(
  client: QueryClient,
  { queryKey, fetchPage, isNewestFirst }: PagedQuery<P>,
): Promise<void> {
  const changedAt = () => client.getQueryState(queryKey)?.dataUpdatedAt
  await client.cancelQueries({ queryKey })
  const before = changedAt()
  const first = await fetchPage()
  // What was deleted meanwhile is still in this answer.
  if (changedAt() !== before) return
  const alone = { pages: [first], pageParams: [undefined] }
  client.setQueryData<Pages<P>>(queryKey, held => (isNewestFirst && held ? onTopOf(held, first) : alone))
}

/** A list that lies in the query cache, in the form that `useResourceList` gives: one way to draw and page both. */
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
      // What was loaded stays; without anything the query itself shows the failure.
      if (!items.length) await query.refetch()
    } finally {
      setReloading(false)
    }
  }

  const isBusy = query.isFetching || isReloading
  useSeenAgain(() => refetchOnMount !== false && query.isError && !isBusy && refresh())
  return {
    items,
    status: { isBusy, isError: query.isError, isInitialized: query.isFetched, hasMore: query.hasNextPage },
    refresh,
    next: async () => void (query.hasNextPage && !isBusy && (await query.fetchNextPage())),
  }
}
