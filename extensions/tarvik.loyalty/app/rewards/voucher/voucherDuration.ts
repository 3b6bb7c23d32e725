import type { State } from '@app/resources'
import { getAppSettings } from '@app/settings/selectors'

const DEFAULT_SECONDS = 300

/**
 * How long a voucher can be shown once the customer has opened it; until then it waits for him without end. Where the settings say
 * 0 the default counts: nobody could show a voucher that is over at once.
 */
export function getVoucherSeconds(state: State): number {
  const { bounty_redeem_countdown_minutes: minutes, bounty_redeem_countdown_seconds: seconds } = getAppSettings(state) ?? {}
  const total = (minutes ?? 0) * 60 + (seconds ?? 0)
  return total > 0 ? total : DEFAULT_SECONDS
}
