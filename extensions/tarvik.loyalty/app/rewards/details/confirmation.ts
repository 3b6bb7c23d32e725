import { showAlert } from '@app/device/alert'
import type { Bounty } from '../../records'
import { t } from '../../texts'

const API_REDEMPTION = 7
const PROMO_CODE = 3
const INSTANT = 5

/** The server redeems such a reward by itself; the customer only switches it on and off. */
export const isApiRedemption = (reward?: Bounty): boolean => reward?.reward_type === API_REDEMPTION
export const isPromoCode = (reward: Bounty): boolean => reward.reward_type === PROMO_CODE

/** Whether the customer is asked first. What is activated already was his wish before. */
export function shouldShowConfirmationDialog(reward: Partial<Bounty> | undefined, action: 'activate' | 'redeem'): boolean {
  if (!reward || !Object.keys(reward).length || (action === 'redeem' && reward.is_activated)) return false
  const mode = reward.show_confirmation_dialog ?? 'always'
  if (mode === 'points_consumed') return Boolean(reward.consume_points) && (reward.needed_points ?? 0) > 0
  return mode === 'always'
}

function activationTexts({ reward_type }: Bounty) {
  const kind = reward_type === PROMO_CODE ? 'promoCode' : reward_type === INSTANT ? 'instant' : 'inShop'
  return [t(`bounty.${kind}.activateAlertTitle`), t(`bounty.${kind}.activateAlertText`)] as const
}

interface Question {
  title: string
  text: string
  cancel: string
  confirm: string
}

let isAsking = false

/** Alerts queue up: the second half of a double tap would ask again after the reward has been paid for. */
function ask({ title, text, cancel, confirm }: Question, onConfirm: () => void) {
  if (isAsking) return
  isAsking = true
  const answer = (next?: () => void) => () => {
    isAsking = false
    next?.()
  }
  showAlert(title, text, [
    { text: cancel, style: 'cancel', onPress: answer() },
    { text: confirm, onPress: answer(onConfirm) },
  ])
}

export function showActivateAlert(reward: Bounty, onConfirm: () => void): void {
  const [title, text] = activationTexts(reward)
  const question = {
    title: reward.bounty_activate_alert_header || title,
    text: reward.bounty_activate_alert_text || text,
    cancel: t('bountyDetailsScreen.cancelActivateButtonText'),
    confirm: t('bountyDetailsScreen.confirmActivateButtonText'),
  }
  ask(question, onConfirm)
}

export function showRedeemAlert(reward: Bounty, onConfirm: () => void): void {
  const question = {
    title: reward.bounty_redeem_alert_header || t('bounty.inShop.redeemAlertTitle'),
    text: reward.bounty_redeem_alert_text || t('bounty.inShop.redeemAlertText'),
    cancel: t('redeemInShopBountyScreen.cancelRedeemButtonText'),
    confirm: t('redeemInShopBountyScreen.confirmRedeemButtonText'),
  }
  ask(question, onConfirm)
}
