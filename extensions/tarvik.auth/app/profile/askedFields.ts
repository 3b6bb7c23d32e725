import { entry, type State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings, ScreenConfiguration } from '@app/settings/server'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import type { Condition } from 'brivola.application/app/customer/types'
import { createSelector } from 'reselect'
import type { VisibilityData } from '../configuredLogin/fields/visibility'
import { findConfiguredFields } from '../configuredLogin/screens/configuredFields'
import { CUSTOM_FIELD } from '../fields/customUserFields'
import { arrangeGroup, type GroupLayout, type SignupAttribute, type SignupGroup } from '../fields/fieldGroups'
import { addressFields, settingNameOf } from '../fields/profileFields'
import { getRegisterScreenForApp, selectLoginFlowStatus } from '../login/loginChoice'
import { ext } from '../names'
import { areConditionsMet } from './conditions'
import { hasAddressFields } from './progressiveProfiling'

/** Returns whether the registration asks for a field: "email", "custom_fields.club", "tos" (the terms) … */
type IsAsked = (field: string) => boolean

type Screens = Record<string, ScreenConfiguration>

const REGISTRATION = 'register_screen_'
const stepNumber = (key: string) => Number.parseInt(key.split(REGISTRATION)[1]!, 10)

/** Returns the steps of the registration, sorted by number. Those without a number come last. */
export const getAllRegistrationScreens = (configuration: Record<string, unknown> = {}): string[] => {
  const keys = Object.keys(configuration).filter(key => key.includes(REGISTRATION))
  const numbered = keys.filter(key => !Number.isNaN(stepNumber(key)))
  const others = keys.filter(key => Number.isNaN(stepNumber(key)))
  return [...numbered.sort((a, b) => stepNumber(a) - stepNumber(b)), ...others.sort()]
}

/**
 * Returns the registration steps that the client has set up for the configured login. Without any, the app uses its own steps.
 */
export const findConfiguredSteps = (screens: Screens = {}): string[] =>
  entry(screens, 'login_screen_0') ? getAllRegistrationScreens(screens) : []

/** Returns the steps that the client has set up for the classic registration. Undefined if they contain no field. */
export function findSignupSteps({ signup_steps: steps }: AuthSettings): AuthSettings['signup_steps'] {
  const isFilled = steps?.some(({ groups }) => groups?.some(({ attributes }) => attributes?.length))
  if (steps && !isFilled) warnDevelopers("auth.signup_steps asks for nothing, so the app's own steps are used.")
  return isFilled ? steps : undefined
}

function askedByFlow(screens: Screens = {}, { attributes }: AuthSettings, data: VisibilityData): IsAsked {
  const steps = findConfiguredSteps(screens)
  if (!steps.length) return field => !addressFields.some(name => name === field) || hasAddressFields(attributes)
  const trees = steps.map(key => screens[key]!.components)
  const fields = findConfiguredFields(trees, data)
  return field => fields.includes(field)
}

/** Returns the group's fields that the client's layout can show. Some of them may only appear after a certain answer. */
function drawnIn(group: SignupGroup, layouts: GroupLayout[], { missing, user }: VisibilityData): SignupAttribute[] {
  const isOpen = ({ key }: Condition) => missing.customUserFields?.some(name => key === `custom_user_field.${name}`)
  const isAnyMet = (conditions: Condition[]) => conditions.some(isOpen) || areConditionsMet(conditions, {}, user)
  return arrangeGroup(group, layouts, isAnyMet).flatMap(({ fields }) => fields.map(({ attribute }) => attribute))
}

const nameOf = ({ key, type }: SignupAttribute) => (type === CUSTOM_FIELD ? `custom_fields.${key}` : settingNameOf(key))

function askedByClassicSteps(auth: AuthSettings, layouts: GroupLayout[], data: VisibilityData): IsAsked {
  const steps = findSignupSteps(auth)
  if (!steps) return () => true
  const groups = steps.flatMap(step => step.groups ?? []).map(group => ({ ...group, attributes: group.attributes ?? [] }))
  const listed = groups.flatMap(({ attributes }) => attributes.map(nameOf))
  const drawn = groups.flatMap(group => drawnIn(group, layouts, data).map(nameOf))
  // The terms and custom fields are asked for even if the client's steps don't contain them.
  const isAdded = (field: string) => field.startsWith('custom_fields.') && !listed.includes(field)
  const isAsked: IsAsked = field => field === 'tos' || isAdded(field) || drawn.includes(field)
  const { customUserFields = [] } = data.missing
  const asked = customUserFields.filter(key => isAsked(`custom_fields.${key}`))
  if (asked.length === customUserFields.length) return isAsked
  // The other fields stay hidden, and so do those that depend on the answers to them.
  return askedByClassicSteps(auth, layouts, { ...data, missing: { ...data.missing, customUserFields: asked } })
}

/** Only `GroupedRegisterScreen` has layouts for its groups. */
const selectLayouts = (state: State): GroupLayout[] | undefined =>
  getRegisterScreenForApp(state) === ext('GroupedRegisterScreen')
    ? getVrelSettings(state, 'navigation')?.screens?.groupedRegisterScreen?.components
    : undefined

export const selectIsAsked: (state: State) => (data: VisibilityData) => IsAsked = createSelector(
  [
    selectLoginFlowStatus,
    state => getVrelSettings(state, 'navigation')?.screens,
    state => getVrelSettings(state, 'auth'),
    selectLayouts,
  ],
  (isFlow, screens, auth = {}, layouts = []) =>
    data =>
      isFlow ? askedByFlow(screens, auth, data) : askedByClassicSteps(auth, layouts, data),
)
