import { readCustomField } from 'brivola.application/app/customer/customFields'
import type { Condition, ProfilingSettings, UserProfile } from 'brivola.application/app/customer/types'
import { plainAnswer } from '../fields/sentAnswers'

type Source = 'user' | 'custom_user_field'
type ReadValue = (source: Source, name: string) => unknown

/** Returns whether one of the conditions is met. The middle of a key is ignored: "user.address.city" means "user.city". */
export function isAnyConditionMet(conditions: Condition[], read: ReadValue): boolean {
  return conditions.some(({ key, allowed_values: allowed }) => {
    if (!key || !Array.isArray(allowed)) return false
    const parts = key.split('.')
    const source = parts[0]
    return (source === 'user' || source === 'custom_user_field') && allowed.includes(read(source, parts.at(-1)!))
  })
}

/** Checks conditions against the profile, or, for new customers, against the form. */
export const areConditionsMet = (
  conditions: Condition[],
  formValues: Record<string, unknown>,
  user: Partial<UserProfile> | null = null,
): boolean =>
  isAnyConditionMet(conditions, (source, name) => {
    const isCustom = source === 'custom_user_field'
    const known = isCustom ? readCustomField(user ?? undefined, name) : user?.[name]
    return plainAnswer(user?.id ? known : formValues[isCustom ? `custom_fields.${name}` : name]) ?? ''
  })

/**
 * Returns whether a field must be filled in. A list of conditions takes precedence over `required`. An empty list makes the field
 * optional.
 */
export const isFieldRequired = (
  { required, required_conditions: conditions }: ProfilingSettings,
  formValues: Record<string, unknown>,
  user: Partial<UserProfile> | null = null,
): boolean | undefined => (Array.isArray(conditions) ? areConditionsMet(conditions, formValues, user) : required)

/**
 * Returns whether a signed-in customer must answer one of the client's own fields. Conditions can make a required field optional,
 * but not the other way round. An empty list has no effect, because a server may send it with every field.
 */
export const isCustomFieldRequired = (
  { required, required_conditions: conditions }: ProfilingSettings,
  user: Partial<UserProfile>,
): boolean => Boolean(required && (!conditions?.length || areConditionsMet(conditions, {}, user)))

/** Numbers and booleans count as empty, too. */
export function isEmptyValue(value: unknown): boolean {
  if (typeof value === 'string') return value === ''
  return typeof value !== 'object' || value === null || Object.keys(value).length === 0
}
