import { getExtension } from '@app/framework'
import { type AnyProps, bindStyle, Text, View } from '@app/kit'
import { kindOf, type Thunk } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { RewardCard } from 'tarvik.core-ui/app/cards/RewardCard'
import { formatTime } from 'tarvik.vrelmont/app/texts/formats'
import { type Activity, ActivityClass, timeOf } from '../../history/activities'
import { getPointsText, hasReceipt, openReceipt, shopOf } from '../../history/HistoryItem'
import { ext } from '../../names'

interface ActivityItemProps extends AnyProps {
  item: Activity
  /** How many points are worth one euro. If above 0, amounts are shown as money instead of points. */
  conversionRatio?: number
  /** With "receipt", pressing any entry opens its receipt. */
  activityKind?: string
}

const below = { marginTop: 6 }
const titleProps = { numberOfLines: 3 }

/** Returns the text for the points that an activity has earned or cost. */
export const getActivityLine = (activity: Activity, conversionRatio?: number): string =>
  getPointsText({ ...activity, customer_relationship: { shop: { title: shopNameOf(activity) } } }, conversionRatio)

const shopNameOf = (activity: Activity) => shopOf(activity) || activity.shop?.title || ''

interface Wallet {
  openGiftCardLink?: (identifier: string) => Thunk
}

/** Returns the function that runs when an entry is pressed, or undefined if pressing it does nothing. */
function usePress(activity: Activity, activityKind: string): (() => void) | undefined {
  const dispatch = useDispatch()
  if (hasReceipt(activity) || activityKind === 'receipt') return () => openReceipt(activity)
  if (activity.activity_code !== 'WALLET_TRANSFER' || activity.activity_class !== ActivityClass.POINTS_MINUS) return undefined
  return async () => {
    const openGiftCard = getExtension<Wallet>('tarvik.digital-wallet')?.openGiftCardLink
    const identifier = activity.metadata?.identifier
    if (!openGiftCard || !identifier) return
    try {
      await dispatch(openGiftCard(identifier))
    } catch (error) {
      console.log('The gift card could not be opened', kindOf(error))
    }
  }
}

/** Shows an entry of the customer's history as a card. */
export const ActivityItem = bindStyle(ext('ActivityFeedItem'))<ActivityItemProps>(props => {
  const { item, conversionRatio, activityKind = '', style, fetchData, numberOfItems, index, ...cardProps } = props
  const onPress = usePress(item, activityKind)
  const [shopName, pointsLine] = [shopNameOf(item), getActivityLine(item, conversionRatio)]
  return (
    <RewardCard
      title={item.message}
      titleProps={titleProps}
      subtitle={formatTime(timeOf(item), 'datetimeHHmm')}
      showProgressBar={false}
      onPress={onPress}
      additionalContent={
        <>
          {shopName !== '' && <Text style={below}>{shopName}</Text>}
          {pointsLine !== '' && <Text style={below}>{pointsLine}</Text>}
        </>
      }
      right={
        onPress && (
          <View style={{ justifyContent: 'center' }}>
            <VrelIcon iconName="right-arrow" defaultIcon="right-arrow" color={style.touchableIconColor} />
          </View>
        )
      }
      style={style}
      {...cardProps}
    />
  )
})
