import { storage } from '@app/device/storage'
import { changeStored } from '@app/device/storage/changeStored'
import { kindOf } from '@app/resources'
import { getCustomUserFieldByKey } from 'brivola.application/app/customer/customFields'
import { clearCustomUserStorage, setCustomUserStorage } from 'brivola.application/app/customer/customUserStorage'
import type { ProfileFields, UserProfile } from 'brivola.application/app/customer/types'

const KEY = 'anonymous_user'

export async function removeAnonymousUser() {
  await storage.removeItem(KEY)
  clearCustomUserStorage()
}

/** Returns the profile of a customer without an account. It is only stored on the device. */
export async function getAnonymousUser(): Promise<Record<string, unknown>> {
  try {
    return JSON.parse((await storage.getItem(KEY)) ?? '{}')
  } catch (error) {
    console.warn('Could not get anonymous user profile data -> ', kindOf(error))
    return {}
  }
}

type Fields = UserProfile['custom_fields']

/** Some servers send null instead of a field or of the whole list. */
const listed = (fields: Fields) => (Array.isArray(fields) ? fields.filter(Boolean) : [])

function mergeFields(fields: Fields, newer: Fields) {
  const changed = listed(newer)
  return [...listed(fields).filter(({ key }) => !getCustomUserFieldByKey(changed, key)), ...changed]
}

/** Adds the full name. Usually the server does that, but this profile isn't sent there. */
function withName(profile: Partial<UserProfile>, user?: UserProfile): Partial<UserProfile> {
  const { first_name = '', last_name = '' } = { ...user, ...profile }
  return profile.first_name || profile.last_name ? { ...profile, name: `${first_name} ${last_name}`.trim() } : profile
}

/** Stores changes of the profile on the device, for clients whose customers can use the app without an account. */
export async function updateAnonymousUser({ image, ...changes }: ProfileFields, user?: UserProfile): Promise<void> {
  const photos = typeof image === 'string' && [{ id: 1, order: 1, photo_url: `data:image/png;base64,${image}` }]
  const { custom_fields: changedFields } = changes
  const change = (stored: unknown) => {
    // What the customer types now belongs to whoever signs in next, even if an earlier logout has claimed the old profile.
    const { claimedBy: _, ...saved }: Partial<UserProfile> = Object(stored)
    const fields = changedFields && mergeFields(mergeFields(user?.custom_fields, saved.custom_fields), changedFields)
    return withName({ ...saved, ...changes, ...(fields && { custom_fields: fields }), ...(photos && { photos }) }, user)
  }
  const profile = await changeStored(KEY, change).catch(() => {
    console.warn(`"${KEY}" could not be stored.`)
    return change(null)
  })
  setCustomUserStorage(profile)
}

/**
 * Adds the profile stored on the device to the data for a new account, except the card number: the server already has it, or an
 * earlier version of the app has stored one that nobody has checked.
 */
export async function withAnonymousAnswers(changes: ProfileFields): Promise<ProfileFields> {
  const { name: _, photos, claimedBy: __, customer_id: ___, ...stored } = (await getAnonymousUser()) as Partial<UserProfile>
  const image = photos?.[0]?.photo_url?.split(',')[1]
  const custom_fields = mergeFields(stored.custom_fields, changes.custom_fields)
  return { ...stored, ...(image && { image }), ...changes, ...(custom_fields.length && { custom_fields }) }
}

/**
 * Returns the profile stored on the device, if there is one. Only the first customer who signs in gets it: if they couldn't send it
 * to the server, it must not end up in the account of somebody who signs in later. The logout calls this for customers who haven't
 * registered, so that nobody else gets their profile. If the server has then merged their account into this one, pass its id as
 * `joined`.
 */
export async function claimAnonymousAnswers(
  id: UserProfile['id'],
  joined?: UserProfile['id'],
): Promise<ProfileFields | undefined> {
  if (!Object.keys(await getAnonymousUser()).length) return undefined
  const { claimedBy } = await changeStored(KEY, stored => {
    const { claimedBy: owner = id, ...profile }: Partial<UserProfile> = Object(stored)
    return { ...profile, claimedBy: String(owner) === String(joined) ? id : owner }
  })
  return String(claimedBy) === String(id) ? withAnonymousAnswers({}) : {}
}
