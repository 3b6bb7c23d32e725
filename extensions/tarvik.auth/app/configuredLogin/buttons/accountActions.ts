import { getUser } from 'brivola.application/app/customer/selectors'
import { goBack } from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
import { getStatusCode } from 'tarvik.vrelmont/app/errors/errorTexts'
import { REFRESHABLE_RESOURCES, refreshResource } from 'tarvik.vrelmont/app/links/registry'
import { alertFailure } from '../../errorTexts'
import { changedAnswers, filledAnswers } from '../../fields/sentAnswers'
import { alertFieldErrors, formNameOf } from '../../fields/serverErrors'
import { authService } from '../../login/authService'
import { login } from '../../login/loginRequests'
import { confirmNewEmail, tellNewEmail } from '../../profile/newEmail'
import { updateProfile } from '../../profile/updateProfile'
import { signInWith } from '../../session/signInWith'
import { t } from '../../texts'
import { openCodeScreen, requestCode } from '../code/requestCode'
import { answersOf, answersToSend, hasAgreedIn } from '../form/flowForm'
import { confirmNumber, goOnWithIdentifier, identify } from '../identifier/goOnWithIdentifier'
import { hasLeft, whileLocked } from '../step'
import type { ActionContext, ServerAction } from './useButtonAction'

async function logIn({ dispatch, flow }: ActionContext) {
  const { email = '', password = '' } = answersOf(flow.form.state())
  try {
    return await dispatch(login(email, password, hasAgreedIn(flow.form.state())))
  } catch (error) {
    if (hasLeft(flow)) return undefined
    if (getStatusCode(error) !== 'REQUEST_EMAIL_OTP') return alertFailure(error)
    return openCodeScreen(email, flow)
  }
}

async function logInWithFields({ dispatch, flow }: ActionContext) {
  const form = flow.form.state()
  async function askForToken() {
    const { token, failure, code } = await authService.loginWithUserField(filledAnswers(answersToSend(form)))
    if (!token) throw failure ?? { code }
    return token
  }
  try {
    return await dispatch(signInWith(askForToken, { hasAgreed: hasAgreedIn(form) }))
  } catch (error) {
    return alertFailure(error)
  }
}

async function saveProfile({ dispatch, flow }: ActionContext) {
  const form = flow.form.state()
  if (form.initial.email && answersOf(form).email === '') {
    flow.form.mark({ email: t('errorMessages.badEmailAddress') })
    return alertFailure('BAD_EMAIL_ADDRESS')
  }
  const changes = changedAnswers(answersToSend(form), form.initial)
  const before = getUser(getStore().getState())
  if (changes.email && !(await confirmNewEmail(before))) return undefined
  try {
    tellNewEmail(before, await whileLocked(flow, () => dispatch(updateProfile(changes))))
    // Some clients give points for a completed birthday or address.
    refreshResource(REFRESHABLE_RESOURCES.POINTS)
    if (!hasLeft(flow)) goBack()
  } catch (error) {
    flow.form.mark(alertFieldErrors(error, Object.keys(changes).map(formNameOf)))
  }
}

/** Actions that sign customers in or change their account. */
export const accountActions = {
  PERFORM_IDENTIFIER_CHECK: async ({ actionData, flow }) => {
    const { isLoginOnly } = actionData
    const found = await identify(flow, { isLoginOnly })
    if (found) await goOnWithIdentifier(found, { flow, isLoginOnly })
  },
  PERFORM_EMAIL_LOGIN: logIn,
  PERFORM_USER_FIELD_LOGIN: logInWithFields,
  PERFORM_PROFILE_UPDATE: saveProfile,
  PERFORM_OTP_REQUEST: ({ flow }) => requestCode(answersOf(flow.form.state()).email ?? '', flow),
  PERFORM_CODE_SUBMISSION: ({ flow }) => confirmNumber(flow),
} satisfies Record<string, ServerAction>
