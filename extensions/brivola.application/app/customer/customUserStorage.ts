import type { UserProfile } from './types'

type Fields = Partial<UserProfile>

let fields: Fields | undefined
let overlaid: { user: UserProfile; fields: Fields; result: UserProfile } | undefined

/** Keeps profile fields of customers without an account until the app closes. They override those of the server's profile. */
export function setCustomUserStorage(more: Fields) {
  fields = { ...fields, ...more }
}

export function clearCustomUserStorage() {
  fields = undefined
}

/** Returns the profile with the stored fields. The result stays the same object until either of them changes. */
export function withCustomUserStorage(user: UserProfile): UserProfile {
  if (!fields || !Object.keys(fields).length) return user
  if (overlaid?.user !== user || overlaid.fields !== fields) overlaid = { user, fields, result: { ...user, ...fields } }
  return overlaid.result
}
