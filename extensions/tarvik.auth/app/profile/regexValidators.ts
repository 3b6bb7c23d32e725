import { compileExpression } from 'tarvik.vrelmont/app/settings/compileExpression'
import type { Validators } from '../state/types'
import { t } from '../texts'
import { isEmptyValue } from './attributes'

interface Failure {
  errorTitle: string
  errorMessage: string
}
export interface RegexValidators extends Failure {
  validators: ((value: unknown) => boolean)[]
}
type FieldSettings = Record<string, { required?: boolean; validators?: Validators } | undefined>

/** The client's own check of a field. A broken expression checks nothing. */
export function getRegexValidators(setting?: Validators): RegexValidators | undefined {
  if (!setting?.enabled || !setting.regex || !setting.error_message) return undefined
  const expression = compileExpression(setting.regex)
  if (!expression) return undefined
  return {
    validators: [value => expression.test(String(value))],
    errorMessage: setting.error_message,
    errorTitle: t('errorTitles.regexValidationError'),
  }
}

/** One setting covers both names. */
const settingsKeys: Record<string, string> = {
  firstName: 'name',
  lastName: 'name',
  cityCode: 'city_code',
  customerId: 'customer_id',
  streetNumber: 'street_number',
}

const own = <Value>(record: Record<string, Value>, key: string): Value | undefined =>
  Object.hasOwn(record, key) ? record[key] : undefined

/** The first field that fails, with what to tell the customer; nothing when all pass. */
export function validateUserFieldsWithRegex(values: Record<string, unknown>, fieldSettings: FieldSettings): Failure | undefined {
  for (const [field, value] of Object.entries(values)) {
    const settings = own(fieldSettings, own(settingsKeys, field) ?? field)
    if (!settings?.required && isEmptyValue(value)) continue
    const check = getRegexValidators(settings?.validators)
    if (check && !check.validators.every(isValid => isValid(value))) {
      return { errorTitle: check.errorTitle, errorMessage: check.errorMessage }
    }
  }
  return undefined
}
