import { showAlert } from '@app/device/alert'
import dayjs, { type Dayjs } from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import type { Settings } from '../state/selectors'
import type { Validators } from '../state/types'
import { t } from '../texts'
import { isEmptyValue } from './attributes'

dayjs.extend(customParseFormat)

/** A date as the server or as a German form writes it; nothing for any other text. */
export function getValidMomentDate(text: unknown): Dayjs | undefined {
  return ['YYYY-MM-DD', 'DD.MM.YYYY'].map(format => dayjs(String(text), format, true)).find(date => date.isValid())
}

function readBirthday(value: unknown): Dayjs | undefined {
  const date = getValidMomentDate(value)
  if (!date) console.warn('Received unexpected date format for birthday: ', value)
  return date
}

/** Nobody is born today or later. */
function isBornBeforeToday(value: unknown): boolean {
  const birthday = readBirthday(value)
  return !birthday || dayjs().diff(birthday, 'day') > 0
}

function isOldEnough(value: unknown, minimumAge: unknown): boolean {
  if (!Number.isInteger(minimumAge)) {
    console.warn('minAgeValidator: Expected Integer as minimum_age value, received: ', minimumAge)
    return true
  }
  const birthday = readBirthday(value)
  return !birthday || dayjs().diff(birthday, 'year') >= (minimumAge as number)
}

/** A length rule leaves no room for a rule about the age. */
function passesValidators(value: unknown, rules: Validators = {}): boolean {
  const { min_length: min, max_length: max, minimum_age: age } = rules
  const { length } = String(value)
  if (min || max) return length >= (min ?? 0) && length <= (max ?? Number.POSITIVE_INFINITY)
  return age ? isOldEnough(value, age) : true
}

function isFieldValid(name: string, value: unknown, rules?: Validators): boolean {
  if (name === 'birthday' && !isBornBeforeToday(value)) {
    showAlert(t('errorTitles.birthdayInFuture'), t('errorMessages.birthdayInFuture'))
    return false
  }
  if (passesValidators(value, rules)) return true
  showAlert(t('missingFieldTitle'), rules?.error_message ?? '')
  return false
}

/** Checks what a profile form is about to send against the client's rules. The first field that fails tells the customer why. */
export const validateAttributeFields = (fields: Record<string, unknown>, authSettings?: Settings): boolean =>
  Object.entries(fields)
    .filter(([, value]) => !isEmptyValue(value))
    .every(([name, value]) => isFieldValid(name, value, authSettings?.attributes?.[name]?.validators))
