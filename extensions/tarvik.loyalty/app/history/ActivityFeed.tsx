import { platform } from '@app/device/platform'
import { Divider, List, Screen, Text } from '@app/kit'
import { type InfiniteData, useInfiniteQuery, useQueryClient } from '@tanstack/react-query'
import { useSelector } from 'brivola.redux/app/state'
import { type ReactElement, useCallback, useMemo, useState } from 'react'
import { shallowEqual } from 'react-redux'
import { getAccessToken, getPropsFromSettings } from 'tarvik.auth/app/state/selectors'
import { ListFooterIndicator, RefreshControl } from 'tarvik.vrelmont/app/lists/RefreshControl'
import { LoadFailure } from '../LoadFailure'
import { LOYALTY_QUERY_KEYS } from '../names'
import { t } from '../texts'
import { ActivityFeedItem, type ActivityFeedItemStyle } from './ActivityFeedItem'
import { type Activity, type ActivityPage, fetchActivities, fetchNextActivitiesPage } from './activities'

interface ActivityFeedProps {
  renderHeaderComponent?: ReactElement | (() => ReactElement | null)
  /** Above 0, points show as money. */
  conversionRatio?: number
  queryParams?: Record<string, unknown>
  /** Loads the first page. */
  fetchFunction?: typeof fetchActivities
  style?: ActivityFeedItemStyle
  testID?: string
}

type Pages = InfiniteData<ActivityPage, string | undefined>
const noParams = {}
const Line = () => <Divider styleName="line" style={{ marginHorizontal: 15 }} />

function useActivities(queryParams: Record<string, unknown>, fetchFunction: typeof fetchActivities) {
  const accessToken = useSelector(getAccessToken)
  const client = useQueryClient()
  const queryKey = [LOYALTY_QUERY_KEYS.ACTIVITIES, queryParams]
  const [isReloading, setReloading] = useState(false)
  const query = useInfiniteQuery<ActivityPage, Error, Pages, unknown[], string | undefined>({
    queryKey,
    queryFn: ({ pageParam }) =>
      pageParam ? fetchNextActivitiesPage(accessToken, pageParam) : fetchFunction(accessToken, queryParams),
    initialPageParam: undefined,
    getNextPageParam: last => last.next || undefined,
  })
  const pages = query.data?.pages
  const activities = useMemo(() => pages?.flatMap(({ results }) => results) ?? [], [pages])

  /** One request, however far the customer has scrolled: the other pages are loaded again when he gets there. */
  async function reload() {
    if (query.isFetching || isReloading) return
    setReloading(true)
    try {
      const first = await fetchFunction(accessToken, queryParams)
      client.setQueryData<Pages>(queryKey, { pages: [first], pageParams: [undefined] })
    } catch {
      // What was loaded stays; without anything the query itself shows the failure.
      if (!activities.length) await query.refetch()
    } finally {
      setReloading(false)
    }
  }
  return { ...query, activities, isReloading, reload }
}

/** In a browser the button that loads anew would cover the first date. */
const belowRefreshButton = platform.browser ? { paddingTop: 40 } : undefined

/** The customer's history, page by page. */
export function ActivityFeed(props: ActivityFeedProps) {
  const { conversionRatio = 0, queryParams = noParams, fetchFunction = fetchActivities, testID = 'ActivityFeed', style } = props
  const feed = useActivities(queryParams, fetchFunction)
  const isRunning = feed.isFetching || feed.isReloading

  const renderItem = useCallback(
    ({ item }: { item: Activity }) => <ActivityFeedItem item={item} conversionRatio={conversionRatio} style={style} />,
    [conversionRatio, style],
  )
  return (
    <List<Activity>
      testID={testID}
      data={feed.activities}
      contentContainerStyle={belowRefreshButton}
      keyExtractor={({ uuid }: Activity) => uuid}
      renderItem={renderItem}
      maxToRenderPerBatch={2}
      windowSize={5}
      ItemSeparatorComponent={Line}
      ListHeaderComponent={props.renderHeaderComponent}
      ListFooterComponent={<ListFooterIndicator isLoading={feed.isFetchingNextPage} />}
      ListEmptyComponent={<NoActivities hasFailed={feed.isError} isLoading={isRunning} onRetry={feed.reload} />}
      onEndReachedThreshold={0.3}
      onEndReached={() => {
        if (feed.hasNextPage && !isRunning) feed.fetchNextPage()
      }}
      refreshControl={<RefreshControl refreshing={isRunning && !feed.isFetchingNextPage} onRefresh={feed.reload} />}
    />
  )
}

function NoActivities({ hasFailed, isLoading, onRetry }: { hasFailed: boolean; isLoading: boolean; onRetry: () => void }) {
  if (isLoading) return null
  if (hasFailed) return <LoadFailure testID="errorView" icon="close" onRetry={onRetry} />
  return (
    <Text testID="emptyView" styleName="h-center xl-gutter">
      {t('activityFeed.placeholder')}
    </Text>
  )
}

/** The history as a screen; the client's settings may set the feed's properties. */
export default function ActivityFeedScreen() {
  const feedProps = useSelector(state => getPropsFromSettings(state, 'activityFeedScreen')?.renderComponentProps, shallowEqual)
  return (
    <Screen>
      <ActivityFeed {...feedProps} />
    </Screen>
  )
}
