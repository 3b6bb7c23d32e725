import { memoWithTexts } from '@app/framework'
import { bindStyle, Caption, Divider, EmptyStateView, ListView, Screen, Text, TouchableOpacity, View, variable } from '@app/kit'
import { useResourceList } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import { useTicking } from 'tarvik.vrelmont/app/device/timing'
import { ext } from '../names'
import type { PointsTransfer } from '../records'
import { fetchSendPointsList } from '../state/requests'
import { getSentPoints } from '../state/selectors'
import { t } from '../texts'
import { SendPointsForm } from './SendPointsForm'
import { getDateText, shareSendPointsLink } from './sentLinks'

const Line = () => <Divider styleName="line" />

const renderHeader = () => (
  <>
    <SendPointsForm />
    <Caption accessibilityRole="header" styleName="bold-font md-gutter">
      {t('sendPointsScreen.list.title')}
    </Caption>
    <Line />
  </>
)
const renderRow = (transfer: PointsTransfer) => <SendPointsItem item={transfer} />

/** Lets the customer send points in the form of a link, and lists the links that they have created. */
export default function SendPointsScreen() {
  const list = useResourceList<PointsTransfer>(getSentPoints, { load: fetchSendPointsList, reloadsOnVisit: true })
  // Reloads the list when the customer returns, because a friend may have accepted the points.
  useOnReturn(list.refresh)
  return (
    <Screen testID="screen.sendPoints">
      <ListView
        testID="sendPoints.list"
        list={list}
        renderHeader={renderHeader}
        renderRow={renderRow}
        ItemSeparatorComponent={Line}
        renderFooter={() => list.items.length > 0 && <Line />}
        RefreshControl={RefreshControl}
        emptyView={<NothingSent hasFailed={list.status.isError} onRetry={list.refresh} />}
      />
    </Screen>
  )
}

const NothingSent = ({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) =>
  hasFailed ? (
    <LoadFailure testID="sendPoints.error" message={t('sendPointsScreen.list.error')} onRetry={onRetry} />
  ) : (
    <EmptyStateView icon="about" message={t('sendPointsScreen.list.empty')} />
  )

const statusTexts = new Map([
  ['AVAILABLE', 'sendPointsScreen.item.status.AVAILABLE'],
  ['REDEEMED', 'sendPointsScreen.item.status.REDEEMED'],
  ['EXPIRED', 'sendPointsScreen.item.status.EXPIRED'],
] as const)

/** Shows one link. The customer can share it again while its points are available. */
const SendPointsItem = memoWithTexts(
  bindStyle(ext('SendPointsScreen'))<{ item: PointsTransfer }>(({ item, style }) => {
    const { id, points = 0, link, status = '' } = item
    const statusText = statusTexts.get(status as 'AVAILABLE')
    const dateText = useTicking(() => getDateText(item))
    const isAvailable = status === 'AVAILABLE' && Boolean(link)
    return (
      <View testID={`sendPoints.item.${id}`} styleName="horizontal v-center md-gutter">
        <Caption style={{ flex: 1 }}>{t('sendPointsScreen.item.points', { points })}</Caption>
        <View style={{ flex: 1 }}>
          {statusText && <Text>{t(statusText)}</Text>}
          {dateText !== '' && <Text>{dateText}</Text>}
        </View>
        <TouchableOpacity
          testID={`sendPoints.share.${id}`}
          accessibilityRole="button"
          accessibilityLabel={`${t('sendPointsScreen.item.share')}, ${t('sendPointsScreen.item.points', { points })}`}
          accessibilityState={{ disabled: !isAvailable }}
          disabled={!isAvailable}
          hitSlop={13}
          style={{ opacity: isAvailable ? 1 : 0.3 }}
          onPress={() => {
            if (link) shareSendPointsLink({ link, points })
          }}
        >
          <Text styleName="bold-font" style={{ color: variable('featuredColor'), ...style.shareButton }}>
            {t('sendPointsScreen.item.share')}
          </Text>
        </TouchableOpacity>
      </View>
    )
  }),
)
