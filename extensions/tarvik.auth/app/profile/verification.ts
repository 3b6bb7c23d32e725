import type { State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'

const isFilledText = (value: unknown) => typeof value === 'string' && value.trim() !== ''

/** Whether the account can be reached at all: by e-mail or by phone. */
export const hasVerificationField = (user?: Partial<UserProfile>): boolean =>
  isFilledText(user?.email) || isFilledText(user?.phone_number)

/** An answer may lack the marks: only who is known to have confirmed nothing is asked to do so. */
export function isUserVerified(user?: Partial<UserProfile>): boolean {
  const { is_email_verified, is_phone_number_verified } = user?.notificationpreferences ?? {}
  return Boolean(user) && (is_email_verified !== false || is_phone_number_verified === true)
}

/** Whether the customer may connect an account he already has with the client. */
export function isUserMergeable(state: State): boolean {
  const isOffered = getVrelSettings(state, 'auth')?.enable_account_merging && getUser(state)?.is_mergeable
  return Boolean(isOffered) && !state['tarvik.auth'].merge?.success
}
