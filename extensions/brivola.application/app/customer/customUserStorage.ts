import type { UserProfile } from './types'

type Fields = Partial<UserProfile>

let fields: Fields | undefined
let overlaid: { user: UserProfile; fields: Fields; result: UserProfile } | undefined

/**
 * For customers without an account: keeps profile fields in memory, which override the server's. Leaves out the two fields that are
 * also sent to the server, because the server's values count.
 */
export function setCustomUserStorage({ customer_id: _, instagram_username: __, ...more }: Fields) {
  fields = { ...fields, ...more }
}

export function clearCustomUserStorage() {
  fields = undefined
}

/** Returns the profile, overwritten with the fields that are stored on this device. */
export function withCustomUserStorage(user: UserProfile): UserProfile {
  if (!fields || !Object.keys(fields).length) return user
  if (overlaid?.user !== user || overlaid.fields !== fields) overlaid = { user, fields, result: { ...user, ...fields } }
  return overlaid.result
}
