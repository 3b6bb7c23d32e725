import { Divider, ListView, Screen, Text } from '@app/kit'
import { queryClient } from '@app/resources'
import { refreshPages, usePagedQuery } from '@app/resources/usePagedQuery'
import { getPropsFromSettings } from '@app/settings/selectors'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useOnVisit } from 'brivola.navigation/app/decorators/focus'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { type ReactElement, useCallback } from 'react'
import { shallowEqual } from 'react-redux'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import { LOYALTY_QUERY_KEYS } from '../names'
import { t } from '../texts'
import { type Activity, type ActivityPage, fetchActivities, fetchNextActivitiesPage } from './activities'
import { HistoryItem, type HistoryItemStyle } from './HistoryItem'

interface ActivityFeedProps {
  renderHeaderComponent?: ReactElement | (() => ReactElement | null)
  /** How many points are worth one euro. If above 0, amounts are shown as money instead of points. */
  conversionRatio?: number
  queryParams?: Record<string, unknown>
  /** Loads the first page of the history. */
  fetchFunction?: typeof fetchActivities
  style?: HistoryItemStyle
  testID?: string
}

const noParams = {}
const Line = () => <Divider styleName="line" style={{ marginHorizontal: 15 }} />

/** Lists the customer's history, page by page. */
export function ActivityFeed(props: ActivityFeedProps) {
  const { conversionRatio = 0, queryParams = noParams, fetchFunction = fetchActivities, testID = 'ActivityFeed', style } = props
  const { renderHeaderComponent: Header } = props
  const { getState } = useStore()
  // Read for each request, because a login reloads the list before this component has rendered with the new token.
  const token = () => getAccessToken(getState())
  const query = {
    queryKey: [LOYALTY_QUERY_KEYS.ACTIVITIES, queryParams],
    fetchPage: (address?: string): Promise<ActivityPage> =>
      address ? fetchNextActivitiesPage(token(), address) : fetchFunction(token(), queryParams),
  }
  // Not reloaded on each visit, because that would load all pages again. New entries only appear on the first one.
  const feed = usePagedQuery<Activity, ActivityPage>({ ...query, refetchOnMount: false })
  useOnVisit(() => {
    if (feed.items.length) refreshPages(queryClient, { ...query, isNewestFirst: true }).catch(() => undefined)
    else if (feed.status.isInitialized) feed.refresh()
  })
  const renderRow = useCallback(
    (item: Activity) => <HistoryItem item={item} conversionRatio={conversionRatio} style={style} />,
    [conversionRatio, style],
  )
  return (
    <ListView
      testID={testID}
      list={feed}
      renderRow={renderRow}
      maxToRenderPerBatch={2}
      windowSize={5}
      ItemSeparatorComponent={Line}
      renderHeader={() => (typeof Header === 'function' ? <Header /> : Header)}
      RefreshControl={RefreshControl}
      emptyView={<NoActivities hasFailed={feed.status.isError} onRetry={feed.refresh} />}
    />
  )
}

function NoActivities({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  if (hasFailed) return <LoadFailure testID="errorView" message={t('activityFeed.error')} onRetry={onRetry} />
  return (
    <Text testID="emptyView" styleName="h-center xl-gutter">
      {t('activityFeed.placeholder')}
    </Text>
  )
}

/** Shows the history as a screen. The client's settings can set the list's props. */
export default function ActivityFeedScreen() {
  const feedProps = useSelector(state => getPropsFromSettings(state, 'activityFeedScreen')?.renderComponentProps, shallowEqual)
  return (
    <Screen>
      <ActivityFeed {...feedProps} />
    </Screen>
  )
}
