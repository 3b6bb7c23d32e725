import type { AuthSettings } from '@app/settings/server'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { CUSTOM_FIELD } from '../fields/customUserFields'
import { arrangeGroup, type SignupAttribute, type SignupGroup } from '../fields/fieldGroups'
import { isNoChoice } from '../fields/offeredChoices'
import { type FieldName, fieldsNamed, profileFields } from '../fields/profileFields'
import { plainAnswer } from '../fields/sentAnswers'
import { findSignupSteps } from '../profile/askedFields'
import { isAnyConditionMet } from '../profile/conditions'
import {
  answerReader,
  isUserFieldMissing,
  isUserFieldOptional,
  isUserFieldRequired,
  plainValue,
  type RegistrationTask,
  type RegistrationValues,
} from './registration'

export const TERMS = 'terms_and_privacy'
export const INVITE_CODE = 'friend_invite'

export interface SignupStep {
  groups: SignupGroup[]
}

/** Arranges the fields that the screen can draw. If `values` is given, leaves out fields whose conditions aren't met. */
export function arrange(group: SignupGroup, task: RegistrationTask, values?: RegistrationValues) {
  const blocks = arrangeGroup(
    group,
    task.layouts,
    conditions => !values || isAnyConditionMet(conditions, answerReader(task, values)),
  )
  return blocks.map(block => ({ ...block, fields: block.fields.filter(({ attribute }) => task.canDraw(attribute)) }))
}

/** Like `arrange`, but returns a plain list of the fields. */
export const drawnIn = (group: SignupGroup, task: RegistrationTask, values?: RegistrationValues): SignupAttribute[] =>
  arrange(group, task, values).flatMap(({ fields }) => fields.map(({ attribute }) => attribute))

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

export const asCustom = ({ key }: CustomUserField): SignupAttribute => ({ key, type: CUSTOM_FIELD })
export const asAttribute = (key: string): SignupAttribute => ({ key })
const steps = (...lists: SignupAttribute[][]): SignupStep[] =>
  lists.filter(attributes => attributes.length).map(attributes => ({ groups: [{ attributes }] }))

/** Returns the fields that the server needs for a new account. The login screen may already have asked for some of them. */
function neededForAccount(task: RegistrationTask, values: RegistrationValues): string[] {
  const { signupMode, enteredAtLogin, authSettings } = task
  if (!signupMode) return []
  const needsGender = authSettings.attributes?.gender?.required || isUserFieldRequired('gender', task, values)
  return [...(enteredAtLogin.length ? [] : ['email', 'password']), ...(needsGender ? ['gender'] : [])]
}

/** First and last name are only sent together, so customers who enter one of them have to enter the other. */
const otherName: Partial<Record<FieldName, FieldName>> = { first_name: 'last_name', last_name: 'first_name' }

/** Adds fields to the step's last group, or to a new group if the last one can't show them. */
export function withFields({ groups }: SignupStep, attributes: SignupAttribute[], task: RegistrationTask): SignupStep {
  if (!attributes.length) return { groups }
  const last = groups.at(-1) ?? { attributes: [] }
  const longer = { ...last, attributes: [...last.attributes, ...attributes] }
  const isDrawn = drawnIn(longer, task).length === drawnIn(last, task).length + attributes.length
  return { groups: isDrawn ? [...groups.slice(0, -1), longer] : [...groups, { attributes, hideRequiredHint: true }] }
}

/** If the client asks only for the first or only for the last name, adds the other one. */
function withFullNames(steps: SignupStep[], task: RegistrationTask): SignupStep[] {
  const fieldsOf = (groups: SignupGroup[]) =>
    groups.flatMap(group => drawnIn(group, task)).flatMap(({ key, type }) => (type === CUSTOM_FIELD ? [] : fieldsNamed(key)))
  const all = fieldsOf(steps.flatMap(({ groups }) => groups))
  const missingIn = ({ groups }: SignupStep) =>
    fieldsOf(groups)
      .flatMap(name => otherName[name] ?? [])
      .filter(other => !all.includes(other))
  return steps.map(step => withFields(step, missingIn(step).map(asAttribute), task))
}

/**
 * Returns the client's steps, without fields that are already filled in. Adds what these steps lack: fields for a new account to
 * the first step, custom fields to an extra last step.
 */
function configuredSteps(
  task: RegistrationTask,
  values: RegistrationValues,
  configured: NonNullable<AuthSettings['signup_steps']>,
): SignupStep[] {
  const needed = neededForAccount(task, values).filter(name => !task.enteredAtLogin.includes(name))
  const isAsked = ({ key, type }: SignupAttribute) =>
    type === CUSTOM_FIELD
      ? task.customFields.some(field => field.key === key)
      : (isUserFieldMissing(key, task) || needed.includes(key)) && !task.enteredAtLogin.includes(key)
  const listed = configured
    .map(({ groups = [] }) => ({
      groups: groups
        .map(group => ({ ...group, attributes: (group.attributes ?? []).filter(isAsked) }))
        .filter(group => drawnIn(group, task).length),
    }))
    .filter(({ groups }) => groups.length)
  const clientSteps = withFullNames(listed, task)
  const drawn = clientSteps.flatMap(({ groups }) => groups.flatMap(group => drawnIn(group, task)))
  // A custom field may have the same name as a profile field, so the name alone isn't enough.
  const isLacking = (name: string, isCustom: boolean) =>
    !drawn.some(({ key, type }) => key === name && (type === CUSTOM_FIELD) === isCustom)
  const [first = { groups: [] }, ...others] = clientSteps
  const lacking = needed.filter(name => isLacking(name, false)).map(asAttribute)
  return [
    ...(clientSteps.length || lacking.length ? [withFields(first, lacking, task)] : []),
    ...others,
    ...steps(task.customFields.filter(({ key }) => isLacking(key, true)).map(asCustom)),
  ]
}

