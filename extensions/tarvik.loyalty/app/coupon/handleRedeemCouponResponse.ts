import { I18n } from 'brivola.i18n/app/I18n'
import { splitWait } from 'tarvik.vrelmont/app/dialogs/alerts'
import { getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { errorMessages, errorTitles } from '../errorTexts'
import { ext } from '../names'
import type { EventAnswer } from '../records'
import { t } from '../texts'
import { getActionMessage } from './getActionMessage'
import { hasActions, THROTTLED } from './redeemCoupon'

export type CouponOutcome =
  | { error: boolean; title: string; message: string; payload?: undefined }
  | { error: false; payload: EventAnswer; title?: undefined; message?: undefined }

/** The outcome of a redemption as texts, for clients whose own screens show what a coupon has brought. */
export function handleRedeemCouponResponse({ payload }: { payload?: EventAnswer }): CouponOutcome {
  if (payload?.code === THROTTLED) {
    const { wait = 0 } = payload
    const message =
      wait > 0 ? I18n.t(ext('couponLimitReachedWithTimeWaitDialogText'), splitWait(wait)) : t('couponLimitReachedDialogText')
    return { error: true, title: t('couponLimitReachedDialogTitle'), message }
  }
  if (payload?.success !== true) {
    return { error: true, title: getErrorTitle(payload, errorTitles), message: getErrorMessage(payload, errorMessages) }
  }
  if (!hasActions(payload)) return { error: false, payload }
  return { error: false, title: t('redeemCouponActionTitle'), message: getActionMessage(payload.actions) }
}
