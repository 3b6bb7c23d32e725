import { isAnyConditionMet, readCustomField } from '../profile/conditions'
import { isProfilingEnabled } from '../profile/progressiveProfiling'
import type { ProfilingSettings } from '../state/types'
import type { RegistrationTask, RegistrationValues } from './types'

const settingNames = new Map([
  ['cityCode', 'city_code'],
  ['streetNumber', 'street_number'],
])
const requiredByDefault = ['email', 'name']

const settingsOf = (task: RegistrationTask, name: string): ProfilingSettings | undefined => task.authSettings.attributes?.[name]

const plainValue = (value: any) => (typeof value === 'object' && value !== null ? value.value || '' : (value ?? ''))

/** A condition looks at what is typed, or at the profile of who is signed in. */
function readCondition({ signupMode, user }: RegistrationTask, values: RegistrationValues) {
  return (source: 'user' | 'custom_user_field', name: string): unknown => {
    if (source === 'user') return (signupMode ? (values as any)[name] : user?.[name]) ?? ''
    const stored = signupMode || !user ? undefined : readCustomField(user, name)
    return plainValue(stored ?? values.customUserFields[name])
  }
}

export function isUserFieldRequired(field: string, task: RegistrationTask, values: RegistrationValues): boolean {
  const name = settingNames.get(field) ?? field
  if (task.alwaysRequired.includes(name)) return true
  const settings = settingsOf(task, name)
  if (Array.isArray(settings?.required_conditions)) {
    return isAnyConditionMet(settings.required_conditions, readCondition(task, values))
  }
  const required = settings?.required ?? task.appSettings[`registration_require_${name}`] ?? requiredByDefault.includes(name)
  return Boolean(required)
}

/** Optional fields that the client wants to be asked for all the same. */
export function isUserFieldOptional(field: string, task: RegistrationTask, values: RegistrationValues): boolean {
  const name = field === 'cityCode' ? 'city_code' : field
  return !isUserFieldRequired(name, task, values) && Boolean(isProfilingEnabled(settingsOf(task, name) ?? {}))
}

/** "emailRepeat" is missing with "email", "city_code" with "city". */
export function isUserFieldMissing(field: string, task: RegistrationTask): boolean {
  const name = field === 'firstName' || field === 'lastName' ? 'name' : field
  return task.alwaysRequired.includes(name) || (task.missing.userAttributes ?? []).some(missing => name.includes(missing))
}
