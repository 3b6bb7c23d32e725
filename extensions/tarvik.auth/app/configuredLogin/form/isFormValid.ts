import { showAlert } from '@app/device/alert'
import { isEmailAddress, isPhoneNumber } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import type { Validators } from 'brivola.application/app/customer/types'
import { getStore } from 'brivola.redux/app/store'
import type { Dayjs } from 'dayjs'
import dayjs from 'dayjs'
import { getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { errorMessages, errorTitles } from '../../errorTexts'
import { checkPassword, getRegexValidators } from '../../fields/checks'
import { getValidMomentDate } from '../../fields/dates'
import { plainAnswer } from '../../fields/sentAnswers'
import { isFieldRequired } from '../../profile/conditions'
import { t } from '../../texts'
import { answersOf, type FlowForm, type FormValues, type LoginFlowFieldSettings, readValue } from './flowForm'

type Result = boolean | { valid: boolean; errorMessage: string }
interface ValidatorGroup {
  validators: ((value: unknown) => Result)[]
  errorTitle: string
  errorMessage: string
}

const passwordVerdict = (value: unknown) =>
  checkPassword(String(value ?? ''), getVrelSettings(getStore().getState(), 'auth') ?? {})
export const isPassword = (value: unknown): boolean => !passwordVerdict(value)

export const isBefore = (value: unknown, reference: Dayjs = dayjs()): boolean =>
  getValidMomentDate(value)?.isBefore(reference) === true
export const isAfter = (value: unknown, reference: Dayjs = dayjs()): boolean =>
  getValidMomentDate(value)?.isAfter(reference) === true

/** No is an answer, and so is 0, which a choice may stand for. */
function isEmpty(value: unknown): boolean {
  if (typeof value === 'boolean' || typeof value === 'number') return false
  if (typeof value === 'string') return !value.trim()
  return typeof value === 'object' && value !== null ? Object.keys(value).length === 0 : !value
}

const tableTexts = (code: string) => ({
  errorTitle: getErrorTitle(code, errorTitles),
  errorMessage: getErrorMessage(code, errorMessages),
})

function configuredValidators(rules: Validators = {}): ValidatorGroup | undefined {
  const { min_length: min, max_length: max, minimum_age: youngest, maximum_age: oldest, error_messages: texts = {} } = rules
  const lengthOf = (value: unknown) => (typeof value === 'string' || Array.isArray(value) ? value.length : undefined)
  const withText = (valid: boolean, errorMessage?: string): Result => (errorMessage ? { valid, errorMessage } : valid)
  const yearsAgo = (years: number) => dayjs().subtract(years, 'year')
  const validators: ValidatorGroup['validators'] = []
  if (Number.isInteger(max)) validators.push(value => (lengthOf(value) ?? 0) <= max!)
  // Longer than that, not as long.
  if (Number.isInteger(min)) validators.push(value => (lengthOf(value) ?? -1) > min!)
  if (Number.isInteger(youngest)) validators.push(value => withText(isBefore(value, yearsAgo(youngest!)), texts.minimum_age))
  if (Number.isInteger(oldest)) validators.push(value => withText(isAfter(value, yearsAgo(oldest! + 1)), texts.maximum_age))
  if (rules.email) validators.push(isEmailAddress)
  if (rules.phone_number) validators.push(isPhoneNumber)
  if (!validators.length) return undefined
  const { errorTitle, errorMessage } = tableTexts('EMPTY_FIELDS')
  return { validators, errorTitle: rules.error_title || errorTitle, errorMessage: rules.error_message || errorMessage }
}

function passwordGroup(value: unknown): ValidatorGroup {
  const verdict = passwordVerdict(value)
  const own = typeof verdict === 'object' ? verdict : undefined
  const { errorTitle, errorMessage } = tableTexts('BAD_PASSWORD')
  return { validators: [isPassword], errorTitle: own?.title || errorTitle, errorMessage: own?.message || errorMessage }
}

/** What the app itself asks of a field, whatever the client's settings say. */
const predefined = new Map<string, (value: unknown) => ValidatorGroup>([
  ['email', () => ({ validators: [isEmailAddress], ...tableTexts('BAD_EMAIL_ADDRESS') })],
  ['birthday', () => ({ validators: [value => isBefore(value)], ...tableTexts('BIRTHDAY_IN_FUTURE') })],
  ['phone', () => ({ validators: [isPhoneNumber], ...tableTexts('BAD_PHONE_NUMBER') })],
  [
    'identifier',
    () => ({ validators: [value => isPhoneNumber(value) || isEmailAddress(value)], ...tableTexts('INVALID_IDENTIFIER') }),
  ],
  ['password', passwordGroup],
])

type Fault = Pick<ValidatorGroup, 'errorTitle' | 'errorMessage'>

function findFault(name: string, value: unknown, settings: LoginFlowFieldSettings, answers: FormValues): Fault | undefined {
  if (!isFieldRequired(settings, answers) && isEmpty(value)) return undefined
  const { validators: rules } = settings
  const group = getRegexValidators(rules) ?? configuredValidators(rules) ?? predefined.get(name)?.(value)
  if (!group) return isEmpty(value) ? tableTexts('EMPTY_FIELDS') : undefined
  const failed = group.validators
    .map(check => check(value))
    .find(result => (typeof result === 'object' ? !result.valid : !result))
  if (failed === undefined) return undefined
  return typeof failed === 'object' ? { ...group, errorMessage: failed.errorMessage } : group
}

/** Whether a form can be sent. Of the first field that is wrong an alert tells why, and all of them are marked. */
export function isFormValid(form: FlowForm): boolean {
  const { fields } = form.state()
  const answers = answersOf(form.state())
  const faults = Object.keys(answers).flatMap(name => {
    const answer = readValue(answers, name)
    const value = plainAnswer(answer)
    const settings = fields[name]?.settings ?? {}
    // Countries and places come from a list: a rule for typed texts would refuse what the list offers.
    const isListed = typeof answer === 'object'
    const fault = findFault(name, value, isListed ? { ...settings, validators: undefined } : settings, answers)
    return fault ? [{ ...fault, name, remark: isEmpty(value) ? t('fieldMissing') : fault.errorMessage }] : []
  })
  const [first] = faults
  if (!first) return true
  form.mark(Object.fromEntries(faults.map(({ name, remark }) => [name, remark])))
  showAlert(first.errorTitle, first.errorMessage)
  return false
}
