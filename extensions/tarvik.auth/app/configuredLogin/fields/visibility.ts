import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { isDeviceUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { settingNameOf } from '../../fields/profileFields'
import type { FieldNames } from '../../profile/progressiveProfiling'
import { type FormValues, readValue } from '../form/flowForm'

/** The data that conditions can check. */
export interface VisibilityData {
  missing: FieldNames
  isSignedIn: boolean
  needsTerms: boolean
  user?: UserProfile
  /** Answers from earlier steps. */
  answers: FormValues
  /** The code of the country in which the customer uses the app. */
  country: string
}

/** Returns the data for a signed-in customer who hasn't answered anything yet. */
export const signedInData = (customer: Pick<VisibilityData, 'missing' | 'needsTerms' | 'user'>): VisibilityData => ({
  ...customer,
  isSignedIn: true,
  answers: {},
  country: getCurrentCountry(),
})

interface Metadata {
  fieldName?: string
  fields?: string[]
  values?: unknown[]
  match?: boolean
}

export interface Visibility {
  /** The field that the condition "MISSING_DATA" checks. */
  name?: string | number
  conditions?: { name: string; metadata?: Metadata }[]
  conditionsResolution?: 'OR' | 'AND'
}

const isMissing = ({ missing: { userAttributes = [], customUserFields = [] } }: VisibilityData, name: string) =>
  userAttributes.includes(settingNameOf(name)) || customUserFields.includes(name)

function valueToCheck({ isSignedIn, user, answers, country }: VisibilityData, name: string): unknown {
  if (name === 'current_country') return country.toLowerCase()
  if (!isSignedIn) return readValue(answers, name)
  return name.includes('.') ? readCustomField(user ?? {}, name.slice(name.indexOf('.') + 1)) : user?.[name]
}

function hasValue(data: VisibilityData, { fieldName = '', values = [], match = true }: Metadata): boolean {
  const value = valueToCheck(data, fieldName)
  const plain = typeof value === 'object' && value !== null ? (value as { value?: unknown }).value : value
  return (Array.isArray(values) && values.includes(plain)) === match
}

const checks = new Map<string, (data: VisibilityData, name: string, metadata?: Metadata) => boolean>([
  ['MISSING_DATA', (data, name) => isMissing(data, name) || (data.needsTerms && name === 'tos')],
  ['USER', ({ isSignedIn }) => isSignedIn],
  ['NOT_USER', ({ isSignedIn }) => !isSignedIn],
  ['DEVICE_USER', ({ user }) => isDeviceUser(user)],
  ['FIELD_REQUIRED', ({ answers }, _, metadata) => readValue(answers, metadata?.fieldName ?? '') !== undefined],
  [
    'MISSING_MULTIPLE',
    (data, _, metadata) => Array.isArray(metadata?.fields) && metadata.fields.some((field: string) => isMissing(data, field)),
  ],
  ['VALUE_CHECK', (data, _, metadata) => Boolean(metadata) && hasValue(data, metadata!)],
])

/** Returns whether the conditions for a field, or for another part of a screen, are met. */
export function isVisible({ name = '', conditions, conditionsResolution }: Visibility, data: VisibilityData): boolean {
  if (!Array.isArray(conditions)) return true
  // A condition that this version doesn't know counts as met: it must not hide a field.
  const isMet = (condition: { name: string; metadata?: Metadata } | null) =>
    checks.get(condition?.name ?? '')?.(data, String(name), condition?.metadata ?? undefined) ?? true
  return conditionsResolution === 'AND' ? conditions.every(isMet) : conditions.some(isMet)
}
