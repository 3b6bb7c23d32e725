import type { UserProfile } from './types'

type Fields = Partial<UserProfile>

let fields: Fields | undefined
let overlaid: { user: UserProfile; fields: Fields; result: UserProfile } | undefined

/** What a customer without an account told about himself lies over the server's profile, for this run. */
export function setCustomUserStorage(more: Fields) {
  fields = { ...fields, ...more }
}

/** The same record while neither side has changed. */
export function withCustomUserStorage(user: UserProfile): UserProfile {
  if (!fields || !Object.keys(fields).length) return user
  if (overlaid?.user !== user || overlaid.fields !== fields) overlaid = { user, fields, result: { ...user, ...fields } }
  return overlaid.result
}
