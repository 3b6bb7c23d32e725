import type { Account, Profile } from './accounts'
import type { Fields } from './asking'
import { createAccount } from './client/accounts'
import { changeProfile, checkProfile } from './profiles'
import { refuse, refuseFields } from './refusals'
import type { World } from './world'

/** The code of every one-time mail and text message. */
export const oneTimeCode = '123456'

export const isEmail = (text: unknown) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(String(text ?? ''))

/** "+43 660 1000000" and "+436601000000" are one number. */
export const plainNumber = (text: unknown) => String(text ?? '').replace(/[\s/()-]/g, '')

export const isPhoneNumber = (text: unknown) => /^\+\d{7,15}$/.test(plainNumber(text))

/** The account of an e-mail address or a phone number. */
export function findAccount(world: World, identifier: unknown): Account | undefined {
  const address = String(identifier ?? '').toLowerCase()
  if (isEmail(address)) return world.data.accounts.find(({ profile }) => profile.email.toLowerCase() === address)
  if (!isPhoneNumber(identifier)) return undefined
  return world.data.accounts.find(({ profile }) => plainNumber(profile.phone_number) === plainNumber(identifier))
}

/** A further token: those of the account's other devices stay valid. */
export function issueToken(world: World, account: Account): string {
  const token = `tok-${account.name}-${++world.issuedTokens}`
  world.tokens.set(token, account)
  return token
}

/** Adds an account without password; it counts as verified. */
export function addAccount(world: World, name: string, profile: Partial<Profile>): Account {
  const plainName = name.split('@')[0].replace(/[^\w.-]/g, '') || 'new'
  const isTaken = world.data.accounts.some(account => account.name === plainName)
  const account = createAccount(
    isTaken ? `${plainName}-${world.data.accounts.length}` : plainName,
    { has_password: false, allow_set_password: true, ...profile },
    { can_redeem_invite_code: true },
  )
  world.data.accounts.push(account)
  return account
}

/** Registration with the fields of a sign-up form. */
export function register(world: World, fields: Fields): Account {
  const { email, password, phone_number } = fields
  if (!email && !phone_number) throw refuseFields({ email: ['This field is required.'] })
  const owner = findAccount(world, email)
  if (owner && !owner.profile.notificationpreferences.is_email_verified) throw refuse(400, 'UNVERIFIED_EMAIL')
  checkProfile(world, undefined, fields)
  if (findAccount(world, phone_number)) throw refuse(400, 'USER_ALREADY_EXISTS')
  if (password !== undefined && String(password).length < 8) throw refuse(400, 'INVALID_PASSWORD')
  if (world.data.settings.auth?.attributes?.gender?.required && !fields.gender) throw refuse(400, 'GENDER_REQUIRED')
  const account = addAccount(world, String(email || phone_number), {})
  changeProfile(account, fields)
  if (password) setPassword(account, password)
  return account
}

export function setPassword(account: Account, password: string) {
  account.password = password
  Object.assign(account.profile, { has_password: true, allow_set_password: false })
}

/**
 * The account behind a provider's token: "dev-apple:", "dev-google:", "dev-facebook:" or "dev-phone:" and then the
 * e-mail address or number. An unknown one gets a new account.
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

/** With device login on, what the device's own account has collected moves to the account that signs in. */
export function joinDeviceAccount(world: World, account: Account, { user_access_token, device_user_id }: Fields) {
  const device =
    world.tokens.get(user_access_token) ??
    world.data.accounts.find(one => device_user_id && one.device_user_id === device_user_id)
  if (!device?.profile.is_device_user || device === account) return
  account.relationship.points += device.relationship.points
  removeAccount(world, device)
}

export function removeAccount(world: World, account: Account) {
  world.data.accounts.splice(world.data.accounts.indexOf(account), 1)
  for (const [token, owner] of world.tokens) if (owner === account) world.tokens.delete(token)
}
