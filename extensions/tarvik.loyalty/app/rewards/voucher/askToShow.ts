import { ageOf } from '@app/device/clock'
import type { Id } from '../../records'
import { t } from '../../texts'
import { ask } from '../redemption/questions'
import { isSameId } from '../rewardRules'
import { spokenTime } from './Countdown'
import { getSecondsLeft, isWaiting, type Voucher } from './vouchers'

/** Says how long a voucher can be shown. */
export const explainStart = (seconds: number): string => t('voucherModal.beginsWhenShown', { time: spokenTime(seconds) })

/** Long enough for the reward's screen to load. */
const OPENS_WITHIN_MS = 60_000
let wanted: { bountyId: Id; time: number } | undefined

/** Remembers that the customer has just agreed to show this reward's voucher, so that its screen doesn't ask again. */
export function expectVoucher(bountyId: Id): void {
  wanted = { bountyId, time: Date.now() }
}

/** Asks before the time of a voucher begins: opening it at home would use it up. */
export function askToShow(voucher: Voucher, show: (voucher: Voucher) => void): void {
  const { bounty } = voucher
  const isWanted = wanted && isSameId(wanted.bountyId, bounty.id) && ageOf(wanted.time) < OPENS_WITHIN_MS
  wanted = undefined
  const question = {
    title: bounty.name ?? '',
    text: explainStart(getSecondsLeft(voucher)),
    cancel: t('voucherModalRedeemLaterText'),
    confirm: t('bountyDetailsScreen.activeVoucherButtonText'),
  }
  if (isWanted || !isWaiting(voucher)) show(voucher)
  else ask(question, () => show(voucher))
}