/** Returns a step for required fields, one for optional fields and one for the terms. Empty steps are left out. */
function generatedSteps(task: RegistrationTask, values: RegistrationValues): SignupStep[] {
  const names = task.signupMode ? newAccountAttributes : (task.missing.userAttributes ?? [])
  const candidates = names.filter(name => !task.enteredAtLogin.includes(name))
  const isOptional = (name: string) => isUserFieldOptional(name, task, values)
  const needed = neededForAccount(task, values)
  const isRequired = (name: string) => isUserFieldRequired(name, task, values) || needed.includes(name)
  // For signed-in customers, missing fields are required unless the settings make them optional.
  const required = candidates
    .filter(name => (task.signupMode ? isRequired(name) : !isOptional(name)))
    .flatMap(name => (name === 'email' ? [name, 'email_repeat'] : [name]))
  const optional = candidates.filter(name => isOptional(name) && !required.includes(name))
  const isOptionalCustomField = (field: CustomUserField) => !field.required && Boolean(field.ask_after_login)
  return steps(
    [...required.map(asAttribute), ...task.customFields.filter(field => field.required).map(asCustom)],
    [...optional.map(asAttribute), ...task.customFields.filter(isOptionalCustomField).map(asCustom)],
    task.needsTos ? [asAttribute(TERMS)] : [],
  )
}

/** Returns this customer's steps: the client's own if there are any, otherwise generated ones. */
export function createSignupSteps(task: RegistrationTask, values: RegistrationValues): SignupStep[] {
  const configured = findSignupSteps(task.authSettings)
  const found = configured ? configuredSteps(task, values, configured) : generatedSteps(task, values)
  // If there are no steps, adds one for the terms. If there are steps, but without the terms, a dialog asks later.
  const all = found.length ? found : steps(task.needsTos ? [asAttribute(TERMS)] : [])
  const isRequired = ({ key }: SignupAttribute) =>
    isUserFieldRequired(key, task, values) || task.customFields.some(field => field.key === key && field.required)
  const withHint = (group: SignupGroup) => ({ ...group, hideRequiredHint: !group.attributes.some(isRequired) })
  return all.map(({ groups }) => ({ groups: groups.map(withHint) }))
}

export interface StepFields {
  hasTerms: boolean
  hasInviteCode: boolean
  customFields: CustomUserField[]
  /** The values that would be sent, by field. */
  userFields: Partial<Record<FieldName, unknown>>
}

/**
 * Returns the step's fields and their values. Leaves out fields that the screen can't draw, because customers can't fill them in.
 */
export function fieldsOfStep(step: SignupStep | undefined, task: RegistrationTask, values: RegistrationValues): StepFields {
  const attributes = (step?.groups ?? []).flatMap(group => drawnIn(group, task, values))
  const custom = attributes.filter(({ type }) => type === CUSTOM_FIELD)
  const profile = attributes.filter(({ type }) => type !== CUSTOM_FIELD)
  const names = profile.flatMap(({ key }) => fieldsNamed(key))
  return {
    hasTerms: attributes.some(({ key }) => key === TERMS),
    hasInviteCode: profile.some(({ key }) => key === INVITE_CODE),
    customFields: custom.flatMap(({ key }) => task.customFields.find(field => field.key === key) ?? []),
    userFields: Object.fromEntries(names.map(name => [name, plainValue(values[name])])),
  }
}

const isBlank = (value: unknown) => (typeof value === 'string' ? !value.trim() : !value)

/** Returns the fields that the customer still has to fill in. For signed-in customers, a value in their profile is enough. */
export function findMissingUserFields(
  userFields: StepFields['userFields'],
  task: RegistrationTask,
  values: RegistrationValues,
): FieldName[] {
  const isOtherNameFilled = (name: FieldName) => !isBlank(userFields[otherName[name]!])
  const isNeeded = (name: FieldName) =>
    name === 'password' || (isUserFieldRequired(name, task, values) && (task.signupMode || isUserFieldMissing(name, task)))
  const names = Object.keys(userFields) as FieldName[]
  return names.filter(
    name => !profileFields[name].repeats && isBlank(userFields[name]) && (isNeeded(name) || isOtherNameFilled(name)),
  )
}

/** Returns the required fields without an answer. A cleared number or date counts as an answer. */
export const findMissingCustomUserFields = (fields: CustomUserField[], entered: Record<string, unknown>): string[] =>
  fields
    .filter(({ key, type, required }) => {
      if (type === 'bool' || !required) return false
      const value = entered[key]
      if (type === 'text') return !value
      return value === undefined || value === null || (type === 'select' && isNoChoice(plainAnswer(value)))
    })
    .map(({ key }) => key)
