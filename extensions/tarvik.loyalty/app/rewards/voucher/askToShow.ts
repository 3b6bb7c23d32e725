import { ageOf } from '@app/device/clock'
import { isSameId } from '@app/resources'
import type { Id } from '../../records'
import { t } from '../../texts'
import { ask } from '../ask'
import { spokenTime } from './timeTexts'
import { getSecondsLeft, isWaiting, type Voucher } from './vouchers'

/** Returns the text that says for how long the voucher is valid once it is opened. */
export const explainStart = (seconds: number): string => t('voucherModal.beginsWhenShown', { time: spokenTime(seconds) })

const CONFIRMATION_LASTS_MS = 60_000
let expected: { bountyId: Id; time: number } | undefined

/** Call this if the customer has already confirmed. The voucher's screen then doesn't ask again. */
export function expectVoucher(bountyId: Id): void {
  expected = { bountyId, time: Date.now() }
}

/** Asks for confirmation before a voucher is first opened, because opening it starts the countdown. */
export function askToShow(voucher: Voucher, show: (voucher: Voucher) => void): void {
  const { bounty } = voucher
  const isExpected = expected && isSameId(expected.bountyId, bounty.id) && ageOf(expected.time) < CONFIRMATION_LASTS_MS
  expected = undefined
  const question = {
    title: bounty.name ?? '',
    text: explainStart(getSecondsLeft(voucher)),
    cancel: t('voucherModalRedeemLaterText'),
    confirm: t('bountyDetailsScreen.activeVoucherButtonText'),
  }
  if (isExpected || !isWaiting(voucher)) show(voucher)
  else ask(question, () => show(voucher))
}
