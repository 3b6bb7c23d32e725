import type { UserProfile } from './types'

/** Finds a custom field's definition, or a customer's value for it. Some clients use numbers as keys, hence `String`. */
export const getCustomUserFieldByKey = <Entry extends { key: string }>(fields: Entry[], key: string): Entry | undefined =>
  fields.find(field => field && String(field.key) === key)

/** Returns the customer's answer to one of the client's own fields. */
export const readCustomField = (user: Partial<UserProfile> | undefined, key: string): unknown =>
  Array.isArray(user?.custom_fields) ? getCustomUserFieldByKey(user.custom_fields, key)?.value : undefined
