/*
 * Decides whether a guarded field is shown, from conditions named in the screen's configuration.
 * On first showing it takes a snapshot of the store and of the answers entered so far, then tests
 * each condition against it. The result is kept in state, so later changes in the store or the
 * form do not alter it until the control is mounted anew.
 */
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { getUser, isAuthenticated, isDeviceUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { getStore } from 'brivola.redux/app/store'
import { type ReactNode, useState } from 'react'
import { getMissingAuthData } from '../../profile/missingData'
import type { FieldNames } from '../../profile/progressiveProfiling'
import { isTosRequired } from '../../state/selectors'
import { useFlowScreen } from '../flowScreen'
import { answersOf, type FormValues, readValue } from '../form/flowForm'

/** What conditions look at, as it was when the control first showed. */
interface Situation {
  name: string
  missing: FieldNames
  isSignedIn: boolean
  needsTerms: boolean
  user?: UserProfile
  /** What the steps before have entered. */
  handed: FormValues
}

/**
 * VALUE_CHECK reads fieldName, values and match; FIELD_REQUIRED reads only fieldName, and
 * MISSING_MULTIPLE only fields.
 */
interface Metadata {
  fieldName?: string
  fields?: string[]
  values?: unknown[]
  match?: boolean
}

const isMissing = ({ missing: { userAttributes = [], customUserFields = [] } }: Situation, name: string) =>
  userAttributes.includes(name) || customUserFields.includes(name)

function valueToCheck({ isSignedIn, user, handed }: Situation, name: string): unknown {
  // The country is put in lower case, so the configured values have to be in lower case to match.
  if (name === 'current_country') return getCurrentCountry().toLowerCase()
  // Before sign-in there is no profile to ask, so the answers of the form are looked at;
  // afterwards only the profile counts.
  if (!isSignedIn) return readValue(handed, name)
  // A dotted name means a custom field: 'custom_fields.size' is looked up as 'size', whereas
  // 'email' is read from the profile directly.
  return name.includes('.') ? readCustomField(user ?? {}, name.split('.')[1]!) : user?.[name]
}

function hasValue(situation: Situation, { fieldName = '', values = [], match = true }: Metadata): boolean {
  const value = valueToCheck(situation, fieldName)
  // Some fields keep an object, such as a chosen place; its value member is compared instead.
  const plain = typeof value === 'object' && value !== null ? (value as { value?: unknown }).value : value
  // With values ['de'] and the country 'de' the inner test is true, so match true shows the field
  // and match false hides it. A values entry that is no array contains nothing and holds only for
  // match false.
  return (Array.isArray(values) && values.includes(plain)) === match
}

/**
 * For MISSING_MULTIPLE a single missing field is enough. FIELD_REQUIRED asks only for something
 * other than undefined, so an empty text passes.
 */
const conditions = new Map<string, (situation: Situation, metadata?: Metadata) => boolean>([
  ['MISSING_DATA', now => isMissing(now, now.name) || (now.needsTerms && now.name === 'tos')],
  ['USER', ({ isSignedIn }) => isSignedIn],
  ['NOT_USER', ({ isSignedIn }) => !isSignedIn],
  ['DEVICE_USER', ({ user }) => isDeviceUser(user)],
  ['FIELD_REQUIRED', ({ handed }, metadata) => readValue(handed, metadata?.fieldName ?? '') !== undefined],
  [
    'MISSING_MULTIPLE',
    (now, metadata) => Array.isArray(metadata?.fields) && metadata.fields.some((field: string) => isMissing(now, field)),
  ],
  ['VALUE_CHECK', (now, metadata) => Boolean(metadata) && hasValue(now, metadata!)],
])

interface VisibilityControlProps {
  /** The field that is guarded. */
  name?: string
  conditions?: { name: string; metadata?: Metadata }[]
  conditionsResolution?: 'OR' | 'AND'
  children?: ReactNode
}

function isVisible({ conditions: wanted, conditionsResolution }: VisibilityControlProps, situation: Situation): boolean {
  // Without a list the field is shown. An empty list is different: it holds under 'AND' but hides
  // the field otherwise.
  if (!Array.isArray(wanted)) return true
  // A condition that this app does not know yet must not hide a field.
  const holds = (one: { name: string; metadata?: Metadata } | null) =>
    conditions.get(one?.name ?? '')?.(situation, one?.metadata ?? undefined) ?? true
  // Anything but 'AND' is treated as 'OR', where one unknown condition is enough to show the
  // field.
  return conditionsResolution === 'AND' ? wanted.every(holds) : wanted.some(holds)
}

/** Shows a field to those whom it concerns. It decides once: what the customer enters here must not take the field away. */
export function VisibilityControl(props: VisibilityControlProps) {
  const { form } = useFlowScreen()
  const [isShown] = useState(() => {
    const state = getStore().getState()
    return isVisible(props, {
      name: props.name ?? '',
      missing: getMissingAuthData(state),
      isSignedIn: isAuthenticated(state),
      needsTerms: isTosRequired(state),
      user: getUser(state),
      handed: answersOf(form.state()),
    })
  })
  return isShown ? props.children : null
}
