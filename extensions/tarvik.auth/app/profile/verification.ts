import type { State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'

const isFilledText = (value: unknown) => typeof value === 'string' && value.trim() !== ''

/** Returns whether the customer can be reached by email or phone. */
export const hasVerificationField = (user?: Partial<UserProfile>): boolean =>
  isFilledText(user?.email) || isFilledText(user?.phone_number)

/** Customers whose profile lacks the flags `is_…_verified` count as verified. */
export function isUserVerified(user?: Partial<UserProfile>): boolean {
  const { is_email_verified, is_phone_number_verified } = user?.notificationpreferences ?? {}
  return Boolean(user) && (is_email_verified !== false || is_phone_number_verified === true)
}

/** Returns whether the customer has an older account with this client, which they may merge into the current one. */
export function isUserMergeable(state: State): boolean {
  const isOffered = getVrelSettings(state, 'auth')?.enable_account_merging && getUser(state)?.is_mergeable
  return Boolean(isOffered) && !state['tarvik.auth'].merge?.success
}
