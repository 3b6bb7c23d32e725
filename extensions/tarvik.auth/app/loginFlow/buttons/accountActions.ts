/*
 * Runs what a press on a login or account button does: signing in by e-mail, by the client's own
 * fields or by a code, checking an identifier, and saving an edited profile. The table at the end
 * ties each action name to a function that takes what was entered from the form's state. A
 * successful sign-in ends in the same hand-over to the authenticated flow, while refusals become
 * an alert or marks in the form.
 */
import { showAlert } from '@app/device/alert'
import { goBack } from 'brivola.navigation/app/routing/container'
import { getStatusCode } from 'tarvik.vrelmont/app/errors/errorTexts'
import { alertFailure } from '../../errorTexts'
import { alertRefusal } from '../../fields/refusal'
import { handleUserAuthenticatedFlow } from '../../gates/userAuthenticatedFlow'
import { authService } from '../../login/authService'
import { login } from '../../login/signIn'
import { postLoginValidation } from '../../session/postLogin'
import { setAccessToken, updateProfile } from '../../state/actions'
import { openCodeScreen, requestCode } from '../code/requestCode'
import { hasLeft } from '../flowScreen'
import { answersOf } from '../form/flowForm'
import { changedFields, filledFields } from '../form/requestBody'
import { goOnWithIdentifier, identify } from '../identifier/goOnWithIdentifier'
import type { ActionContext, ServerAction } from './useButtonAction'

async function logIn({ dispatch, flow }: ActionContext) {
  const { email = '', password = '' } = answersOf(flow.form.state())
  try {
    await dispatch(login(email, password, false))
    handleUserAuthenticatedFlow()
  } catch (error) {
    // A refusal that arrives after the customer has left this step is dropped, so neither an alert
    // nor the code screen appears over another screen.
    if (hasLeft(flow)) return
    // This refusal is a further step rather than a failure: the same address is carried into the
    // code screen.
    if (getStatusCode(error) === 'REQUEST_EMAIL_OTP') openCodeScreen(email)
    else alertFailure(error)
  }
}

async function logInWithFields({ dispatch, flow }: ActionContext) {
  const { success, token, code } = await authService.loginWithUserField(filledFields(flow.form.state()))
  // Success without a token is refused too. If the answer holds no code either, the alert is the
  // one for INVALID_CREDENTIALS.
  if (!success || !token) return alertFailure(code ?? 'INVALID_CREDENTIALS')
  try {
    dispatch(setAccessToken(token))
    await postLoginValidation(dispatch)
    handleUserAuthenticatedFlow()
  } catch (error) {
    alertFailure(error)
  }
}

/**
 * A missing second value is compared as an empty text, so a first address always differs from it,
 * while 'ANN' and 'ann' count as the same.
 */
const isSameAddress = (one: unknown, other: unknown) => String(one).toLowerCase() === String(other ?? '').toLowerCase()

/** An address that stays the same is not sent: the server may ask for it to be confirmed anew. */
function changedProfile({ flow }: ActionContext) {
  const { email, ...body } = changedFields(flow.form.state())
  return email && !isSameAddress(email, flow.form.state().initial.email) ? { ...body, email } : body
}

async function saveProfile(context: ActionContext) {
  const { dispatch, flow, user } = context
  try {
    await dispatch(updateProfile(changedProfile(context), user))
    // Going back after the customer has already left would close whichever screen he is on now.
    if (!hasLeft(flow)) goBack()
  } catch (error) {
    flow.form.mark(alertRefusal(error))
  }
}

async function submitCode({ flow }: ActionContext) {
  const { confirm, text } = flow.form.state().code
  if (!confirm) return
  // A refused code comes back in the resolved value, not as a rejection, so it is the error member
  // that decides here.
  const { error, errorTitle, errorMessage } = await confirm(text)
  if (error) showAlert(errorTitle ?? '', errorMessage ?? '')
  else handleUserAuthenticatedFlow()
}

/** Actions that sign the customer in, or change his account. */
export const accountActions = {
  PERFORM_IDENTIFIER_CHECK: async ({ actionData, flow }) => {
    const found = await identify(flow)
    if (found) await goOnWithIdentifier(found, { flow, isLoginOnly: actionData.isLoginOnly })
  },
  PERFORM_EMAIL_LOGIN: logIn,
  PERFORM_USER_FIELD_LOGIN: logInWithFields,
  PERFORM_PROFILE_UPDATE: saveProfile,
  PERFORM_OTP_REQUEST: ({ flow }) => requestCode(answersOf(flow.form.state()).email ?? '', flow),
  PERFORM_CODE_SUBMISSION: submitCode,
} satisfies Record<string, ServerAction>
