import { kindOf } from '@app/resources'
import { tellDevelopers } from '@app/settings/tellDevelopers'
import { getUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { attachSetupScreenData } from '../../country/attachSetupScreenData'
import { type FieldName, isProfileField, readField, settingNameOf } from '../../fields/profileFields'
import { alertRefusal, findFaults } from '../../fields/refusal'
import { filledAnswers } from '../../fields/sentAnswers'
import { answering, handleUserAuthenticatedFlow } from '../../gates/userAuthenticatedFlow'
import { login, register as registerAccount } from '../../login/waysIn'
import type { FieldNames } from '../../profile/progressiveProfiling'
import { updateMissingAuthData } from '../../profile/updateProfile'
import { fetchAcceptTos, fetchUserProfile } from '../../state/requests'
import { getCustomUserFields } from '../../state/selectors'
import { answersOf, type FlowForm, sentBy } from '../form/flowForm'
import { furtherDataScreen } from '../screens/registrationScreens'
import { isStepNeeded } from '../screens/selectScreens'
import { hasLeft } from '../step'
import { openStep } from './openStep'
import type { ActionContext, ServerAction } from './useButtonAction'

const FURTHER_DATA = 'register_screen_further_data'

/** What the steps have asked for: a question left open there is not the first one in the app. */
function askedBy(form: FlowForm): FieldNames {
  const names = Object.keys(answersOf(form.state()))
  const own = names.filter(name => name.startsWith('custom_fields.'))
  return {
    userAttributes: names.filter(name => !own.includes(name)).map(settingNameOf),
    customUserFields: own.map(name => name.slice('custom_fields.'.length)),
  }
}

async function register({ signUp, flow }: ActionContext) {
  const answers = answersOf(flow.form.state())
  const { email = '', password = '' } = answers
  const hasAgreed = answers.tos === true || flow.form.state().hasAgreed
  const fields = attachSetupScreenData(filledAnswers(sentBy(flow.form.state())))
  await signUp(registerAccount(fields, askedBy(flow.form), { hasAgreed }), login(email, password, hasAgreed), email)
}

/** Adds to the profile of who is signed in already. The terms come first: the profile that is loaded afterwards tells of them. */
async function verify({ dispatch, flow }: ActionContext) {
  const data = filledAnswers(sentBy(flow.form.state()))
  const hasData = Object.keys(data).length > 0
  const rememberAnswers = answering()
  if (answersOf(flow.form.state()).tos === true) await dispatch(fetchAcceptTos())
  await dispatch(updateMissingAuthData(hasData ? attachSetupScreenData(data) : undefined))
  if (!hasData) await dispatch(fetchUserProfile())
  rememberAnswers()
}

/** Meanwhile fields rest and nobody goes back; afterwards everything is as before, whatever has happened. */
async function submit(context: ActionContext, work: typeof register) {
  const { form, navigation, params } = context.flow
  const { canGoBack } = params
  navigation?.setParams({ canGoBack: false })
  form.rest(true)
  const failure = await work(context).then(
    () => undefined,
    error => ({ error }),
  )
  navigation?.setParams({ canGoBack })
  form.rest(false)
  if (!failure) return handleUserAuthenticatedFlow()
  console.warn(work === register ? 'Could not register: ' : 'Verification failed: ', kindOf(failure.error))
  const sent = Object.keys(sentBy(form.state()))
  if (!askForMore(context, findFaults(failure.error, sent))) form.mark(alertRefusal(failure.error, sent))
}

/** The server may need what no step of the client's has asked for. Without a field for it nobody would get further. */
function askForMore({ flow }: ActionContext, faults: Record<string, string>): boolean {
  const { form } = flow
  const state = getStore().getState()
  const isSent = (name: string) => Boolean(form.state().fields[name]?.settings)
  // What his profile holds is not what the server misses.
  const isKnown = (name: FieldName) => Boolean(readField(getUser(state) ?? {}, name))
  const names = Object.keys(faults)
  const fields = names.filter(isProfileField).filter(name => !isSent(name) && !isKnown(name))
  const questions = (getCustomUserFields(state) ?? []).filter(({ key }) => names.includes(key) && !isSent(`custom_fields.${key}`))
  const missing = [...fields, ...questions.map(({ key }) => key)].join()
  if (!missing || hasLeft(flow)) return false
  tellDevelopers(`navigation.screens: no step asks for what the server needs: ${missing}.`)
  form.mark({ ...faults, ...Object.fromEntries(questions.map(({ key }) => [`custom_fields.${key}`, faults[key]])) })
  openStep(FURTHER_DATA, { ...furtherDataScreen(FURTHER_DATA, fields, questions), form, canGoBack: true }, missing)
  return true
}

/** The step after this one. A list that names a step twice would lead round and round. */
function stepAfter({ flow, steps, isSignedIn }: ActionContext): string | undefined {
  const { customRegisterScreenKeys } = flow.params
  const keys = [...new Set(Array.isArray(customRegisterScreenKeys) ? customRegisterScreenKeys : steps)]
  const following = keys.slice(keys.indexOf(flow.configurationKey) + 1)
  const [state, answers] = [getStore().getState(), answersOf(flow.form.state())]
  return following.find(key => isSignedIn || isStepNeeded(state, key, answers))
}

const submitStep: ServerAction = context => submit(context, context.isSignedIn ? verify : register)

/**
 * Actions of the steps of a registration. A client's own step is shown to newcomers and to customers who lack what it asks for,
 * with the same button: nobody makes a second account there, nor adds to one that he has not.
 */
export const registrationActions = {
  PERFORM_EMAIL_REGISTER: submitStep,
  PERFORM_VERIFICATION: submitStep,
  PERFORM_NEXT_ACTION: async context => {
    const next = stepAfter(context)
    if (!next) return void (await submitStep(context))
    const { actionData, isSignedIn, flow } = context
    const params = { ...actionData.params, form: flow.form, canGoBack: true, isFirstScreen: false, navigationOptions: undefined }
    openStep(next, params, isSignedIn ? `verification_${next}` : next)
  },
} satisfies Record<string, ServerAction>
