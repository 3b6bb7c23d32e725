import type { State } from '@app/resources'
import { getAppSettings } from '@app/settings/selectors'

const DEFAULT_SECONDS = 300

/**
 * Returns how many seconds a voucher is valid after the customer has opened it. If the client's settings say 0, returns the
 * default, because nobody could use such a voucher.
 */
export function getVoucherSeconds(state: State): number {
  const { bounty_redeem_countdown_minutes: minutes, bounty_redeem_countdown_seconds: seconds } = getAppSettings(state) ?? {}
  const total = (minutes ?? 0) * 60 + (seconds ?? 0)
  return total > 0 ? total : DEFAULT_SECONDS
}
