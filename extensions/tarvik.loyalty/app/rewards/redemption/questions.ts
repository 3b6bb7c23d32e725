import { getStore } from 'brivola.redux/app/store'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import type { Question } from '../ask'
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
