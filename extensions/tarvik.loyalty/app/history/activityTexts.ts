/*
 * Turns one activity into the short texts and flags that a history entry shows. The points text
 * depends on the activity's class first, then on a conversion ratio, then on whether a shop title
 * is known.
 */
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { PointPoolType } from '../records'
import { t } from '../texts'
import { type Activity, ActivityClass } from './activities'

export const shopOf = ({ customer_relationship }: Activity): string => customer_relationship?.shop?.title ?? ''

/** What the event brought or cost. Empty when it had nothing to do with points. */
export function getPointsText(activity: Activity, conversionRatio = 0): string {
  // Missing points count as 0.
  const { activity_class, points: count = 0, point_pool_type } = activity
  if (activity_class === ActivityClass.NO_POINTS) return ''
  const prefix = activity_class === ActivityClass.POINTS_PLUS ? '+' : '-'
  // A positive ratio shows money instead of points: 250 points at a ratio of 100 become 2.5,
  // formatted as currency behind the sign. The check also prevents a division by zero.
  if (conversionRatio > 0) {
    const money = formatNumberWithLocale(count / conversionRatio, { isCurrencyFormat: true, showDecimalPart: true })
    return `${prefix} ${money}`
  }
  const shopName = shopOf(activity)
  if (shopName) return t('activityFeed.shopPoints', { prefix, count, shopName })
  return t(point_pool_type === PointPoolType.STAMP_CARD ? 'activityFeed.stamps' : 'activityFeed.points', { prefix, count })
}

/**
 * A missing flag counts as yes, but without a receipt_id the answer is still no.
 */
export const hasReceipt = ({ metadata }: Activity): boolean =>
  (metadata?.has_digital_receipt ?? true) && Boolean(metadata?.receipt_id)
