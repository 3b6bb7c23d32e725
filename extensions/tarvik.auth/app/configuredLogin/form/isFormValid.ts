import { showAlert } from '@app/device/alert'
import { anyRecord, listOf } from '@app/settings/readers'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { getStore } from 'brivola.redux/app/store'
import { appCheck, explain, expressionCheck, type Fault, limitCheck } from '../../fields/checks'
import { plainAnswer } from '../../fields/sentAnswers'
import { isFieldRequired } from '../../profile/conditions'
import { t } from '../../texts'
import { answersOf, type FlowForm, type LoginFlowFieldSettings, readValue } from './flowForm'

/** Answers by field. The client's own fields have names like "custom_fields.club". */
type Answers = Record<string, unknown>

/** `false` and 0 aren't empty: the customer may have chosen them. */
function isEmpty(value: unknown): boolean {
  if (typeof value === 'boolean' || typeof value === 'number') return false
  if (typeof value === 'string') return !value.trim()
  return typeof value === 'object' && value !== null ? Object.keys(value).length === 0 : !value
}

function findFault(name: string, value: unknown, settings: LoginFlowFieldSettings, answers: Answers): Fault | undefined {
  if (!isFieldRequired(settings, answers) && isEmpty(value)) return undefined
  const { validators: rules } = settings
  const auth = getVrelSettings(getStore().getState(), 'auth') ?? {}
  const check = expressionCheck(rules) ?? limitCheck(name, rules, true) ?? appCheck(name, auth)
  const verdict = check ? check(value) : isEmpty(value) && 'EMPTY_FIELDS'
  return verdict ? explain(verdict) : undefined
}

/** Returns the saved answers by their names in the form. */
function savedAnswers(user: Partial<UserProfile> = {}): Answers {
  const customFields = listOf(anyRecord)(user.custom_fields) ?? []
  return { ...user, ...Object.fromEntries(customFields.map(({ key, value }) => [`custom_fields.${key}`, value])) }
}

/**
 * Checks whether the form can be sent. An alert explains the first error, and all fields with errors are marked. The profile form
 * only sends changed answers, so saved ones may break the client's current rules.
 */
export function isFormValid(form: FlowForm, isProfile = false): boolean {
  const { fields, initial } = form.state()
  const answers = answersOf(form.state())
  // Whether a field is required may depend on fields that this form doesn't show.
  const known = { ...savedAnswers(getUser(getStore().getState())), ...answers }
  const faults = Object.keys(answers).flatMap(name => {
    const answer = readValue(answers, name)
    const value = plainAnswer(answer)
    if (isProfile && !isEmpty(value) && value === plainAnswer(readValue(initial, name))) return []
    const settings = fields[name]?.settings ?? {}
    // Countries and places are chosen from a list. Rules for typed texts would reject valid choices.
    const isListed = typeof answer === 'object' && answer !== null
    const fault = findFault(name, value, isListed ? { ...settings, validators: undefined } : settings, known)
    return fault ? [{ ...fault, name, remark: isEmpty(value) ? t('fieldMissing') : fault.message }] : []
  })
  const [first] = faults
  if (!first) return true
  form.mark(Object.fromEntries(faults.map(({ name, remark }) => [name, remark])))
  showAlert(first.title, first.message)
  return false
}
