import type { State } from '@app/resources'
import { profileAttributes } from '@app/settings/app'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { CustomUserField, ProfilingSettings, UserProfile } from 'brivola.application/app/customer/types'
import { createSelector } from 'reselect'
import { signedInData } from '../configuredLogin/fields/visibility'
import { hasInput } from '../fields/customUserFields'
import { getCheckedCategories } from '../fields/emptyCategories'
import { readField, settingNameOf } from '../fields/profileFields'
import { unwrapUserFields } from '../state/readUserFields'
import { getStoredUserFields, isTosRequired } from '../state/selectors'
import { selectIsAsked } from './askedFields'
import { isCustomFieldRequired, isEmptyValue, isFieldRequired } from './conditions'
import { type FieldNames, shouldEnforceProgressiveProfiling } from './progressiveProfiling'
import { hasVerificationField } from './verification'

type ProfileAttribute = (typeof profileAttributes)[number]

type User = Partial<UserProfile>

/** Numbers count as answers, because some clients number their choices. 0 means no choice. */
const isAnswered = (value: unknown) => !isEmptyValue(value) || (typeof value === 'number' && value !== 0)

/** Returns whether the profile contains the field. The first and last name count as one field. */
export const hasAttribute = (user: User, name: string): boolean => isAnswered(readField(user, settingNameOf(name)))

/** In custom fields, 0 and false are answers, too. */
export const hasCustomField = (user: User, key: string): boolean => (readCustomField(user, key) ?? '') !== ''

function isAttributeMissing(user: User, name: ProfileAttribute, authSettings: AuthSettings): boolean {
  if (hasAttribute(user, name)) return false
  const settings: ProfilingSettings = authSettings.attributes?.[name] ?? {}
  const verifies = name === 'email' && authSettings.user_verification_field_required && !hasVerificationField(user)
  return Boolean(verifies || isFieldRequired(settings, {}, user)) || shouldEnforceProgressiveProfiling(name, settings)
}

function isCustomFieldMissing(user: User, field: CustomUserField): boolean {
  const isDue = isCustomFieldRequired(field, user) || shouldEnforceProgressiveProfiling(field.key, field, true)
  return !hasCustomField(user, field.key) && hasInput(field) && isDue
}

/** Leaves out empty lists. */
const fieldNames = (userAttributes: string[], customUserFields: string[]): FieldNames => ({
  ...(userAttributes.length && { userAttributes }),
  ...(customUserFields.length && { customUserFields }),
})

export function findMissingData(user: User, authSettings: AuthSettings, fields: CustomUserField[] = []): FieldNames {
  const userAttributes = profileAttributes.filter(name => isAttributeMissing(user, name, authSettings))
  const customUserFields = fields.filter(field => isCustomFieldMissing(user, field)).map(({ key }) => key)
  return fieldNames(userAttributes, customUserFields)
}

// Uses the unsorted fields: this runs at every start, and sorting is slow in some browsers.
const selectLackingData = createSelector(
  [getAppSettings, state => getVrelSettings(state, 'auth'), getUser, getStoredUserFields, getCheckedCategories],
  (appSettings, authSettings, user, stored): FieldNames =>
    appSettings && authSettings && user ? findMissingData(user, authSettings, unwrapUserFields(stored)) : {},
)

/** Returns the signed-in customer's missing data, but only fields that a registration step can ask for. */
export const getMissingAuthData: (state: State) => FieldNames = createSelector(
  [selectLackingData, selectIsAsked, getUser, isTosRequired],
  (missing, isAskedIn, user, needsTerms) => {
    const { userAttributes = [], customUserFields = [] } = missing
    if (!userAttributes.length && !customUserFields.length) return missing
    const isAsked = isAskedIn(signedInData({ missing, needsTerms, user }))
    return fieldNames(
      userAttributes.filter(isAsked),
      customUserFields.filter(key => isAsked(`custom_fields.${key}`)),
    )
  },
)
