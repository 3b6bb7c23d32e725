import { showAlert } from '@app/device/alert'
import { SHEET_CLOSED, share } from '@app/device/share'
import { kindOf, readFailure } from '@app/resources'
import { copyToClipboard } from 'tarvik.vrelmont/app/device/copyToClipboard'
import { formatTime } from 'tarvik.vrelmont/app/texts/formats'
import { relativeTime } from 'tarvik.vrelmont/app/texts/relativeTime'
import type { PointsTransfer } from '../records'
import { t } from '../texts'
import type { GiftLink } from './giftLinks'

type Link = Pick<GiftLink, 'link' | 'points'>

/** Opens the share sheet for a link with points. If the device has no share sheet, copies the link. */
export async function shareSendPointsLink({ link, points }: Link): Promise<void> {
  const message = t('sendPointsScreen.share.message', { points, count: points })
  try {
    await share({ title: t('sendPointsScreen.share.title'), message, url: link })
  } catch (error) {
    if (readFailure(error).code === SHEET_CLOSED) return
    console.log('A link with points could not be shared', kindOf(error))
    await copyToClipboard(link).catch(() => offerLink({ link, points }))
  }
}

/**
 * Shows an alert with a button that shares a link. Used when the app can't open the share sheet by itself: browsers only allow
 * that right after a press.
 */
export function offerLink(link: Link): void {
  const share = { text: t('sendPointsScreen.item.share'), onPress: () => shareSendPointsLink(link) }
  showAlert(t('sendPointsScreen.found.title'), t('sendPointsScreen.found.text', { points: link.points }), [{ text: 'OK' }, share])
}

/** Returns a text that says how long a link is still valid, or when it was used or expired. */
export function getDateText({ status, ...transfer }: PointsTransfer): string {
  if (status === 'REDEEMED') {
    const invalidationDate = formatTime(transfer.invalidation_date, 'date')
    return invalidationDate ? t('sendPointsScreen.item.redeemedOn', { invalidationDate }) : ''
  }
  const timeValid = relativeTime(transfer.expiration_timestamp, false)
  if (!timeValid) return ''
  return status === 'AVAILABLE' ? t('sendPointsScreen.item.validFor', { timeValid }) : relativeTime(transfer.expiry_date)
}
