import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { bindStyle, getFontStyles, type StyleOf, Text, View } from '@app/kit'
import { hasOnlyFailed } from '@app/resources'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { MissingPart } from 'brivola.application/app/LoadFailure'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useCallback, useMemo } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { formatNumberWithLocale, formatTime } from 'tarvik.vrelmont/app/texts/formats'
import { ext } from '../names'
import { RowsOfPage } from '../RowsOfPage'
import { PointPoolType } from '../records'
import { fetchActivityFeed } from '../state/requests'
import { getActivityFeed } from '../state/selectors'
import { t } from '../texts'
import { type Activity, ActivityClass, asCount, timeOf } from './activities'
import { getPointsText, shopOf } from './HistoryItem'

interface Entry extends Partial<Activity> {
  uuid: string
  /** Text that replaces the number of points. */
  pointsText?: string
}

interface ActivityFeedProps extends TreeComponentProps {
  /** Adds an entry with the current balance at the top, and one with zero points at the bottom. */
  shouldInjectHeadAndTailElements?: boolean
  shouldRenderImage?: boolean
}

const idOf = ({ uuid }: Entry) => uuid
const end = (uuid: string, points = 0): Entry => ({
  uuid,
  activity_code: 'HEAD_TAIL',
  pointsText: formatNumberWithLocale(points),
})

export function getAmountText(entry: Entry): string {
  const { pointsText, activity_class, point_pool_type, points } = entry
  if (pointsText) return pointsText
  if (activity_class === ActivityClass.NO_POINTS) return ''
  if (point_pool_type === PointPoolType.STAMP_CARD || shopOf(entry)) return getPointsText(entry)
  const key = activity_class === ActivityClass.POINTS_PLUS ? 'activityFeed.positivePoints' : 'activityFeed.negativePoints'
  return t(key, { count: asCount(points ?? 0) })
}

/** Shows the history of the customer's points as a timeline, from the current balance at the top back to zero. */
export const ActivityFeedComponent = bindStyle(ext('ActivityFeedComponent'))<ActivityFeedProps>(props => {
  const { shouldInjectHeadAndTailElements: hasEnds = true, shouldRenderImage = true, componentMounted, tryAgain, style } = props
  const { testID = 'activityFeed' } = props
  const dispatch = useDispatch()
  const activities: Entry[] = useSelector(getActivityFeed)
  const { points } = useSelector(getCustomerRelationship)
  const func = () => dispatch(fetchActivityFeed())
  useTreeDependencies(componentMounted, { name: 'fetchActivityFeed', func, showsPoints: true })

  const entries = useMemo(
    () => (hasEnds ? [end('head_item', points), ...activities, end('tail_item')] : activities),
    [hasEnds, points, activities],
  )
  const last = entries.length - 1
  const renderRow = useCallback(
    (entry: Entry, index: number) => (
      <Item {...{ entry, style, shouldRenderImage }} isFirst={index === 0} isLast={index === last} />
    ),
    [style, shouldRenderImage, last],
  )
  if (hasOnlyFailed(activities)) return <MissingPart data={activities} tryAgain={tryAgain} />
  return (
    <View testID={testID || undefined} style={style.container}>
      <RowsOfPage items={entries} keyOf={idOf} renderRow={renderRow} />
    </View>
  )
})

interface ItemProps {
  entry: Entry
  isFirst: boolean
  isLast: boolean
  shouldRenderImage: boolean
  style: StyleOf<'tarvik.loyalty.ActivityFeedComponent'>
}

const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }
const unseen = { backgroundColor: 'transparent' }

function Item({ entry, isFirst, isLast, shouldRenderImage, style }: ItemProps) {
  const { activity_code: code, created, message } = entry
  const amount = { ...style.pointsText, ...(isFirst && style.highlightedText) }
  const font = amount.fontFamily ? getFontStyles(amount.fontFamily, amount.fontWeight) : undefined
  return (
    <View testID={`activityFeed.${entry.uuid}`} style={style.itemContainer}>
      {shouldRenderImage && (
        <View style={{ alignSelf: 'stretch', ...style.imageWrapper }}>
          <View style={{ ...style.imageSeparator, ...(isFirst && unseen) }} />
          <VrelIcon
            iconName={`activity_${code?.toLowerCase()}`}
            defaultIcon="circle"
            height={style.image?.height}
            style={{ imageIconStyle: style.image, iconStyle: { color: style.image?.tintColor } }}
          />
          <View style={{ ...style.imageSeparator, ...(isLast && unseen) }} />
        </View>
      )}
      <View style={style.contentWrapper}>
        <View style={row}>
          <Text style={{ ...amount, ...font }}>{getAmountText(entry)}</Text>
          {created ? <Text style={style.dateText}>{formatTime(timeOf({ created }), 'date')}</Text> : null}
        </View>
        {message ? (
          <Text numberOfLines={3} style={style.messageText}>
            {message}
          </Text>
        ) : null}
      </View>
    </View>
  )
}
