import type { CustomUserField } from '../state/types'
import { isUserFieldMissing, isUserFieldOptional, isUserFieldRequired } from './fieldRules'
import type { RegistrationTask, RegistrationValues, SignupAttribute, SignupGroup, SignupStep } from './types'

export const CUSTOM_FIELD = 'custom_user_field'

const newAccountAttributes = [
  'email',
  'name',
  'password',
  'gender',
  'birthday',
  'customer_id',
  'city',
  'city_code',
  'street',
  'street_number',
  'state',
  'phone',
  'country',
]

const asCustom = ({ key }: CustomUserField): SignupAttribute => ({ key, type: CUSTOM_FIELD })
const asAttribute = (key: string): SignupAttribute => ({ key })
const steps = (...lists: SignupAttribute[][]): SignupStep[] =>
  lists.filter(attributes => attributes.length).map(attributes => ({ groups: [{ attributes }] }))

/** The client's own order, without what the customer has given already. Fields it forgets come last. */
function configuredSteps(task: RegistrationTask, configured: unknown): SignupStep[] {
  const placed = new Set<string>()
  const isAsked = ({ key, type }: SignupAttribute) => {
    if (type !== CUSTOM_FIELD) return isUserFieldMissing(key, task)
    const isMissing = task.customFields.some(field => field.key === key)
    if (isMissing) placed.add(key)
    return isMissing
  }
  const own = (Array.isArray(configured) ? configured : [])
    .map(({ groups = [] }: SignupStep) => ({
      groups: groups
        .map(group => ({ ...group, attributes: (group.attributes ?? []).filter(isAsked) }))
        .filter(({ attributes }) => attributes.length),
    }))
    .filter(({ groups }) => groups.length)
  return [...own, ...steps(task.customFields.filter(({ key }) => !placed.has(key)).map(asCustom))]
}

/** First what is required, then what is optional, then the terms. */
function generatedSteps(task: RegistrationTask, values: RegistrationValues): SignupStep[] {
  const candidates = task.signupMode ? newAccountAttributes : (task.missing.userAttributes ?? [])
  const required = candidates
    .filter(name => isUserFieldRequired(name, task, values))
    .flatMap(name => (name === 'email' ? [name, 'emailRepeat'] : [name]))
  const optional = candidates.filter(name => isUserFieldOptional(name, task, values))
  const isOptional = (field: CustomUserField) => !field.required && Boolean(field.ask_after_login)
  return steps(
    [...required.map(asAttribute), ...task.customFields.filter(field => field.required).map(asCustom)],
    [...optional.map(asAttribute), ...task.customFields.filter(isOptional).map(asCustom)],
    task.needsTos ? [asAttribute('terms_and_privacy')] : [],
  )
}

/** The steps in which this customer is asked for what the client wants to know. */
export function createSignupSteps(task: RegistrationTask, values: RegistrationValues): SignupStep[] {
  const { signup_steps: configured } = task.authSettings
  const all = 'signup_steps' in task.authSettings ? configuredSteps(task, configured) : generatedSteps(task, values)
  const isRequired = ({ key }: SignupAttribute) =>
    isUserFieldRequired(key, task, values) || task.customFields.some(field => field.key === key && field.required)
  const withHint = (group: SignupGroup) => ({ ...group, hideRequiredHint: !group.attributes.some(isRequired) })
  return all.map(({ groups }) => ({ groups: groups.map(withHint) }))
}
