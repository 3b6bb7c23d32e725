import type { AppSettings } from '@app/settings/app'
import type { AuthSettings } from '@app/settings/server'
import type { UserStatus } from 'brivola.application/app/customer/relationship'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { findChoice } from 'tarvik.auth/app/fields/offeredChoices'
import { t } from '../texts'

const genders = new Map([
  ['male', 'male'],
  ['female', 'female'],
  ['divers', 'diverse'],
] as const)

/**
 * Returns the text for a gender: from the client's own list if that has several entries, or else the app's. Empty if neither
 * knows the gender.
 */
export function genderText(
  gender: unknown,
  texts: 'accountScreen' | 'materialAccountScreen',
  { genders_list: list = [] }: AuthSettings,
): string {
  const listed = list.length > 1 && gender ? findChoice(list, gender) : undefined
  const name = genders.get(gender as 'male')
  return listed?.title ?? (name ? t(`${texts}.${name}`) : '')
}

export const statusText = (statuses: UserStatus[]): string =>
  statuses
    .filter(({ definition_app: definition }) => definition?.show_in_accout_details !== false)
    .map(({ name }) => name)
    .filter(Boolean)
    .join(', ')

/** Returns whether the customer can open the profile's form: only if they can change their name, password or photo. */
export function isProfileEditable(user: Partial<UserProfile>, auth: AuthSettings, app: AppSettings): boolean {
  if (auth.account_edit_disabled) return false
  const isNameEditable = auth.attributes?.name?.editable ?? true
  return isNameEditable || Boolean(user.has_password && app.enable_password_reset) || Boolean(app.enable_profile_picture)
}

/** Returns whether the account screen offers to add a photo: only if the customer has none, or the server's default picture. */
export const isPhotoEditable = ({ photos }: Partial<UserProfile>): boolean =>
  !photos?.[0]?.photo_url || photos[0].photo_url.includes('static/img')
