import type { State } from '@app/resources'
import { getAppSettings } from '@app/settings/selectors'

const DEFAULT_SECONDS = 300

/** How long a voucher can be shown. One that is over at once would be paid for nothing. */
export function getVoucherSeconds(state: State): number {
  const { bounty_redeem_countdown_minutes: minutes, bounty_redeem_countdown_seconds: seconds } = getAppSettings(state) ?? {}
  return (minutes ?? 0) * 60 + (seconds ?? 0) || DEFAULT_SECONDS
}
