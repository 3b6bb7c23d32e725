import type { AppSettings } from '@app/settings/app'
import type { AuthSettings } from '@app/settings/server'
import type { UserStatus } from 'brivola.application/app/customer/relationship'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { t } from '../texts'

const genders = new Map([
  ['male', 'male'],
  ['female', 'female'],
  ['divers', 'diverse'],
] as const)

/** Empty for a gender that the app has no word for. */
export function genderText(gender: unknown, texts: 'accountScreen' | 'materialAccountScreen'): string {
  const name = genders.get(gender as 'male')
  return name ? t(`${texts}.${name}`) : ''
}

/** The client's own list of genders goes before the app's words. */
export function listedGender(gender: unknown, { genders_list: list }: AuthSettings): string {
  const listed = list && list.length > 1 ? list.find(({ value }) => value === gender) : undefined
  return listed ? listed.title : genderText(gender, 'accountScreen')
}

/** The customer's standing in words. */
export const statusText = (statuses: UserStatus[]): string =>
  statuses
    .filter(({ definition_app: definition }) => definition?.show_in_accout_details !== false)
    .map(({ name }) => name)
    .filter(Boolean)
    .join(', ')

/** Whether there is anything to change on the form of the profile. */
export function isProfileEditable(user: Partial<UserProfile>, auth: AuthSettings, app: AppSettings): boolean {
  if (auth.account_edit_disabled) return false
  const isNameEditable = auth.attributes?.name?.editable ?? true
  return isNameEditable || Boolean(user.has_password && app.enable_password_reset) || Boolean(app.enable_profile_picture)
}

/** Only the picture that the server gives everybody can be replaced here. */
export const isPhotoEditable = ({ photos }: Partial<UserProfile>): boolean =>
  !photos?.[0]?.photo_url || photos[0].photo_url.includes('static/img')
