import { kindOf } from '@app/resources'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { getUser } from 'brivola.application/app/customer/selectors'
import { noteScreen } from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
import { attachSetupScreenData } from '../../country/attachSetupScreenData'
import { type FieldName, fieldsNamed, isProfileField, readField, settingNameOf } from '../../fields/profileFields'
import { filledAnswers } from '../../fields/sentAnswers'
import { alertFieldErrors, findFieldErrors } from '../../fields/serverErrors'
import { leaveLogin, noteMissingData } from '../../gates/userAuthenticatedFlow'
import { login, register as registerAccount } from '../../login/loginRequests'
import type { FieldNames } from '../../profile/progressiveProfiling'
import { updateMissingAuthData } from '../../profile/updateProfile'
import { isTaken } from '../../register/useSignUp'
import { alertIfSessionOver } from '../../session/sessionCheck'
import type { LoginResult } from '../../session/signInWith'
import { getCustomUserFields, isProfileOnDevice } from '../../state/selectors'
import { offerCode } from '../code/requestCode'
import { answersOf, answersToSend, type FlowForm, hasAgreedIn } from '../form/flowForm'
import { furtherDataScreen } from '../screens/registrationScreens'
import { isStepNeeded } from '../screens/selectScreens'
import { hasLeft, whileLocked } from '../step'
import { openStep } from './openStep'
import type { ActionContext, ServerAction } from './useButtonAction'

const FURTHER_DATA = 'register_screen_further_data'

/** Returns all fields that the steps have asked for, even empty ones. The app doesn't immediately ask for them again. */
function askedBy(form: FlowForm): FieldNames {
  const names = Object.keys(answersOf(form.state()))
  const customFields = names.filter(name => name.startsWith('custom_fields.'))
  return {
    userAttributes: names.filter(name => !customFields.includes(name)).map(settingNameOf),
    customUserFields: customFields.map(name => name.slice('custom_fields.'.length)),
  }
}

async function register({ signUp, flow }: ActionContext): Promise<LoginResult> {
  const { email = '', password } = answersOf(flow.form.state())
  const hasAgreed = hasAgreedIn(flow.form.state())
  const fields = attachSetupScreenData(filledAnswers(answersToSend(flow.form.state())))
  const signIn = password ? login(email, password, hasAgreed) : undefined
  return signUp(registerAccount(fields, askedBy(flow.form), { hasAgreed }), signIn, email)
}

/** Saves the data that was missing in a signed-in customer's profile. */
async function completeProfile({ dispatch, flow }: ActionContext): Promise<undefined> {
  const data = filledAnswers(answersToSend(flow.form.state()))
  const hasData = Object.keys(data).length > 0
  const markAsAnswered = noteMissingData()
  const acceptsTerms = answersOf(flow.form.state()).tos === true
  await dispatch(updateMissingAuthData(hasData ? attachSetupScreenData(data) : {}, acceptsTerms))
  markAsAnswered()
  leaveLogin()
  return undefined
}

async function submit(context: ActionContext) {
  const { isSignedIn, dispatch, flow } = context
  const isStepOpen = noteScreen()
  try {
    return await whileLocked(flow, () => (isSignedIn ? completeProfile : register)(context))
  } catch (error) {
    console.warn(isSignedIn ? 'Verification failed: ' : 'Could not register: ', kindOf(error))
    if ((await alertIfSessionOver(error, dispatch)) || !isStepOpen()) return undefined
    const sent = Object.keys(answersToSend(flow.form.state()))
    const faults = findFieldErrors(error, sent)
    const { email, password } = answersOf(flow.form.state())
    if (email && !password && isTaken(error)) {
      flow.form.mark(faults)
      offerCode(email, flow)
    } else if (!askForRequiredData(context, faults)) flow.form.mark(alertFieldErrors(error, sent))
    return undefined
  }
}

/** If the server requires fields that no step has asked for, opens an additional step for them and returns true. */
function askForRequiredData({ flow }: ActionContext, faults: Record<string, string>): boolean {
  const { form } = flow
  const state = getStore().getState()
  const isSent = (name: string) => Boolean(form.state().fields[name]?.settings)
  // Doesn't ask for fields that the profile already contains. If it was only stored on the device, the server hasn't checked them.
  const isKnown = (name: FieldName) => !isProfileOnDevice(state) && Boolean(readField(getUser(state) ?? {}, name))
  const isMissing = (name: FieldName) => !isSent(name) && !isKnown(name)
  const names = Object.keys(faults)
  // Servers can demand a "name", which means the first and the last name.
  const withOtherName = (name: FieldName) => fieldsNamed(settingNameOf(name))
  const fields = [...new Set(names.filter(isProfileField).filter(isMissing).flatMap(withOtherName))].filter(isMissing)
  const questions = (getCustomUserFields(state) ?? []).filter(({ key }) => names.includes(key) && !isSent(`custom_fields.${key}`))
  const missing = [...fields, ...questions.map(({ key }) => key)].join()
  if (!missing || hasLeft(flow)) return false
  warnDevelopers(`navigation.screens: the server requires fields that no step asks for: ${missing}.`)
  form.mark({ ...faults, ...Object.fromEntries(questions.map(({ key }) => [`custom_fields.${key}`, faults[key]])) })
  openStep(FURTHER_DATA, { ...furtherDataScreen(FURTHER_DATA, fields, questions), form, canGoBack: true }, missing)
  return true
}

/** Returns the next step. Ignores duplicates in the client's list of steps, because they would lead customers in a circle. */
function stepAfter({ flow, steps }: ActionContext): string | undefined {
  const { customRegisterScreenKeys } = flow.params
  const keys = [...new Set(Array.isArray(customRegisterScreenKeys) ? customRegisterScreenKeys : steps)]
  const [state, answers] = [getStore().getState(), answersOf(flow.form.state())]
  const position = keys.indexOf(flow.configurationKey)
  // If one of the client's buttons has opened a step that isn't in the list, the app must not return to an earlier step.
  const opened = Object.values(flow.form.state().fields).map(field => field?.step)
  const following = position < 0 ? keys.filter(key => !opened.includes(key)) : keys.slice(position + 1)
  return following.find(key => isStepNeeded(state, key, answers))
}

/**
 * Actions of the registration's steps. Despite their names, the first two do the same: they create an account, or complete the
 * profile of a signed-in customer.
 */
export const registrationActions = {
  PERFORM_EMAIL_REGISTER: submit,
  PERFORM_VERIFICATION: submit,
  PERFORM_NEXT_ACTION: async context => {
    const next = stepAfter(context)
    if (!next) return submit(context)
    const { actionData, isSignedIn, flow } = context
    const params = { ...actionData.params, form: flow.form, canGoBack: true, isFirstScreen: false, navigationOptions: undefined }
    return openStep(next, params, isSignedIn ? `verification_${next}` : next)
  },
} satisfies Record<string, ServerAction>
