import type { State } from '@app/resources'
import { profileAttributes } from '@app/settings/app'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { CustomUserField, ProfilingSettings, UserProfile } from 'brivola.application/app/customer/types'
import { createSelector } from 'reselect'
import { signedIn } from '../configuredLogin/fields/visibility'
import { hasInput } from '../fields/customUserFields'
import { foundPlaces } from '../fields/emptyCategories'
import { readField } from '../fields/profileFields'
import { unwrapUserFields } from '../state/readUserFields'
import { getStoredUserFields, isTosRequired } from '../state/selectors'
import { selectIsAsked } from './askedFields'
import { isEmptyValue, isFieldRequired } from './conditions'
import { type FieldNames, shouldEnforceProgressiveProfiling } from './progressiveProfiling'
import { hasVerificationField } from './verification'

type ProfileAttribute = (typeof profileAttributes)[number]

type User = Partial<UserProfile>

/** Numbers are answers where the client numbers his choices; 0 is the one that stands for none. */
const isTold = (value: unknown) => !isEmptyValue(value) || (typeof value === 'number' && value !== 0)

function isAttributeMissing(user: User, name: ProfileAttribute, authSettings: AuthSettings): boolean {
  if (isTold(readField(user, name))) return false
  const settings: ProfilingSettings = authSettings.attributes?.[name] ?? {}
  const verifies = name === 'email' && authSettings.user_verification_field_required && !hasVerificationField(user)
  return Boolean(verifies || isFieldRequired(settings, {}, user)) || shouldEnforceProgressiveProfiling(name, settings)
}

/** Here 0 and false are answers. */
function isCustomFieldMissing(user: User, field: CustomUserField): boolean {
  const value = readCustomField(user, field.key) ?? ''
  return value === '' && hasInput(field) && (Boolean(field.required) || shouldEnforceProgressiveProfiling(field.key, field, true))
}

/** A list that holds nothing is left out. */
const fieldNames = (userAttributes: string[], customUserFields: string[]): FieldNames => ({
  ...(userAttributes.length && { userAttributes }),
  ...(customUserFields.length && { customUserFields }),
})

export function findMissingData(user: User, authSettings: AuthSettings, fields: CustomUserField[] = []): FieldNames {
  const userAttributes = profileAttributes.filter(name => isAttributeMissing(user, name, authSettings))
  const customUserFields = fields.filter(field => isCustomFieldMissing(user, field)).map(({ key }) => key)
  return fieldNames(userAttributes, customUserFields)
}

const selectLackingData = createSelector(
  [getAppSettings, state => getVrelSettings(state, 'auth'), getUser, getStoredUserFields, foundPlaces],
  (appSettings, authSettings, user, stored): FieldNames =>
    appSettings && authSettings && user ? findMissingData(user, authSettings, unwrapUserFields(stored)) : {},
)

/**
 * What a signed-in customer must still tell, in either design of the login: what the client wants to know, his profile lacks, and
 * some step asks for so that it can be answered. All steps and gates go by this, and so nobody stands before an empty one.
 * Every start asks it, so the fields stay unsorted: a browser needs a while to learn how a language sorts.
 */
export const getMissingAuthData: (state: State) => FieldNames = createSelector(
  [selectLackingData, selectIsAsked, getUser, isTosRequired],
  (missing, isAskedIn, user, needsTerms) => {
    const { userAttributes = [], customUserFields = [] } = missing
    if (!userAttributes.length && !customUserFields.length) return missing
    const isAsked = isAskedIn(signedIn({ missing, needsTerms, user }))
    return fieldNames(
      userAttributes.filter(isAsked),
      customUserFields.filter(key => isAsked(`custom_fields.${key}`)),
    )
  },
)

/** Whether a signed-in customer has to accept newer terms, and some step asks for that. */
export const areTermsMissing = (state: State): boolean =>
  isTosRequired(state) && selectIsAsked(state)(signedIn({ missing: {}, needsTerms: true, user: getUser(state) }))('tos')
