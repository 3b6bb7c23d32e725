import { useBusy } from '@app/framework'
import { kindOf } from '@app/resources'
import { noteTypedInviteCode } from 'brivola.application/app/customer/redeemInviteCode'
import { getUser, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { noteScreen } from 'brivola.navigation/app/routing/container'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { readSecret } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useStore } from 'brivola.redux/app/state'
import { REFRESHABLE_RESOURCES, refreshResource } from 'tarvik.vrelmont/app/links/registry'
import { redeemWhenOnline } from 'tarvik.vrelmont/app/requests/redeemWhenOnline'
import { attachSetupScreenData } from '../country/attachSetupScreenData'
import { answerTo, CUSTOM_FIELD, chosenAnswer } from '../fields/customUserFields'
import { type FieldName, fieldsNamed, profileFields, settingNameOf } from '../fields/profileFields'
import { leaveLogin } from '../gates/userAuthenticatedFlow'
import { login, loginWithConfig, register } from '../login/loginRequests'
import { paramsForSentCode } from '../login/useOneTimeCode'
import { ext } from '../names'
import type { FieldNames } from '../profile/progressiveProfiling'
import { updateMissingAuthData } from '../profile/updateProfile'
import { alertIfSessionOver } from '../session/sessionCheck'
import type { LoginResult } from '../session/signInWith'
import type { RegistrationParams, RegistrationTask, RegistrationValues } from './registration'
import { fieldsOfStep, type SignupStep, type StepFields } from './signupSteps'
import { useSignUp } from './useSignUp'

type Fields = Record<string, unknown>

function withoutEmptyValues(fields: Fields): Fields {
  const isFilled = (value: unknown) =>
    value !== undefined && value !== null && value !== '' && (typeof value !== 'object' || Object.keys(value).length > 0)
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => isFilled(value)))
}

const customFields = (entered: Record<string, unknown>) =>
  Object.entries(entered)
    .map(([key, value]) => ({ key, value: chosenAnswer(value) }))
    .filter(({ value }) => value !== undefined)

/**
 * Returns the answers that the customer sees in the steps, in the server's format. Leaves out empty fields. First and last name
 * are only sent together.
 */
export function getRequestBody(steps: SignupStep[], task: RegistrationTask, values: RegistrationValues): Fields {
  const shown = steps.map(step => fieldsOfStep(step, task, values))
  const userFields: StepFields['userFields'] = Object.assign({}, ...shown.map(step => step.userFields))
  const answers = shown.flatMap(step => step.customFields).map(field => [field.key, answerTo(field, values, task.user)])
  const hasName = Boolean(userFields.first_name && userFields.last_name)
  const profile: Fields = {}
  const address: Fields = {}
  for (const [name, { isInAddress, sentAs, repeats, ruledBy }] of Object.entries(profileFields)) {
    if (repeats || (ruledBy === 'name' && !hasName)) continue
    const target = isInAddress ? address : profile
    target[sentAs ?? name] = userFields[name as FieldName]
  }
  const body = attachSetupScreenData({ ...profile, address, custom_fields: customFields(Object.fromEntries(answers)) })
  return withoutEmptyValues({ ...body, address: withoutEmptyValues({ ...body.address }) })
}

/** Returns the answers from the client's own login screen. Leaves out those that this form asks for again. */
function fieldsNotAskedAgain(credentials: Fields = {}, steps: SignupStep[]): Fields {
  const asked = steps.flatMap(({ groups }) =>
    groups.flatMap(({ attributes }) => attributes.flatMap(({ key }) => fieldsNamed(key))),
  )
  return Object.fromEntries(Object.entries(credentials).filter(([name]) => !asked.some(field => field === name)))
}

/** Returns the fields that the steps ask for. If customers leave some empty, the app doesn't ask again right away. */
function askedIn(steps: SignupStep[]): FieldNames {
  const attributes = steps.flatMap(({ groups }) => groups.flatMap(group => group.attributes))
  const [custom, others] = [true, false].map(isCustom => attributes.filter(({ type }) => (type === CUSTOM_FIELD) === isCustom))
  return { userAttributes: others!.map(({ key }) => settingNameOf(key)), customUserFields: custom!.map(({ key }) => key) }
}

