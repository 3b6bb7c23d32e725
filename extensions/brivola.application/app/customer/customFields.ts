import { type Id, isSameId } from '@app/resources'
import type { UserProfile } from './types'

/** Finds a custom field's definition, or a customer's value for it. Some clients use numbers as keys. */
export const getCustomUserFieldByKey = <Entry extends { key: Id }>(fields: Entry[], key: Id): Entry | undefined =>
  fields.find(field => field && isSameId(field.key, key))

/** Returns the customer's answer to one of the client's own fields. */
export const readCustomField = (user: Partial<UserProfile> | undefined, key: string): unknown =>
  Array.isArray(user?.custom_fields) ? getCustomUserFieldByKey(user.custom_fields, key)?.value : undefined
