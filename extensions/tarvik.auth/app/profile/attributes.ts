/** What the client may require of a profile, in the order in which it is asked for. */
export const profileAttributes = [
  'email',
  'name',
  'gender',
  'birthday',
  'customer_id',
  'phone',
  'city',
  'city_code',
  'street',
  'street_number',
  'state',
  'country',
] as const

export type ProfileAttribute = (typeof profileAttributes)[number]

/** Texts, lists and records are filled when they hold something; numbers and flags never count as filled. */
export function isEmptyValue(value: unknown): boolean {
  if (typeof value === 'string') return value === ''
  return typeof value !== 'object' || value === null || Object.keys(value).length === 0
}
