import type { UserProfile } from './types'

type Fields = Partial<UserProfile>

let fields: Fields | undefined
let overlaid: { user: UserProfile; fields: Fields; result: UserProfile } | undefined

/** Keeps what customers without an account tell about themselves, for this run, on top of the server's profile. */
export function setCustomUserStorage(more: Fields) {
  fields = { ...fields, ...more }
}

/** Returns the same record until the profile or the stored fields change. */
export function withCustomUserStorage(user: UserProfile): UserProfile {
  if (!fields || !Object.keys(fields).length) return user
  if (overlaid?.user !== user || overlaid.fields !== fields) overlaid = { user, fields, result: { ...user, ...fields } }
  return overlaid.result
}
