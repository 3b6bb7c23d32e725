import { hasExtension, memoWithTexts } from '@app/framework'
import { getFontStyles, type Style, Subtitle, Text, TouchableOpacity, View, variable } from '@app/kit'
import { spokenTime } from 'brivola.i18n/app/dateLocale'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import dayjs from 'dayjs'
import { useState } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { formatNumberWithLocale, formatTime } from 'tarvik.vrelmont/app/texts/formats'
import { PointPoolType } from '../records'
import { t } from '../texts'
import { type Activity, ActivityClass, asCount, timeOf } from './activities'

export interface HistoryItemStyle {
  itemWrapper?: Style
  message?: Style
  touchableIconColor?: string
}

interface HistoryItemProps {
  item: Activity
  /** How many points are worth one euro. If above 0, amounts are shown as money instead of points. */
  conversionRatio?: number
  style?: HistoryItemStyle
}

const below = { marginTop: 6 }

export function openReceipt(activity: Activity) {
  if (!hasExtension('tarvik.invoice')) {
    return console.warn('Receipts can only be shown if the build contains the extension tarvik.invoice')
  }
  NavigationStacks.openStack(NAV_APP_SCREENS_STACK, { activity, title: activity.message }, 'tarvik.invoice.ReceiptDetailsScreen')
}

function createStyles({ itemWrapper, message = {}, touchableIconColor }: HistoryItemStyle) {
  const font = message.fontFamily ? getFontStyles(message.fontFamily, message.fontWeight) : undefined
  return {
    row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 15, paddingVertical: 15, ...itemWrapper },
    message: { ...message, ...font },
    iconColor: touchableIconColor ?? variable('featuredColor'),
  }
}

export const HistoryItem = memoWithTexts(({ item, conversionRatio = 0, style = {} }: HistoryItemProps) => {
  const [styles] = useState(() => createStyles(style))
  const shopName = shopOf(item)
  const pointsText = getPointsText(item, conversionRatio)
  const created = dayjs(timeOf(item))
  const canOpen = hasReceipt(item)
  const content = (
    <>
      <View style={{ flex: 2, marginRight: 10 }}>
        <Subtitle styleName="bold-font" style={styles.message}>
          {item.message}
        </Subtitle>
        {shopName !== '' && <Text style={below}>{shopName}</Text>}
        {pointsText !== '' && <Text style={below}>{pointsText}</Text>}
      </View>
      <View style={{ flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' }}>
        <Text accessibilityLabel={spokenTime(created)} style={{ flexShrink: 1, textAlign: 'right' }}>
          {formatTime(created, 'datetimeHHmm')}
        </Text>
        {canOpen && (
          <View style={{ marginRight: -8 }}>
            <VrelIcon defaultIcon="right-arrow" color={styles.iconColor} />
          </View>
        )}
      </View>
    </>
  )
  const testID = `ActivityFeedItem.${item.uuid}`
  if (!canOpen) {
    return (
      <View accessible testID={testID} style={styles.row}>
        {content}
      </View>
    )
  }
  return (
    <TouchableOpacity accessible accessibilityRole="button" testID={testID} style={styles.row} onPress={() => openReceipt(item)}>
      {content}
    </TouchableOpacity>
  )
})

export const shopOf = ({ customer_relationship }: Partial<Activity>): string => customer_relationship?.shop?.title ?? ''

/** Returns the text for the points that an entry has earned or cost. Empty if the entry had nothing to do with points. */
export function getPointsText(activity: Partial<Activity>, conversionRatio = 0): string {
  const { activity_class, points = 0, point_pool_type } = activity
  if (activity_class === ActivityClass.NO_POINTS) return ''
  const prefix = activity_class === ActivityClass.POINTS_PLUS ? '+' : '-'
  if (conversionRatio > 0) {
    const money = formatNumberWithLocale(points / conversionRatio, { isCurrencyFormat: true, showDecimalPart: true })
    return `${prefix} ${money}`
  }
  const count = asCount(points)
  const shopName = shopOf(activity)
  if (shopName) return t('activityFeed.shopPoints', { prefix, count, shopName })
  return t(point_pool_type === PointPoolType.STAMP_CARD ? 'activityFeed.stamps' : 'activityFeed.points', { prefix, count })
}

export const hasReceipt = ({ metadata }: Activity): boolean =>
  (metadata?.has_digital_receipt ?? true) && Boolean(metadata?.receipt_id)
