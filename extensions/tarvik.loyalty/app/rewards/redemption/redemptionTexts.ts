import type { Bounty } from '../../records'
import { t } from '../../texts'
import { isInstant, isPromoCode } from '../bountyRules'

// What the client has written for a reward comes first.

const kindOf = (bounty: Bounty) => (isPromoCode(bounty) ? 'promoCode' : isInstant(bounty) ? 'instant' : 'inShop')

export const getBountyActivateAlertTitle = (bounty: Bounty): string =>
  bounty.bounty_activate_alert_header || t(`bounty.${kindOf(bounty)}.activateAlertTitle`)
export const getBountyActivateAlertText = (bounty: Bounty): string =>
  bounty.bounty_activate_alert_text || t(`bounty.${kindOf(bounty)}.activateAlertText`)

export const getBountyRedeemAlertTitle = (bounty: Bounty): string =>
  bounty.bounty_redeem_alert_header || t('bounty.inShop.redeemAlertTitle')
export const getBountyRedeemAlertText = (bounty: Bounty): string =>
  bounty.bounty_redeem_alert_text || t('bounty.inShop.redeemAlertText')
/** HTML. */
export const getBountyRedeemDescription = (bounty: Bounty): string =>
  bounty.redeem_description || t('bounty.inShop.redeemDescription')

const ranges: string[] = ['day', 'week', 'month', 'year', 'always']

/** How many are left, and of which time. */
export function getTimeRangeTextForBounty({ throttle }: Bounty, count: number): string {
  const range = throttle?.redeem_limit_time_range
  const timeRange = range && ranges.includes(range) ? t(`redeemShippingRewardScreen.timeRange.${range}`) : ''
  return t('redeemShippingRewardScreen.itemsLeft', { count, timeRange })
}
