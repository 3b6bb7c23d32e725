import { showAlert } from '@app/device/alert'
import { useOnce } from '@app/framework'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector, useStore } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { explain, type Verdict } from '../fields/checks'
import { findAttributeFault, findExpressionFault, findInvalidField } from '../fields/classicChecks'
import { chosenAnswer, initialCustomValues, isCustomUserFieldRequirementFulfilled } from '../fields/customUserFields'
import { type FieldName, fieldsNamed, readField, settingNameOf } from '../fields/profileFields'
import { alertFieldErrors } from '../fields/serverErrors'
import { type Faults, useFaults } from '../fields/useFaults'
import { useTyped } from '../fields/useTyped'
import { useOnBack } from '../login/useOnBack'
import { customUserFieldsUpdated, logout } from '../state/actions'
import { getCustomUserFields, isProfileOnDevice } from '../state/selectors'
import { termsTexts } from '../terms/documents'
import { t } from '../texts'
import {
  createTask,
  type Drawing,
  emptyValues,
  type RegistrationParams,
  type RegistrationTask,
  type RegistrationValues,
  settingsOf,
} from './registration'
import {
  asAttribute,
  asCustom,
  createSignupSteps,
  drawnIn,
  fieldsOfStep,
  findMissingCustomUserFields,
  findMissingUserFields,
  type SignupStep,
  type StepFields,
  withFields,
} from './signupSteps'
import { useSubmission } from './useSubmission'

function alertVerdict(verdict: NonNullable<Verdict>): string {
  const { title, message } = explain(verdict)
  showAlert(title, message)
  return message
}

const isInviteCodeValid = ({ friendInviteCode: { checked, value } }: RegistrationValues) =>
  !checked || /^[A-Z1-9]{6}$/.test(value)

/** Alerts the customer about empty fields, or else about the first invalid one. Returns undefined if all are valid. */
function findFaults(step: StepFields, task: RegistrationTask, values: RegistrationValues): Faults | undefined {
  const { userFields, customFields } = step
  const missing = [
    ...findMissingUserFields(userFields, task, values),
    ...findMissingCustomUserFields(customFields, values.customUserFields),
  ]
  if (missing.length) {
    alertVerdict('EMPTY_FIELDS')
    return Object.fromEntries(missing.map(name => [name, t('fieldMissing')]))
  }
  const answers = [
    ...Object.entries(userFields).map(([name, value]) => ({ name, value, rules: settingsOf(task, name) })),
    ...customFields.map(field => ({ name: field.key, value: chosenAnswer(values.customUserFields[field.key]), rules: field })),
  ]
  for (const { name, value, rules } of answers) {
    const fault = findExpressionFault(value, rules)
    if (fault) return { [name]: alertVerdict(fault) }
  }
  const invalid = findInvalidField(userFields, task.authSettings)
  if (invalid) return { [invalid.name]: alertVerdict(invalid.verdict) }
  if (step.hasInviteCode && !isInviteCodeValid(values)) {
    alertVerdict({ title: t('friendInviteCodeAlert.title'), message: t('friendInviteCodeAlert.text') })
    return {}
  }
  for (const [name, value] of Object.entries(userFields)) {
    const fault = findAttributeFault(name, value, task.authSettings)
    if (fault) return { [name]: alertVerdict(fault) }
  }
  return undefined
}

interface RegistrationOptions extends Drawing {
  params: RegistrationParams
  markRequiredFields: boolean
}

