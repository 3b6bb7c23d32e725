import type { State } from '@app/resources'
import { profileAttributes } from '@app/shell/settings/app'
import { getAppSettings, getVrelSettings } from '@app/shell/settings/selectors'
import type { AuthSettings } from '@app/shell/settings/server'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { CustomUserField, ProfilingSettings, UserProfile } from 'brivola.application/app/customer/types'
import { createSelector } from 'reselect'
import { hasInput } from '../fields/customUserFields'
import { readField } from '../fields/profileFields'
import { unwrapUserFields } from '../state/readUserFields'
import { getStoredUserFields } from '../state/selectors'
import { isAnyConditionMet, isEmptyValue } from './conditions'
import { type FieldNames, shouldEnforceProgressiveProfiling } from './progressiveProfiling'
import { hasVerificationField } from './verification'

type ProfileAttribute = (typeof profileAttributes)[number]

type User = Partial<UserProfile>

/** Unlike in a form, conditions only add to `required`, and somebody without an account has to fill what hangs on them. */
function isAttributeRequired(user: User, { required, required_conditions: conditions }: ProfilingSettings): boolean {
  if (required) return true
  if (!Array.isArray(conditions)) return false
  return (
    !user.id ||
    isAnyConditionMet(conditions, (source, name) => (source === 'user' ? (user[name] ?? '') : readCustomField(user, name) || ''))
  )
}

function isAttributeMissing(user: User, name: ProfileAttribute, authSettings: AuthSettings): boolean {
  if (!isEmptyValue(readField(user, name))) return false
  const settings: ProfilingSettings = authSettings.attributes?.[name] ?? {}
  const verifies = name === 'email' && authSettings.user_verification_field_required && !hasVerificationField(user)
  return verifies || isAttributeRequired(user, settings) || shouldEnforceProgressiveProfiling(name, settings)
}

/** Here 0 and false are answers. */
function isCustomFieldMissing(user: User, field: CustomUserField): boolean {
  const value = readCustomField(user, field.key) ?? ''
  return value === '' && hasInput(field) && (Boolean(field.required) || shouldEnforceProgressiveProfiling(field.key, field, true))
}

export function findMissingData(user: User, authSettings: AuthSettings, fields: CustomUserField[] = []): FieldNames {
  const userAttributes = profileAttributes.filter(name => isAttributeMissing(user, name, authSettings))
  const customUserFields = fields.filter(field => isCustomFieldMissing(user, field)).map(({ key }) => key)
  return { ...(userAttributes.length && { userAttributes }), ...(customUserFields.length && { customUserFields }) }
}

/**
 * What the client asks of the customer's profile and is still empty; a complete profile gives an empty record.
 * Every start asks this, so the fields stay unsorted: a browser needs a while to learn how a language sorts.
 */
export const getMissingAuthData: (state: State) => FieldNames = createSelector(
  [getAppSettings, state => getVrelSettings(state, 'auth'), getUser, getStoredUserFields],
  (appSettings, authSettings, user, stored) =>
    appSettings && authSettings && user ? findMissingData(user, authSettings, unwrapUserFields(stored)) : {},
)
