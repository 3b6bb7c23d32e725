import { showAlert } from '@app/device/alert'
import { getStore } from 'brivola.redux/app/store'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { getPrice, isInstant, isPromoCode, isRedeemedByServer } from '../rewardRules'
import { priceText } from '../rewardTexts'
import { spokenTime } from '../voucher/timeTexts'
import { getVoucherSeconds } from '../voucher/voucherDuration'

// The client can write texts for a single reward. They replace the app's texts below.

function wayToRedeem(bounty: Bounty) {
  if (isPromoCode(bounty)) return 'promoCode'
  return isInstant(bounty) || isRedeemedByServer(bounty) ? 'instant' : 'inShop'
}

export const getBountyActivateAlertTitle = (bounty: Bounty): string =>
  bounty.bounty_activate_alert_header || t(`bounty.${wayToRedeem(bounty)}.activateAlertTitle`)
export const getBountyActivateAlertText = (bounty: Bounty): string =>
  bounty.bounty_activate_alert_text || t(`bounty.${wayToRedeem(bounty)}.activateAlertText`)

const codeOrVoucher = (bounty: Bounty) => (isPromoCode(bounty) ? 'promoCode' : 'inShop')

export const getBountyRedeemAlertTitle = (bounty: Bounty): string =>
  bounty.bounty_redeem_alert_header || t('bounty.inShop.redeemAlertTitle')
/** The app's text, which clients can replace, can contain {{time}}: how long the voucher is valid. */
export const getBountyRedeemAlertText = (bounty: Bounty): string =>
  bounty.bounty_redeem_alert_text ||
  t(`bounty.${codeOrVoucher(bounty)}.redeemAlertText`, { time: spokenTime(getVoucherSeconds(getStore().getState())) })
/** Returns the explanation of how to redeem the reward, as HTML. */
export const getBountyRedeemDescription = (bounty: Bounty): string =>
  bounty.redeem_description || t(`bounty.${codeOrVoucher(bounty)}.redeemDescription`)

const ranges: string[] = ['day', 'week', 'month', 'year', 'always']

/** Returns a text that says how many of a reward the customer can still get, such as "2 remaining this week". */
export function getTimeRangeTextForBounty({ throttle }: Bounty, count: number): string {
  const range = throttle?.redeem_limit_time_range
  const timeRange = range && ranges.includes(range) ? t(`redeemShippingRewardScreen.timeRange.${range}`) : ''
  return t('redeemShippingRewardScreen.itemsLeft', { count, timeRange })
}

export interface Question {
  title: string
  text: string
  cancel: string
  confirm: string
}

let isAsking = false

/**
 * Asks the customer to confirm that they want to spend points. If another question is already open, doesn't ask and calls
 * `onCancel`. Otherwise a double tap would open two alerts, and the second one would appear after the first payment.
 */
export function ask({ title, text, cancel, confirm }: Question, onConfirm: () => void, onCancel?: () => void): void {
  if (isAsking) {
    onCancel?.()
    return
  }
  isAsking = true
  const answer = (next?: () => void) => () => {
    isAsking = false
    next?.()
  }
  showAlert(title, text, [
    { text: cancel, style: 'cancel', onPress: answer(onCancel) },
    { text: confirm, onPress: answer(onConfirm) },
  ])
}

export const activateQuestion = (bounty: Bounty, price: number): Question => ({
  title: getBountyActivateAlertTitle(bounty),
  text: `${price > 0 ? `${priceText(bounty)}\n\n` : ''}${getBountyActivateAlertText(bounty)}`,
  cancel: t('bountyDetailsScreen.cancelActivateButtonText'),
  confirm: t('bountyDetailsScreen.confirmActivateButtonText'),
})

/** Returns whether the customer needs points for the reward, but doesn't pay them. */
const keepsPoints = (bounty: Bounty) => Boolean(bounty.needed_points) && !getPrice(bounty)

export const redeemQuestion = (bounty: Bounty, paidQuantity = 1): Question => ({
  title: getBountyRedeemAlertTitle(bounty),
  text: `${keepsPoints(bounty) ? '' : `${priceText(bounty, paidQuantity)}\n\n`}${getBountyRedeemAlertText(bounty)}`,
  cancel: t('redeemInShopBountyScreen.cancelRedeemButtonText'),
  confirm: t('redeemInShopBountyScreen.confirmRedeemButtonText'),
})