/** Runs a registration, or completes a signed-in customer's profile. All answers are sent together, after the last step. */
export function useRegistration({ params, markRequiredFields, ...drawing }: RegistrationOptions) {
  const store = useStore()
  const dispatch = useDispatch()
  const [task, setTask] = useState(() => createTask(store.getState(), params, drawing))
  const [steps, setSteps] = useState(() => createSignupSteps(task, emptyValues))
  const [stepIndex, setStepIndex] = useState(0)
  const { faults, mark, unmark } = useFaults()
  const [isTosModalVisible, setTosModalVisible] = useState(false)
  const [initial] = useState(() => ({
    ...emptyValues,
    customUserFields: initialCustomValues(task.customFields, markRequiredFields),
  }))
  const { typed, type, forget } = useTyped<RegistrationValues>('registration')
  // Customers who change their country have to accept its terms, too.
  const terms = useSelector(termsTexts)
  /** The terms that the customer has accepted on the client's own login screen. */
  const [acceptedBefore] = useState(params.hasAgreed ? terms : undefined)
  const tosAccepted = acceptedBefore === terms || (!task.signupMode && !task.needsTos)
  const consent = useTyped<Pick<RegistrationValues, 'tosAccepted'>>(`registration ${terms}`)
  const [passwords, setPasswords] = useState<Partial<RegistrationValues>>({})
  const customUserFields = { ...initial.customUserFields, ...typed.customUserFields }
  const values: RegistrationValues = { ...initial, ...typed, customUserFields, tosAccepted, ...consent.typed, ...passwords }
  const latest = useRef(values)
  latest.current = values

  function change(entered: Partial<RegistrationValues>) {
    // Unlike other answers, passwords are forgotten when the screen closes.
    const isPassword = 'password' in entered || 'password_repeat' in entered
    if (isPassword) setPasswords(current => ({ ...current, ...entered }))
    else if ('tosAccepted' in entered) consent.type(entered)
    else type(entered)
    unmark(...Object.keys(entered))
  }

  function setCustomUserFieldValue(key: string, value: unknown) {
    const customUserFields = { ...latest.current.customUserFields, [key]: value }
    change({ customUserFields })
    unmark(key)
    dispatch(customUserFieldsUpdated(customUserFields))
  }

  /** Changes the answer to one of the client's own fields. Some switches can only be turned on with an email address. */
  function changeCustomField(field: CustomUserField, value: unknown) {
    if (value !== true || isCustomUserFieldRequirementFulfilled(field, values, task.user)) {
      return setCustomUserFieldValue(field.key, value)
    }
    const { message, action_text: action } = field.metadata?.requirements?.email ?? {}
    showAlert(
      t('registerScreen.customUserFieldRequirementTitle'),
      message || t('registerScreen.customUserFieldRequirementMessage'),
      [
        { text: action || t('registerScreen.customUserFieldRequirementActionText'), onPress: () => openStepOf(['email']) },
        { text: t('registerScreen.customUserFieldRequirementCancel'), style: 'cancel' },
      ],
    )
  }

  /** Opens the first step that contains one of these fields. Fields that no step contains are added to the last step. */
  function openStepOf(names: string[]) {
    // Leaves out fields that the client's layout hides at the moment: customers couldn't fill them in.
    const contains = (name: string) => (step: SignupStep) =>
      step.groups.some(group =>
        drawnIn(group, task, latest.current).some(({ key }) => key === name || fieldsNamed(key).includes(name as FieldName)),
      )
    const unasked = names.filter(name => !steps.some(contains(name)))
    // Leaves out fields that the profile already contains. If it was only stored on the device, the server hasn't checked them.
    const known = isProfileOnDevice(store.getState()) ? {} : (task.user ?? {})
    const fields = unasked.filter(name => fieldsNamed(name).length && !readField(known, name))
    const customFields = (getCustomUserFields(store.getState()) ?? []).filter(({ key }) => unasked.includes(key))
    setTask({ ...task, customFields: [...task.customFields, ...customFields.map(field => ({ ...field, required: true }))] })
    // "name" instead of "first_name", because the first and last name are only sent together.
    const settingNames = [...new Set(fields.map(settingNameOf))]
    const further = [...settingNames.map(asAttribute), ...customFields.map(asCustom)]
    const all = [...steps.slice(0, -1), withFields(steps.at(-1) ?? { groups: [] }, further, task)]
    const step = all.findIndex(candidate => names.some(name => contains(name)(candidate)))
    setSteps(all)
    if (step >= 0) setStepIndex(step)
  }

  const { isLoading, submit } = useSubmission({
    task,
    steps,
    params,
    getValues: () => latest.current,
    onSent() {
      forget()
      consent.forget()
    },
    onError(error) {
      const { current } = latest
      const sent = Object.keys(current).filter(name => current[name as FieldName])
      const rejected = alertFieldErrors(error, sent)
      openStepOf(Object.keys(rejected))
      mark(rejected)
    },
  })

  // If the client's own login screen has already asked for everything that an account needs, no step is left to show.
  useOnce(() => {
    if (!steps.length) next()
  })

  function askToAcceptTerms() {
    if (task.signupMode) return showAlert('', t('tosNotAcceptedAlertText'))
    showAlert(t('logoutAlertTitle'), t('logoutAlertMessage'), [
      { text: t('logoutAlertConfirm'), onPress: () => dispatch(logout()) },
      { text: t('logoutAlertCancel'), style: 'cancel' },
    ])
  }

  const currentFields = () => fieldsOfStep(steps[stepIndex], task, values)

  /** Checks the current step without showing an alert. */
  function isStepComplete(): boolean {
    const { userFields, customFields, hasTerms } = currentFields()
    return (
      (!hasTerms || values.tosAccepted) &&
      !findMissingUserFields(userFields, task, values).length &&
      !findMissingCustomUserFields(customFields, values.customUserFields).length &&
      !findInvalidField(userFields, task.authSettings)
    )
  }

  function next() {
    const step = currentFields()
    const found = findFaults(step, task, values)
    mark(found ?? {})
    if (found) return
    if (step.hasTerms && !values.tosAccepted) return askToAcceptTerms()
    if (stepIndex < steps.length - 1) return setStepIndex(stepIndex + 1)
    if (values.tosAccepted) submit()
    else setTosModalVisible(true)
  }

  return {
    task,
    steps,
    stepIndex,
    values,
    terms,
    faults,
    change,
    changeCustomField,
    markRequiredFields,
    isLoading,
    isStepComplete,
    next,
    back: () => setStepIndex(index => Math.max(index - 1, 0)),
    tosModal: {
      visible: isTosModalVisible,
      onAccept() {
        setTosModalVisible(false)
        submit()
      },
      onReject: () => setTosModalVisible(false),
    },
  }
}

export type Registration = ReturnType<typeof useRegistration>

/** For new customers, "back" returns to the previous step instead of leaving the registration. */
export const useStepBack = (navigation: ScreenProps['navigation'], { task, stepIndex, isLoading, back }: Registration) =>
  useOnBack(navigation, task.signupMode && stepIndex > 0 && !isLoading ? back : undefined)
