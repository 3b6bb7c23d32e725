import { ageOf } from '@app/device/clock'
import type { Id } from '../../records'
import { t } from '../../texts'
import { ask } from '../redemption/questions'
import { isSameId } from '../rewardRules'
import { spokenTime } from './Countdown'
import type { ActiveVoucher } from './voucherTime'

/** How long he has once he shows it. */
export const explainStart = (seconds: number): string => t('voucherModal.beginsWhenShown', { time: spokenTime(seconds) })

/** Its page may have to load first. */
const OPENS_WITHIN_MS = 60_000
let wanted: { bountyId: Id; time: number } | undefined

/** The customer has just said that he shows this voucher now: he isn't asked once more. */
export function expectVoucher(bountyId: Id): void {
  wanted = { bountyId, time: Date.now() }
}

/** Before the time of a voucher begins the customer is asked, once: a look at home would use it up. */
export function askToBegin({ bounty, overallSeconds }: ActiveVoucher, onConfirm: () => void, onCancel: () => void): void {
  const isWanted = wanted && isSameId(wanted.bountyId, bounty.id) && ageOf(wanted.time) < OPENS_WITHIN_MS
  wanted = undefined
  const question = {
    title: bounty.name ?? '',
    text: explainStart(overallSeconds),
    cancel: t('voucherModalRedeemLaterText'),
    confirm: t('bountyDetailsScreen.activeVoucherButtonText'),
  }
  if (isWanted) onConfirm()
  else ask(question, onConfirm, onCancel)
}
