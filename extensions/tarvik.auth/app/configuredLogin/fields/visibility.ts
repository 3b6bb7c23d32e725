import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { isDeviceUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { settingNameOf } from '../../fields/profileFields'
import type { FieldNames } from '../../profile/progressiveProfiling'
import { type FormValues, readValue } from '../form/flowForm'

/** Everything that conditions can check. */
export interface VisibilityData {
  missing: FieldNames
  isSignedIn: boolean
  needsTerms: boolean
  user?: UserProfile
  /** Answers from earlier steps. */
  handed: FormValues
}

/** Returns the situation of a signed-in customer who hasn't entered anything yet. */
export const signedInData = (customer: Pick<VisibilityData, 'missing' | 'needsTerms' | 'user'>): VisibilityData => ({
  ...customer,
  isSignedIn: true,
  handed: {},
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

function valueToCheck({ isSignedIn, user, handed }: VisibilityData, name: string): unknown {
  if (name === 'current_country') return getCurrentCountry().toLowerCase()
  if (!isSignedIn) return readValue(handed, name)
  return name.includes('.') ? readCustomField(user ?? {}, name.slice(name.indexOf('.') + 1)) : user?.[name]
}

function hasValue(situation: VisibilityData, { fieldName = '', values = [], match = true }: Metadata): boolean {
  const value = valueToCheck(situation, fieldName)
  const plain = typeof value === 'object' && value !== null ? (value as { value?: unknown }).value : value
  return (Array.isArray(values) && values.includes(plain)) === match
}

const conditions = new Map<string, (now: VisibilityData, name: string, metadata?: Metadata) => boolean>([
  ['MISSING_DATA', (now, name) => isMissing(now, name) || (now.needsTerms && name === 'tos')],
  ['USER', ({ isSignedIn }) => isSignedIn],
  ['NOT_USER', ({ isSignedIn }) => !isSignedIn],
  ['DEVICE_USER', ({ user }) => isDeviceUser(user)],
  ['FIELD_REQUIRED', ({ handed }, _, metadata) => readValue(handed, metadata?.fieldName ?? '') !== undefined],
  [
    'MISSING_MULTIPLE',
    (now, _, metadata) => Array.isArray(metadata?.fields) && metadata.fields.some((field: string) => isMissing(now, field)),
  ],
  ['VALUE_CHECK', (now, _, metadata) => Boolean(metadata) && hasValue(now, metadata!)],
])

/** Returns whether the conditions for a field, or for another part of a screen, are met. */
export function isVisible({ name = '', conditions: wanted, conditionsResolution }: Visibility, now: VisibilityData): boolean {
  if (!Array.isArray(wanted)) return true
  // A condition that this version doesn't know counts as met: it must not hide a field.
  const holds = (one: { name: string; metadata?: Metadata } | null) =>
    conditions.get(one?.name ?? '')?.(now, String(name), one?.metadata ?? undefined) ?? true
  return conditionsResolution === 'AND' ? wanted.every(holds) : wanted.some(holds)
}
