import type { State } from '@app/resources'
import { getAppSettings } from '@app/settings/selectors'

const DEFAULT_SECONDS = 300

/** Returns for how many seconds a voucher is valid if it is opened now. Ignores a setting of 0: it would expire at once. */
export function getVoucherSeconds(state: State): number {
  const { bounty_redeem_countdown_minutes: minutes, bounty_redeem_countdown_seconds: seconds } = getAppSettings(state) ?? {}
  const total = (minutes ?? 0) * 60 + (seconds ?? 0)
  return total > 0 ? total : DEFAULT_SECONDS
}
