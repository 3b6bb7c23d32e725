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

/** Hands the link to an app of the customer's choice. Where no app can be chosen, he has it in the clipboard. */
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

/** For one that was made while nobody listened, or that browsers share only right after a press. */
export function offerLink(link: Link): void {
  const share = { text: t('sendPointsScreen.item.share'), onPress: () => shareSendPointsLink(link) }
  showAlert(t('sendPointsScreen.found.title'), t('sendPointsScreen.found.text', { points: link.points }), [{ text: 'OK' }, share])
}

/** How long a link is still good, or since when it is not. */
export function getDateText({ status, ...transfer }: PointsTransfer): string {
  if (status === 'REDEEMED') {
    const invalidationDate = formatTime(transfer.invalidation_date, 'date')
    return invalidationDate ? t('sendPointsScreen.item.redeemedOn', { invalidationDate }) : ''
  }
  const timeValid = relativeTime(transfer.expiration_timestamp, false)
  if (!timeValid) return ''
  return status === 'AVAILABLE' ? t('sendPointsScreen.item.validFor', { timeValid }) : relativeTime(transfer.expiry_date)
}
