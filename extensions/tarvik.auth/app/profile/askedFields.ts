import { entry, type State } from '@app/resources'
import { getVrelSettings } from '@app/shell/settings/selectors'
import type { AuthSettings, ScreenConfiguration } from '@app/shell/settings/server'
import { createSelector } from 'reselect'
import { addressFields, settingNameOf } from '../fields/profileFields'
import { getAllRegistrationScreens, hasAddressFields, selectLoginFlowStatus } from '../login/loginScreens'
import type { Situation } from '../loginFlow/fields/visibility'
import { findConfiguredFields } from '../loginFlow/screens/configuredFields'

/** By the names of the settings; the client's own fields as "custom_fields.club", the terms as "tos". */
type IsAsked = (field: string) => boolean

type Screens = Record<string, ScreenConfiguration>

/** The steps of a registration that the client has designed himself: none of them, and the app's own ask. */
export const findDesignedSteps = (screens: Screens = {}): string[] =>
  entry(screens, 'login_screen_0') ? getAllRegistrationScreens(screens) : []

function askedByFlow(screens: Screens = {}, { attributes }: AuthSettings, situation: Situation): IsAsked {
  const designed = findDesignedSteps(screens)
  if (!designed.length) return field => !addressFields.some(name => name === field) || hasAddressFields(attributes)
  const trees = designed.map(key => screens[key]!.components)
  const fields = findConfiguredFields(trees, situation)
  return field => fields.includes(field)
}

/** What the client's list of steps forgets of his own fields comes last, and the terms have a dialog. */
function askedByClassicSteps({ signup_steps: steps }: AuthSettings): IsAsked {
  if (!steps) return () => true
  const placed = steps.flatMap(({ groups = [] }) => groups.flatMap(({ attributes = [] }) => attributes))
  const names = placed.map(({ key }) => settingNameOf(key))
  return field => field === 'tos' || field.startsWith('custom_fields.') || names.includes(field)
}

/** Whether some step asks a signed-in customer for a field, in the design of registration that this client has. */
export const selectIsAsked: (state: State) => (situation: Situation) => IsAsked = createSelector(
  [selectLoginFlowStatus, state => getVrelSettings(state, 'navigation')?.screens, state => getVrelSettings(state, 'auth')],
  (isFlow, screens, auth = {}) =>
    situation =>
      isFlow ? askedByFlow(screens, auth, situation) : askedByClassicSteps(auth),
)
