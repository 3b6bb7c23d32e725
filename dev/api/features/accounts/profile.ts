import { refuse, refuseFields } from '../../server/refusals'
import type { Fields } from '../../server/request'
import type { World } from '../../server/world'
import { places } from '../places/places'
import { settings } from '../settings/settings'
import { accounts, findAccount, isEmail } from './accounts'
import { customFields } from './customFields'
import type { Account } from './types'

const texts = ['email', 'first_name', 'last_name', 'gender', 'phone_number', 'locale', 'instagram_username'] as const

/** Rejects the same values as the real service, before anything is changed. */
export function checkProfile(world: World, account: Account | undefined, fields: Fields) {
  const { email, phone_number, customer_id, birthday, address } = fields
  if (email && !isEmail(email)) throw refuse(400, 'INVALID_EMAIL')
  for (const [identifier, code] of [
    [email, 'USER_ALREADY_EXISTS'],
    [phone_number, 'PHONE_NUMBER_TAKEN'],
  ]) {
    const owner = findAccount(world, identifier)
    if (owner && owner !== account) throw refuse(400, code)
  }
  if (customer_id && accounts.of(world).some(other => other !== account && other.profile.customer_id === customer_id)) {
    const text = {
      de: 'Diese Nummer gehört schon zu einem anderen Konto. Stimmt jede Ziffer?',
      en: 'This number already belongs to another account. Is every digit correct?',
    }
    throw refuseFields({ customer_id: [text] })
  }
  if (birthday && !/^\d{4}-\d{2}-\d{2}$/.test(birthday)) {
    throw refuseFields({ birthday: ['Date has wrong format. Use YYYY-MM-DD.'] })
  }
  if (address?.city_code && !/\d/.test(address.city_code)) {
    const text = { de: 'Bitte gib eine gültige Postleitzahl ein.', en: 'Please enter a valid postcode.' }
    throw refuseFields({ address: [{ city_code: [text] }] })
  }
}

/**
 * Merges the sent fields into a profile. An empty string clears its field, except the card number, without which customers would
 * have no card. An empty list changes nothing.
 */
export function changeProfile(world: World, { profile, mergeable_customer_id }: Account, fields: Fields) {
  for (const key of texts) if (typeof fields[key] === 'string') profile[key] = fields[key]
  if (fields.customer_id) profile.customer_id = String(fields.customer_id)
  // The app must not ask again for an older card that the customer has already entered here.
  if (profile.customer_id === mergeable_customer_id) profile.is_mergeable = false
  // A device's anonymous account becomes the customer's own as soon as they can sign in to it without the device.
  const canSignInByPhone = profile.phone_number && settings.of(world).auth?.enable_firebase_phone_auth
  if (profile.email || canSignInByPhone) profile.is_device_user = false
  if ('birthday' in fields) profile.birthday = fields.birthday || null
  profile.name = `${profile.first_name} ${profile.last_name}`.trim()
  mergeKnown(profile.address, fields.address)
  // The app has two switches for the newsletter: this one, and the client's own field `newsletter`. Each also changes the other.
  // Customers can't change the other preferences, which say whether their address and phone number are confirmed.
  const isSubscribed = fields.notificationpreferences?.is_email_enabled
  if (isSubscribed !== undefined) {
    profile.notificationpreferences.is_email_enabled = isSubscribed
    answer(profile, 'newsletter', isSubscribed)
  }
  for (const { key, value } of Array.isArray(fields.custom_fields) ? fields.custom_fields : []) {
    answer(profile, key, value)
    if (key === 'newsletter') profile.notificationpreferences.is_email_enabled = value === true
  }
}

function answer({ custom_fields }: Account['profile'], key: string, value: unknown) {
  const field = custom_fields.find(known => known.key === key)
  if (field) field.value = value
  else custom_fields.push({ key, value })
}

function mergeKnown(target: object, changes: unknown) {
  for (const [key, value] of Object.entries(changes ?? {})) {
    if (Object.hasOwn(target, key)) Object.assign(target, { [key]: value })
  }
}

/** Returns the profile as the app reads it. Places are returned as records, although the app sends them as ids. */
export function readableProfile(world: World, { profile }: Account) {
  const places = customFields
    .of(world)
    .filter(field => field.type === 'location')
    .map(field => field.key)
  return {
    ...profile,
    custom_fields: profile.custom_fields.map(({ key, value }) => ({
      key,
      value: places.includes(key) ? placeOf(world, value) : value,
    })),
  }
}

function placeOf(world: World, id: unknown) {
  const place = places.of(world).find(candidate => String(candidate.id) === String(id))
  return place ? { id: place.id, name: place.name, logo: place.logo, address: place.address } : id
}
