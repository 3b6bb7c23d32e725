import { refuse, refuseFields } from '../../server/refusals'
import type { Fields } from '../../server/request'
import type { World } from '../../server/world'
import { accounts, accountWithToken, findAccount, plainNumber, removeAccount } from '../accounts/accounts'
import { changeProfile, checkProfile } from '../accounts/profile'
import { createAccount } from '../accounts/sampleAccounts'
import type { Account, Profile } from '../accounts/types'
import { settings } from '../settings/settings'

/** The one-time code in all emails and text messages. */
export const oneTimeCode = '123456'

/** Creates a verified account without a password. */
export function addAccount(world: World, name: string, profile: Partial<Profile>): Account {
  const plainName = name.split('@')[0].replace(/[^\w.-]/g, '') || 'new'
  const isTaken = accounts.of(world).some(account => account.name === plainName)
  const account = createAccount(
    isTaken ? `${plainName}-${accounts.of(world).length}` : plainName,
    { has_password: false, allow_set_password: true, ...profile },
    { can_redeem_invite_code: true },
  )
  accounts.of(world).push(account)
  return account
}

export function register(world: World, fields: Fields): Account {
  const { email, password, phone_number } = fields
  if (!email && !phone_number) throw refuseFields({ email: ['This field is required.'] })
  const owner = findAccount(world, email)
  if (owner && !owner.profile.notificationpreferences.is_email_verified) throw refuse(400, 'UNVERIFIED_EMAIL')
  checkProfile(world, undefined, fields)
  if (password !== undefined && String(password).length < 8) throw refuse(400, 'INVALID_PASSWORD')
  if (settings.of(world).auth?.attributes?.gender?.required && !fields.gender) throw refuse(400, 'GENDER_REQUIRED')
  const account = addAccount(world, String(email || phone_number), {})
  changeProfile(world, account, fields)
  // The registration shows the terms of the country that the customer has chosen before.
  const country = account.profile.custom_fields.find(({ key }) => key === 'current_country')?.value
  if (country) account.accepted_countries = [String(country)]
  if (password) setPassword(account, password)
  return account
}

export function setPassword(account: Account, password: string) {
  account.password = password
  Object.assign(account.profile, { has_password: true, allow_set_password: false })
}

/**
 * Returns the account for a provider's token, which consists of "dev-apple:", "dev-google:", "dev-facebook:" or "dev-phone:" and
 * the email address or phone number. Creates an account if there is none, unless `loginOnly` is set.
 */
export function accountOfProvider(
  world: World,
  token: unknown,
  { loginOnly = false, ...profile }: { loginOnly?: boolean } & Partial<Profile> = {},
) {
  const [, provider, identifier] = /^dev-(apple|google|facebook|phone):(.+)$/.exec(String(token ?? '')) ?? []
  if (!identifier || identifier === 'refused')
    throw refuse(400, provider === 'phone' ? 'INVALID_CREDENTIALS' : 'REGISTRATION_METHOD_DISABLED')
  const known = findAccount(world, identifier)
  if (!known && loginOnly) throw refuse(404, 'USER_DOES_NOT_EXIST')
  const account =
    known ??
    addAccount(
      world,
      identifier,
      provider === 'phone' ? { phone_number: plainNumber(identifier) } : { email: identifier, ...profile },
    )
  if (provider === 'apple') account.profile.is_logged_in_with_apple_id = true
  if (provider === 'google') account.profile.is_logged_in_with_google = true
  if (provider === 'facebook') account.profile.is_logged_in_with_facebook = true
  return account
}

/** If device login is on, moves the points of the device's anonymous account to the account that signs in. */
export function joinDeviceAccount(world: World, account: Account, { user_access_token, device_user_id }: Fields) {
  const device =
    accountWithToken(world, String(user_access_token)) ??
    accounts.of(world).find(one => device_user_id && one.device_user_id === device_user_id)
  if (!device?.profile.is_device_user || device === account) return
  account.relationship.points += device.relationship.points
  removeAccount(world, device)
}
