/*
 * Chooses the words of the congratulations dialog. congratulation is the entry point: it takes the
 * notification's texts if they are complete, and otherwise asks shownTexts to pick by the kind of
 * point pool and by what was earned. Points at the shop then replace the main text, and the
 * server's messages come last.
 */
import { I18n } from 'brivola.i18n/app/I18n'
import { type EventAnswer, PointPoolType, type Shop } from '../records'
import { t } from '../texts'
import { getActionMessage } from './showCongratsModal'

export interface Congratulation {
  title: string
  /** One text for each paragraph. */
  texts: string[]
}

/**
 * Also tells TypeScript that the value is a string, which the notification's optional texts need.
 */
const isFilled = (text: unknown): text is string => typeof text === 'string' && text.trim() !== ''

/** Returns whether the customer got no points, message or achievement for the event. */
export const hasEarnedNothing = ({ loyalty_points = 0, shop_points = 0, actions, achievements }: EventAnswer): boolean =>
  loyalty_points <= 0 && shop_points <= 0 && !Object.keys(actions ?? {}).length && !achievements?.length

function shownTexts(answer?: EventAnswer): [title: string, text: string] {
  // Without a response from the server, for example if a link opened the dialog, the app doesn't know what was earned.
  if (!answer) return [t('congratsModal.title'), '']
  const { loyalty_points: count = 0, point_pool_points = 0, point_pool } = answer
  // Comes before the check for nothing earned. A response with 3 points in a generic pool has no
  // loyalty or shop points, so that check would report that nothing was awarded.
  switch (point_pool?.type) {
    case PointPoolType.GIFT_CARD:
      // The defaults are used if the vouchers extension's texts aren't there. The empty default
      // message is later filtered out, which leaves just the title.
      return [
        I18n.t('tarvik.vouchers.voucherScanScreen.couponRedeemedTitle', {
          defaultValue: t('stampPassScanScreen.couponRedeemedTitle'),
        }),
        I18n.t('tarvik.vouchers.voucherScanScreen.couponRedeemedMessage', { defaultValue: '' }),
      ]
    case PointPoolType.STAMP_CARD:
      return [t('stampPassScanScreen.couponRedeemedTitle'), t('stampCuponSuccessMessage')]
    case PointPoolType.GENERIC:
      return [
        t('genericPointPoolAlert.title'),
        t('genericPointPoolAlert.message', { count: point_pool_points, name: point_pool.name ?? '' }),
      ]
  }
  if (hasEarnedNothing(answer)) return [t('zeroPointsCongratsTitle'), t('zeroPointsCongratsText')]
  return [t('congratsModal.title'), t('congratsSubtitle', { count })]
}

interface Notification {
  notificationTitle?: string
  notificationMessage?: string
}

export function congratulation(answer?: EventAnswer, shop?: Shop | null, notification: Notification = {}): Congratulation {
  const { notificationTitle, notificationMessage } = notification
  const isNotified = isFilled(notificationTitle) && isFilled(notificationMessage)
  const [title, text] = isNotified ? [notificationTitle, notificationMessage] : shownTexts(answer)
  const { shop_points = 0, loyalty_points = 0, actions } = answer ?? {}
  // With 4 shop points and 2 loyalty points this gives two paragraphs, the shop's first. With 0
  // loyalty points the second is left out.
  const atShop = [
    t('congratsShopSubtitle', { count: shop_points, shopName: shop?.title ?? '' }),
    ...(loyalty_points ? [t('congratsPointsWithShopPointsSubtitle', { count: loyalty_points })] : []),
  ]
  // Shop points replace the main text but not the title, even if the text came from a
  // notification. The filter removes empty texts, so no empty paragraph is drawn.
  return { title, texts: [...(shop_points > 0 ? atShop : [text]), getActionMessage(actions)].filter(Boolean) }
}
