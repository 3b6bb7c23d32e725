import { showAlert } from '@app/device/alert'
import { goBack } from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
import { getStatusCode } from 'tarvik.vrelmont/app/errors/errorTexts'
import { alertFailure } from '../../errorTexts'
import { alertRefusal } from '../../fields/refusal'
import { handleUserAuthenticatedFlow } from '../../gates/userAuthenticatedFlow'
import { authService } from '../../login/authService'
import type { PhoneSignIn } from '../../login/loginScreens'
import { login } from '../../login/signIn'
import { postLoginValidation } from '../../session/postLogin'
import { setAccessToken, updateProfile } from '../../state/actions'
import { getCustomUserFields } from '../../state/selectors'
import { openCodeScreen, requestCode } from '../code/requestCode'
import { hasLeft } from '../flowScreen'
import { markFaults } from '../form/isFormValid'
import { normalizeUserProfileData } from '../form/profileForm'
import { normalizeFormData } from '../form/requestBody'
import { goOnWithIdentifier, identify } from '../identifier/goOnWithIdentifier'
import type { ActionContext, Run, ServerAction } from './useButtonAction'

async function logIn({ dispatch, flow }: ActionContext, { formData: { email = '', password = '' } }: Run) {
  try {
    await dispatch(login(email, password, false))
    handleUserAuthenticatedFlow()
  } catch (error) {
    if (hasLeft(flow)) return
    if (getStatusCode(error) === 'REQUEST_EMAIL_OTP') openCodeScreen(email)
    else alertFailure(error)
  }
}

async function logInWithFields({ dispatch }: ActionContext, { formData }: Run) {
  const { success, token, code } = await authService.loginWithUserField(normalizeFormData(formData))
  if (!success || !token) return alertFailure(code ?? 'INVALID_CREDENTIALS')
  try {
    dispatch(setAccessToken(token))
    await postLoginValidation(dispatch)
    handleUserAuthenticatedFlow()
  } catch (error) {
    alertFailure(error)
  }
}

const isSameAddress = (one: unknown, other: unknown) => String(one).toLowerCase() === String(other ?? '').toLowerCase()

/** An address that stays the same is not sent: the server may ask for it to be confirmed anew. */
function changedProfile({ user }: ActionContext, form: Run['formData']) {
  const stored = normalizeUserProfileData(user ?? {}, getCustomUserFields(getStore().getState()))
  const { email, ...body } = normalizeFormData(form, stored)
  return email && !isSameAddress(email, stored.email) ? { ...body, email } : body
}

async function saveProfile(context: ActionContext, { formData }: Run) {
  const { dispatch, dispatchToForm, flow, user } = context
  try {
    await dispatch(updateProfile(changedProfile(context, formData), user))
    if (!hasLeft(flow)) goBack()
  } catch (error) {
    markFaults(alertRefusal(error), formData, dispatchToForm)
  }
}

async function submitCode(_: ActionContext, { formData }: Run) {
  const { confirm, text } = formData.metadata?.code ?? {}
  if (typeof confirm !== 'function') return
  const { error, errorTitle, errorMessage }: PhoneSignIn = await confirm(text)
  if (error) showAlert(errorTitle ?? '', errorMessage ?? '')
  else handleUserAuthenticatedFlow()
}

/** Actions that sign the customer in, or change his account. */
export const accountActions = {
  PERFORM_IDENTIFIER_CHECK: async ({ actionData, flow }, { formData, ...params }) => {
    const found = await identify(formData, flow)
    if (found) await goOnWithIdentifier(found, formData, { flow, isLoginOnly: actionData.isLoginOnly, params })
  },
  PERFORM_EMAIL_LOGIN: logIn,
  PERFORM_USER_FIELD_LOGIN: logInWithFields,
  PERFORM_PROFILE_UPDATE: saveProfile,
  PERFORM_OTP_REQUEST: ({ flow }, { formData }) => requestCode(formData.email ?? '', flow),
  PERFORM_CODE_SUBMISSION: submitCode,
} satisfies Record<string, ServerAction>
