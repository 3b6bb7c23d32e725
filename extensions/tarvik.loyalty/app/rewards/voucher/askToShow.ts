import { t } from '../../texts'
import { ask } from '../redemption/questions'
import { spokenTime } from './Countdown'
import type { ActiveVoucher } from './voucherTime'

/** How long he has once he shows it. */
export const explainStart = (seconds: number): string => t('voucherModal.beginsWhenShown', { time: spokenTime(seconds) })

/** Shows a voucher. The customer is asked before the time of one that waits begins: a look at home would use it up. */
export function askToShow({ bounty, isWaiting, overallSeconds }: ActiveVoucher, show: () => void): void {
  const question = {
    title: bounty.name ?? '',
    text: explainStart(overallSeconds),
    cancel: t('voucherModalRedeemLaterText'),
    confirm: t('bountyDetailsScreen.activeVoucherButtonText'),
  }
  if (isWaiting) ask(question, show)
  else show()
}
