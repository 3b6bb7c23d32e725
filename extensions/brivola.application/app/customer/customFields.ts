import type { UserProfile } from './types'

/** Finds a definition, or a customer's value, by its key, which some clients number. */
export const getCustomUserFieldByKey = <Entry extends { key: string }>(fields: Entry[], key: string): Entry | undefined =>
  fields.find(field => field && String(field.key) === key)

/** What the customer has told in a field of the client's own. */
export const readCustomField = (user: Partial<UserProfile> | undefined, key: string): unknown =>
  Array.isArray(user?.custom_fields) ? getCustomUserFieldByKey(user.custom_fields, key)?.value : undefined
