import { showAlert } from '@app/device/alert'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { priceText } from '../bountyTexts'
import {
  getBountyActivateAlertText,
  getBountyActivateAlertTitle,
  getBountyRedeemAlertText,
  getBountyRedeemAlertTitle,
} from './redemptionTexts'

export interface Question {
  title: string
  text: string
  cancel: string
  confirm: string
}

let isAsking = false

/**
 * The question before points are spent, whatever for. Alerts queue up: while one is open every further one is dropped, else the
 * second half of a double tap would ask again after the first has been paid for.
 */
export function ask({ title, text, cancel, confirm }: Question, onConfirm: () => void): void {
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

export function showActivateAlert(bounty: Bounty, onConfirm: () => void): void {
  const question = {
    title: getBountyActivateAlertTitle(bounty),
    text: getBountyActivateAlertText(bounty),
    cancel: t('bountyDetailsScreen.cancelActivateButtonText'),
    confirm: t('bountyDetailsScreen.confirmActivateButtonText'),
  }
  ask(question, onConfirm)
}

export function showRedeemAlert(bounty: Bounty, onConfirm: () => void, quantity?: number): void {
  const question = {
    title: getBountyRedeemAlertTitle(bounty),
    text: `${priceText(bounty, quantity)}\n\n${getBountyRedeemAlertText(bounty)}`,
    cancel: t('redeemInShopBountyScreen.cancelRedeemButtonText'),
    confirm: t('redeemInShopBountyScreen.confirmRedeemButtonText'),
  }
  ask(question, onConfirm)
}
