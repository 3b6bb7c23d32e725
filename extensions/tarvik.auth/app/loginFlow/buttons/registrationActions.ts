import { kindOf } from '@app/resources'
import { getStore } from 'brivola.redux/app/store'
import { attachSetupScreenData } from '../../country/attachSetupScreenData'
import { alertRefusal } from '../../fields/refusal'
import { handleUserAuthenticatedFlow } from '../../gates/userAuthenticatedFlow'
import { updateMissingAuthData } from '../../profile/updateProfile'
import { fetchAcceptTos, fetchUserProfile } from '../../state/requests'
import { isTosRequired } from '../../state/selectors'
import { markFaults } from '../form/isFormValid'
import { normalizeFormData } from '../form/requestBody'
import { openStep } from './openStep'
import type { ActionContext, Run, ServerAction } from './useButtonAction'

async function register({ dispatch, signUp }: ActionContext, { formData }: Run) {
  await signUp(attachSetupScreenData(normalizeFormData(formData)), formData)
  if (formData.tos !== true) return
  const accepting = dispatch(fetchAcceptTos()).catch(() => console.warn('The terms could not be accepted'))
  // Nobody waits for it, unless the new account would be asked for them as the next thing.
  if (!isTosRequired(getStore().getState())) return
  await accepting
  await dispatch(fetchUserProfile()).catch(() => undefined)
}

/** Adds to the profile of who is signed in already. The terms come first: the profile that is loaded afterwards tells of them. */
async function verify({ dispatch }: ActionContext, { formData }: Run) {
  const data = normalizeFormData(formData)
  const hasData = Object.keys(data).length > 0
  if (formData.tos === true) await dispatch(fetchAcceptTos())
  await dispatch(updateMissingAuthData(hasData ? attachSetupScreenData(data) : undefined))
  if (!hasData) await dispatch(fetchUserProfile())
}

/** Meanwhile fields rest and nobody goes back; afterwards everything is as before, whatever has happened. */
async function submit(context: ActionContext, run: Run, work: typeof register) {
  const { dispatchToForm, flow } = context
  const { canGoBack } = flow.params
  const setProcessing = (processing: boolean) => dispatchToForm?.({ type: 'SET_INTERNAL_STATUS', value: { processing } })
  flow.navigation?.setParams({ canGoBack: false })
  setProcessing(true)
  const failure = await work(context, run).then(
    () => undefined,
    error => ({ error }),
  )
  flow.navigation?.setParams({ canGoBack })
  setProcessing(false)
  if (failure) {
    console.warn(work === register ? 'Could not register: ' : 'Verification failed: ', kindOf(failure.error))
    markFaults(alertRefusal(failure.error), run.formData, dispatchToForm)
  } else handleUserAuthenticatedFlow()
}

/** The step after this one. A list that names a step twice would lead round and round. */
function stepAfter({ flow, steps }: ActionContext): string | undefined {
  const { customRegisterScreenKeys } = flow.params
  const keys = [...new Set(Array.isArray(customRegisterScreenKeys) ? customRegisterScreenKeys : steps)]
  return keys[keys.indexOf(flow.configurationKey) + 1]
}

const submitStep: ServerAction = (context, run) => submit(context, run, context.isSignedIn ? verify : register)

/** Actions of the steps of a registration. */
export const registrationActions = {
  PERFORM_EMAIL_REGISTER: (context, run) => submit(context, run, register),
  PERFORM_VERIFICATION: (context, run) => submit(context, run, verify),
  PERFORM_NEXT_ACTION: async (context, run) => {
    const next = stepAfter(context)
    if (!next) return void (await submitStep(context, run))
    const { actionData, isSignedIn } = context
    const params = { ...actionData.params, ...run, canGoBack: true, isFirstScreen: false, navigationOptions: undefined }
    openStep(next, params, isSignedIn ? `verification_${next}` : next)
  },
} satisfies Record<string, ServerAction>
