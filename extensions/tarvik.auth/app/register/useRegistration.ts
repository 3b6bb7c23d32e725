import { showAlert } from '@app/device/alert'
import { useDispatch } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { useStore } from 'react-redux'
import { getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { errorMessages, errorTitles } from '../errorTexts'
import { validateAttributeFields } from '../profile/attributeValidators'
import { isCustomUserFieldRequirementFulfilled } from '../profile/customFieldSwitch'
import { validateUserFieldsWithRegex } from '../profile/regexValidators'
import { customUserFieldsUpdated, logout } from '../state/actions'
import type { CustomUserField } from '../state/types'
import { t } from '../texts'
import { initialCustomValues } from './customFieldValues'
import { customFieldPlaceholder } from './placeholders'
import { createSignupSteps } from './signupSteps'
import { fieldsOfStep, hasMissingCustomUserFields, hasMissingUserFields, type StepFields } from './stepFields'
import { useSubmission } from './submission'
import { createTask, emptyValues, type RegistrationParams } from './task'
import type { RegistrationTask, RegistrationValues } from './types'
import { alertVerdict, findInvalidField } from './validators'

/** Tells what is wrong with the step, if anything; one thing at a time. */
function isStepComplete({ userFields, customFields }: StepFields, task: RegistrationTask, values: RegistrationValues): boolean {
  if (hasMissingUserFields(userFields, task, values) || hasMissingCustomUserFields(customFields, values.customUserFields)) {
    alertVerdict('EMPTY_FIELDS')
    return false
  }
  const rules = Object.fromEntries(customFields.map(field => [field.key, field]))
  const failure =
    validateUserFieldsWithRegex(userFields, task.authSettings.attributes ?? {}) ??
    validateUserFieldsWithRegex(values.customUserFields, rules)
  if (failure) {
    showAlert(failure.errorTitle, failure.errorMessage)
    return false
  }
  const verdict = findInvalidField(userFields, values, task.authSettings)
  if (verdict) alertVerdict(verdict)
  return !verdict && validateAttributeFields(userFields, task.authSettings)
}

interface RegistrationOptions {
  params: RegistrationParams
  markRequiredFields: boolean
  /** Whether the screen has a field for this key. */
  isDrawn: (key: string) => boolean
}

/** A registration, or adding what a customer's profile lacks: step by step, then all at once to the server. */
export function useRegistration({ params, markRequiredFields, isDrawn }: RegistrationOptions) {
  const store = useStore()
  const dispatch = useDispatch()
  const [task] = useState(() => createTask(store.getState(), params))
  const [steps] = useState(() => createSignupSteps(task, emptyValues))
  const [stepIndex, setStepIndex] = useState(0)
  const [isTosModalVisible, setTosModalVisible] = useState(false)
  const [values, setValues] = useState<RegistrationValues>(() => ({
    ...emptyValues,
    customUserFields: initialCustomValues(task.customFields, field => customFieldPlaceholder(field, markRequiredFields)),
    // Who comes from a configured login has accepted them there.
    tosAccepted: Object.keys(params.customLoginConfig ?? {}).length > 0 || (!task.signupMode && !task.needsTos),
  }))
  const latest = useRef(values)
  latest.current = values

  const change = (entered: Partial<RegistrationValues>) => setValues(current => ({ ...current, ...entered }))

  function setCustomUserFieldValue(key: string, value: unknown) {
    const customUserFields = { ...latest.current.customUserFields, [key]: value }
    change({ customUserFields })
    dispatch(customUserFieldsUpdated(customUserFields))
  }

  function switchCustomField(field: CustomUserField, isOn: boolean) {
    if (!isOn || isCustomUserFieldRequirementFulfilled(field, values, task.user)) {
      return setCustomUserFieldValue(field.key, isOn)
    }
    const { message, action_text: action } = field.metadata?.requirements?.email ?? {}
    showAlert(
      t('registerScreen.customUserFieldRequirementTitle'),
      message || t('registerScreen.customUserFieldRequirementMessage'),
      [
        { text: action || t('registerScreen.customUserFieldRequirementActionText'), onPress: () => setStepIndex(0) },
        { text: t('registerScreen.customUserFieldRequirementCancel'), style: 'cancel' },
      ],
    )
  }

  const { isLoading, submit } = useSubmission({
    task,
    params,
    getValues: () => latest.current,
    onRefused(error, leadsToFirstStep) {
      if (leadsToFirstStep) setStepIndex(0)
      showAlert(getErrorTitle(error, errorTitles), getErrorMessage(error, errorMessages))
    },
  })

  function askToAcceptTerms() {
    if (task.signupMode) return showAlert('', t('tosNotAcceptedAlertText'))
    showAlert(t('logoutAlertTitle'), t('logoutAlertMessage'), [
      { text: t('logoutAlertConfirm'), onPress: () => dispatch(logout()) },
      { text: t('logoutAlertCancel'), style: 'cancel' },
    ])
  }

  function next() {
    const fields = fieldsOfStep(steps[stepIndex], values, task.customFields, isDrawn)
    if (!isStepComplete(fields, task, values)) return
    if (fields.hasTerms && !values.tosAccepted) return askToAcceptTerms()
    if (stepIndex < steps.length - 1) return setStepIndex(stepIndex + 1)
    if (values.tosAccepted) submit()
    else setTosModalVisible(true)
  }

  return {
    task,
    steps,
    stepIndex,
    values,
    change,
    setCustomUserFieldValue,
    switchCustomField,
    markRequiredFields,
    isLoading,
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