/**
 * Returns the request that signs the customer in if their account already exists. It needs the entered password, or the token of
 * a confirmed phone number. Undefined if there is neither.
 */
function signInToExisting({ email, password, firebase_token }: Fields) {
  if (password) return login(String(email), String(password))
  const query = { auth_method: 'firebase', login_only: true }
  return firebase_token ? loginWithConfig({ firebase_token }, query, { hasAgreed: true }) : undefined
}

/** Redeems a friend's invite code. The registration succeeds even if the server rejects the code. */
function redeemInvitation({ friendInviteCode: { checked, value } }: RegistrationValues) {
  if (!checked || !value) return
  redeemWhenOnline(value)
    .catch(() => console.warn('The invite code could not be redeemed'))
    .then(answer => {
      noteTypedInviteCode(Boolean(answer?.success))
      refreshResource(REFRESHABLE_RESOURCES.POINTS)
    })
}

interface SubmissionOptions {
  task: RegistrationTask
  steps: SignupStep[]
  params: RegistrationParams
  getValues: () => RegistrationValues
  /** Called when the answers have been saved in the customer's account. */
  onSent: () => void
  onError: (error: unknown) => void
}

/** Sends the answers. While a request is in flight, further calls do nothing. */
export function useSubmission({ task, steps, params, getValues, onSent, onError }: SubmissionOptions) {
  const store = useStore()
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy()
  const registerOnce = useSignUp(email => navigateTo(ext('OTPScreen'), { ...paramsForSentCode(email), hasAgreed: true }))

  /** Turns the anonymous account of this device into the customer's own, so that they keep the points collected so far. */
  async function convertDeviceAccount(fields: Fields): Promise<LoginResult> {
    await dispatch(updateMissingAuthData(fields, true))
    leaveLogin()
    return 'leaving'
  }

  function signUp(values: RegistrationValues) {
    noteTypedInviteCode(values.friendInviteCode.checked && Boolean(values.friendInviteCode.value))
    const credentials = readSecret(params.customLoginConfig)
    const fields = { ...getRequestBody(steps, task, values), ...fieldsNotAskedAgain(credentials, steps) }
    const askedFields = askedIn(steps)
    // `hasAgreed`: the customer has accepted the terms by now, in the form or in the dialog.
    const createAccount = credentials
      ? loginWithConfig(fields, {}, { askedFields, hasAgreed: true })
      : register(fields, askedFields)
    // Not `task.user`: the form may have been open before the app created an account for this device.
    const isAnonymous = isDeviceUser(getUser(store.getState()))
    // Without an email address or phone number, the account would stay anonymous.
    if (isAnonymous && (fields.email || fields.phone_number)) return convertDeviceAccount(fields)
    return registerOnce(createAccount, signInToExisting(fields), String(fields.email ?? fields.phone_number))
  }

  async function complete(values: RegistrationValues) {
    await dispatch(updateMissingAuthData(getRequestBody(steps, task, values), task.needsTos))
    params.onVerificationSuccess?.()
  }

  async function send() {
    const values = getValues()
    const isFormOpen = noteScreen()
    try {
      const result = task.signupMode ? await signUp(values) : undefined
      if (!task.signupMode) await complete(values)
      // No result: the customer has left the form. Their input is kept, but the typed invitation code isn't redeemed.
      else if (!result) return void noteTypedInviteCode(false)
      onSent()
      redeemInvitation(values)
      return result
    } catch (error) {
      console.log('The registration was refused', kindOf(error))
      noteTypedInviteCode(false)
      if (!(await alertIfSessionOver(error, dispatch)) && isFormOpen()) onError(error)
      return undefined
    }
  }
  return { isLoading: isBusy, submit: () => run(send) }
}
